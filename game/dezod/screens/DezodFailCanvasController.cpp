/*
 * Shows the screen after a lost level, says what ended it and offers a retry or the way back.
 * ActivateUI connects the buttons, sets the text from the arguments and plays the sound, while
 * AnimateIn fades the parts in and unlocks the buttons at the end. Both choices only bubble an
 * event up; the restart or the return is carried out by whoever handles it.
 */
#include "game/dezod/screens/DezodFailCanvasController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "game/dezod/DezodState.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const std::string DezodFailCanvas = "Dezod/UI/DezodFailCanvas";
}

using namespace Engine;

namespace Game::Dezod {

REGISTER_COMPONENT(DezodFailCanvasElements)

static const AssetID DEFEAT = AudioDefines::SoundFX::FirebugDefeat;

DezodFailCanvasController::DezodFailCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::DezodFailCanvas, {DEFEAT}) {}

void DezodFailCanvasController::ActivateUI() {
    AddButtonListener(elements->RetryButton, [this] {
        DezodState::Report(AnalyticEvents::FIREBUGS_RETRY_BUTTON_CLICKED);
        BubbleEventUp(DezodState::RESTART);
    });
    // The return carries Loss, where the victory screen sends Win with the same event.
    AddButtonListener(elements->CancelButton, [this] { BubbleEventUp(DezodState::RETURN_TO_OLVANE, DezodReturnState::Loss); });
    elements->failDescription->text = args->EventDescription.FailDescription;
    AnimateIn();
    gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(DEFEAT));
}

void DezodFailCanvasController::AnimateIn() {
    // Both buttons are switched together, so neither choice can be made before the other.
    const auto setInteractable = [this](bool value) {
        elements->RetryButton->interactable = value;
        elements->CancelButton->interactable = value;
    };
    Platform::Object* retry = &elements->RetryButton->Owner();
    setInteractable(false);
    CreateAndRegisterAnimationSequence()
        .FadeTo(&elements->title->Owner(), ANIMATION_DURATION, 1)
        .FadeTo(&elements->description->Owner(), ANIMATION_DURATION, 1)
        .Parallel({Tween::Fade(retry, ANIMATION_DURATION, 0, 1), Tween::Fade(&elements->CancelButton->Owner(), ANIMATION_DURATION, 0, 1)})
        .Call([=, this] {
            setInteractable(true);
            CreateAndRegisterAnimationSequence()
                .Scale(retry, ANIMATION_DURATION, 1, 1.05f)
                .Scale(retry, ANIMATION_DURATION, 1.05f, 1)
                .Loop();
        })
        .Play();
}

}  // namespace Game::Dezod
