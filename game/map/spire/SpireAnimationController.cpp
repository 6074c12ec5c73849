#include "game/map/spire/SpireAnimationController.h"

#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/map/spire/FirebugAnimationController.h"
#include "game/map/spire/LightBeamAnimationController.h"
#include "game/map/spire/SpireCameraAnimationController.h"
#include "game/map/spire/SpireLightBeamController.h"
#include "game/ui/BlockCanvasController.h"
#include "game/ui/NpcInteractionScreenController.h"

namespace Game {

using Platform::Bind;

std::shared_ptr<NpcInteractionControllerArgs> VuvSummaryInteractionArgsFactory::BuildArgs(std::function<void()> onLightTheSpireClicked) {
    const Engine::Localisation& texts = Engine::Localisation::Get();
    auto args = std::make_shared<NpcInteractionControllerArgs>();
    args->DialogueText = texts.GetTranslation("interface.VUV_SUMMARY.LIGHT_THE_SPIRE_TEXT");
    args->TooltipText = texts.GetTranslation("interface.VUV_SUMMARY.LIGHT_THE_SPIRE_TOOLTIP");
    args->AudioFilePath = Engine::LocalisationHelpers::GetLocalisedAudioPath("Tutorial/", "razuza_olvane_1_7");
    args->ShowBackdrop = true;
    args->ExitClickedHandler = std::move(onLightTheSpireClicked);
    return args;
}

std::shared_ptr<Engine::TaskChain> SpireAnimationController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractWorldController::GetInitialisationTasks(std::move(initData));
    auto& cameraStep = CreateController<SpireCameraAnimationController>();
    auto& beamStep = CreateController<LightBeamAnimationController>();
    vuvSummaryController = &CreateController<NpcInteractionScreenController>();
    auto& firebugStep = CreateController<FirebugAnimationController>();
    blockCanvasController = &CreateController<BlockCanvasController>();
    controllers = {&cameraStep, vuvSummaryController.Get(), &beamStep, &firebugStep};

    chain->AddFunctionCallTask([this] { TurnSpireLightsOff(); });
    chain->Add(cameraStep.GetInitialisationTasks());
    chain->Add(beamStep.GetInitialisationTasks());
    chain->Add(vuvSummaryController->GetInitialisationTasks(
        VuvSummaryInteractionArgsFactory::BuildArgs([this] { HandleLightTheSpireClicked(); })));
    chain->Add(blockCanvasController->GetInitialisationTasks());
    chain->Add(firebugStep.GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> SpireAnimationController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractWorldController::GetActivationTasks(std::move(activationData));
    chain->Add(blockCanvasController->GetActivationTasks());
    chain->AddFunctionCallTask([this] { ActivateNextStep(); });
    return chain;
}

void SpireAnimationController::ActivateNextStep() {
    if (controllers.empty()) {
        Deactivate();
        return Engine::GlobalEventSystem::Get().HandleEvent(ANIMATION_COMPLETE);
    }
    AbstractController& next = *controllers.front();
    controllers.pop_front();
    next.Deactivated += Bind<&SpireAnimationController::HandleControllerDeactivated>(this);
    // Nobody waits at the spire for a step that can't be shown: all that can be won here is theirs already.
    const auto failed = [this](const Engine::Data&) { WaysOut::ToOlvane(gameManager); };
    next.GetActivationTasks()->Execute(Engine::ITask::Done(), Bind(this, failed));
}

void SpireAnimationController::HandleControllerDeactivated(AbstractController* controller) {
    controller->Deactivated -= Bind<&SpireAnimationController::HandleControllerDeactivated>(this);
    if (IsActive) ActivateNextStep();  // else the player leaves
}

void SpireAnimationController::TurnSpireLightsOff() {
    SpireLightBeamController::SetHeight(*World(), 0);
}

void SpireAnimationController::HandleLightTheSpireClicked() {
    vuvSummaryController->Deactivate();
    VornProfile& profile = AsGameManager(gameManager).Profile();
    profile.SpireLightData.LightTheSpire();
    profile.ShowSpireFireBugs = false;
}

}  // namespace Game
