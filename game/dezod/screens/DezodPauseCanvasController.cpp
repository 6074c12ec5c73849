#include "game/dezod/screens/DezodPauseCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "game/dezod/DezodState.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::Dezod {

REGISTER_COMPONENT(DezodPauseCanvasElements)

void DezodPauseCanvasController::ActivateUI() {
    AddButtonListener(elements->ResumeButton, [this] {
        Platform::Loop::Get().SetTimeScale(1);
        OnResume();
    });
    AddButtonListener(elements->QuitButton, [this] { Quit(); });
}

void DezodPauseCanvasController::Quit() {
    Platform::Loop::Get().SetTimeScale(1);
    DezodState::Report(Engine::AnalyticEvents::FIREBUGS_QUIT_BUTTON_CLICKED);
    BubbleEventUp(DezodState::RETURN_TO_OLVANE, DezodReturnState::Loss);
}

}  // namespace Game::Dezod
