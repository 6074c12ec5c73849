#include "game/players/account/RecoveryCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/players/AuthorizationState.h"
#include "game/ui/UICanvasNames.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {
namespace {

using UICanvasNames::RecoveryCanvas;
constexpr float FADE_TIME = 0.25f;

}  // namespace

REGISTER_COMPONENT(RecoveryCanvasElements)

std::shared_ptr<Engine::TaskChain> RecoveryCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({RecoveryCanvas}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void RecoveryCanvasController::SetupUI() {
    const auto& elements = *InstantiateRootElement(RecoveryCanvas).Get<RecoveryCanvasElements>();
    elements.BackButton->Clicked += Platform::Bind<&RecoveryCanvasController::HandleBack>(this);
    elements.ParentsButton->Clicked += Platform::Bind<&RecoveryCanvasController::HandleParents>(this);
}

std::shared_ptr<Engine::TaskChain> RecoveryCanvasController::GetActivationTasks(Engine::Data activationData) {
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::RECOVER_DETAILS_SCREEN_OPENED);
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { LogScreenLoaded(); });
    chain->OnResult += Platform::Bind<&RecoveryCanvasController::FadeIn>(this);
    return chain;
}

void RecoveryCanvasController::FadeIn() {
    CreateAndRegisterAnimationSequence().Fade(&RootTransform->Owner(), FADE_TIME, 0, 1).Play();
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
