#include "engine/ui/pages/TutorialCanvasController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioManager.h"

namespace Engine {

std::shared_ptr<TaskChain> TutorialCanvasController::GetInitialisationTasks(Data initData) {
    const AssetID canvasId = initData.As<AssetID>();
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({canvasId}));
    chain->AddFunctionCallTask([this, canvasId] { SetupUI(canvasId); });
    return chain;
}

void TutorialCanvasController::SetupUI(const AssetID& canvasId) {
    elements = InstantiateRootElement(canvasId).Get<TutorialElements>();
    if (!elements || elements->tutorialLocalisationIds.empty()) throw std::runtime_error(canvasId.ToString() + " has no tutorial texts");
    tutorialTextQueue.assign(elements->tutorialLocalisationIds.begin(), elements->tutorialLocalisationIds.end());
    DisplayNextText();
}

std::shared_ptr<TaskChain> TutorialCanvasController::GetActivationTasks(Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask(
        [this] { AddButtonListener(elements->canvasButton.Get(), Platform::Bind<&TutorialCanvasController::DisplayNextText>(this)); });
    return chain;
}

void TutorialCanvasController::DisplayNextText() {
    if (tutorialTextQueue.empty()) return CloseTutorial();
    elements->textDisplay->SetLocalisedTextID(tutorialTextQueue.front());
    tutorialTextQueue.pop_front();
}

void TutorialCanvasController::CloseTutorial() {
    OnComplete.Raise();
    if (gameManager.AudioManager) gameManager.AudioManager->StopAudio(AudioChannelType::SFX, VOICEOVER_ID, FADE_DURATION);
    Deactivate();
}

}  // namespace Engine
