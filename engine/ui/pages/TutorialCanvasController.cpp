/*
 * Steps through a queue of text IDs. SetupUI fills it and shows the first text at once; each press
 * of the canvas button takes the next, and a press on the empty queue closes the page.
 */
#include "engine/ui/pages/TutorialCanvasController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioManager.h"
#include "platform/screen/Pointer.h"

namespace Engine {

std::shared_ptr<TaskChain> TutorialCanvasController::GetInitialisationTasks(Data initData) {
    // Read before initData is moved on to the base class.
    canvas = initData.As<AssetID>();
    return Screen::GetInitialisationTasks(std::move(initData));
}

void TutorialCanvasController::SetupUI() {
    if (elements->tutorialLocalisationIds.empty()) throw std::runtime_error(canvas.ToString() + " has no tutorial texts");
    // A copy, so emptying the queue leaves the component's list whole.
    tutorialTextQueue.assign(elements->tutorialLocalisationIds.begin(), elements->tutorialLocalisationIds.end());
    DisplayNextText();
}

void TutorialCanvasController::ActivateUI() {
    AddButtonListener(elements->canvasButton, [this] { DisplayNextText(); });
}

void TutorialCanvasController::DisplayNextText() {
    // With three texts, two taps show the second and third, and the third tap ends up here.
    if (tutorialTextQueue.empty()) return CloseTutorial();
    elements->textDisplay->SetLocalisedTextID(tutorialTextQueue.front());
    tutorialTextQueue.pop_front();
    Platform::Pointer::Get().HasNewMeaning();
}

void TutorialCanvasController::CloseTutorial() {
    OnComplete.Raise();
    // A game without an AudioManager skips the fade and still closes.
    if (gameManager.AudioManager) gameManager.AudioManager->StopAudio(AudioChannelType::SFX, VOICEOVER_ID, FADE_DURATION);
    Deactivate();
}

}  // namespace Engine
