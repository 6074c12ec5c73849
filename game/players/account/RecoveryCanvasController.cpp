#include "game/players/account/RecoveryCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/players/AuthorizationState.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(RecoveryCanvasElements)

void RecoveryCanvasController::ActivateUI() {
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::RECOVER_DETAILS_SCREEN_OPENED);
    AddButtonListener(elements->BackButton, [this] { HandleBack(); });
    AddButtonListener(elements->ParentsButton, [this] { HandleParents(); });
    LogScreenLoaded();
    FadeIn();
}

void RecoveryCanvasController::HandleBack() {
    BubbleEventUp(AuthorizationState::MOVE_TO_LOGIN);
    Deactivate();
}

void RecoveryCanvasController::HandleParents() {
    BubbleEventUp(AuthorizationState::MOVE_TO_LOGIN);
    ShowParentPage.Raise();
    Deactivate();
}

}  // namespace Game
