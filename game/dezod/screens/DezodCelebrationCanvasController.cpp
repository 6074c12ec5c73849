/*
 * Shows the victory screen, with the firebugs that are left, and decides where its button leads.
 * Activation takes the number from the launcher, ActivateUI fills the texts and plays the sound,
 * and AnimateIn keeps the button locked until everything has faded in. The win is announced with
 * WON, but at different moments: outside the tutorial as soon as the screen opens, in the tutorial
 * when its last phase has been completed by a press.
 */
#include "game/dezod/screens/DezodCelebrationCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/dezod/DezodState.h"
#include "game/dezod/launcher/FirebugLauncherController.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const std::string DezodCelebrationCanvas = "Dezod/UI/DezodCelebrationCanvas";
}

using namespace Engine;

namespace Game::Dezod {

REGISTER_COMPONENT(DezodCelebrationCanvasElements)

static const AssetID VICTORY = AudioDefines::SoundFX::FirebugVictory;

void DezodCelebrationCanvasElements::SetupForTutorial() {
    description->Owner().SetActive(false);
    tutorialDescriptionText->Owner().SetActive(true);
}

DezodCelebrationCanvasController::DezodCelebrationCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::DezodCelebrationCanvas, {VICTORY}),
      dezodTutorialData(AsGameManager(gameManager).Profile().DezodTutorialData) {}

std::shared_ptr<TaskChain> DezodCelebrationCanvasController::GetActivationTasks(Data launcher) {
    // Read before the launcher's data is moved on, and kept because ActivateUI gets no arguments.
    remainingFirebugs = launcher.As<FirebugLauncherController>().RemainingFirebugs();
    return Screen::GetActivationTasks(std::move(launcher));
}

void DezodCelebrationCanvasController::ActivateUI() {
    AddButtonListener(elements->continueButton, [this] { Continue(); });
    elements->Setup(remainingFirebugs);
    if (dezodTutorialData.IsAnotherTutorial()) elements->SetupForTutorial();
    if (!dezodTutorialData.IsTutorialActive()) BubbleEventUp(DezodState::WON);
    AnimateIn();
    gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(VICTORY));
}

// The last level of the tutorial takes two presses. It stays clickable until the state has changed: what comes after the way out counts no
// more.
void DezodCelebrationCanvasController::Continue() {
    if (left) return;
    DezodState::Report(AnalyticEvents::FIREBUGS_SUCCESSFUL_CONTINUE_BUTTON_CLICKED);
    const bool inTutorial = dezodTutorialData.IsTutorialActive();
    if (inTutorial) dezodTutorialData.CompletePhase();
    // Asked again because CompletePhase may have ended the tutorial. With a phase still to come,
    // left is true and NEXT_TUTORIAL goes up. After the last one left stays false and WON goes up;
    // the second press then finds no tutorial and returns to Olvane. Outside the tutorial the
    // first press does that.
    left = !inTutorial || dezodTutorialData.IsTutorialActive();
    if (!inTutorial)
        BubbleEventUp(DezodState::RETURN_TO_OLVANE, DezodReturnState::Win);
    else
        BubbleEventUp(left ? DezodState::NEXT_TUTORIAL : DezodState::WON);
}

void DezodCelebrationCanvasController::AnimateIn() {
    constexpr float SECONDS = 0.25f;
    Platform::Object* button = &elements->continueButton->Owner();
    // Locked until the last fade is done, so a press can't leave the screen halfway through.
    elements->continueButton->interactable = false;
    AnimationSequence& sequence = CreateAndRegisterAnimationSequence();
    // The description is chosen by the same condition as in ActivateUI; if the two differed, the
    // hidden text would be faded in and the visible one left out.
    const std::initializer_list<Platform::Object*> parts = {
        &elements->title->Owner(),
        &(dezodTutorialData.IsAnotherTutorial() ? elements->tutorialDescriptionText : elements->description)->Owner(),
        &elements->remainingFirebugsTitle->Owner(),
        &elements->remainingFirebugsIcon->Owner(),
        &elements->remainingFirebugsValue->Owner(),
        button};
    // One after another: six parts at 0.25 seconds make 1.5 seconds before the button can be
    // pressed.
    for (Platform::Object* part : parts) sequence.FadeTo(part, SECONDS, 1);
    sequence
        .Call([this, button] {
            elements->continueButton->interactable = true;
            // A sequence of its own, since only the pulse is to loop and not the fades: 0.25
            // seconds up to 1.05 and as long back.
            CreateAndRegisterAnimationSequence().Scale(button, SECONDS, 1, 1.05f).Scale(button, SECONDS, 1.05f, 1).Loop();
        })
        .Play();
}

}  // namespace Game::Dezod
