#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/framework/game/Screen.h"
#include "engine/ui/tween/AnimationSequence.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID NpcInteraction = "Prefabs/UI/Canvas/NpcInteractionCanvas";
}

namespace Game {

// What is said, already translated.
struct NpcInteractionControllerArgs : Engine::Args {
    std::string TooltipText;  // what the hint beside the button says; empty: the canvas's own words
    std::string DialogueText;
    bool ShowBackdrop = false;                 // dims what lies behind
    std::string AudioFilePath;                 // the spoken words, below "Audio/"; empty: none
    std::function<void()> ExitClickedHandler;  // what the button does; none: the screen closes
};

class NpcInteractionCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> dialogueText;
    Platform::Ref<Engine::LocalisedText> tooltipText;
    Platform::Ref<Platform::Object> npcHolder, dialogueContainer;
    Platform::Ref<Platform::Button> nextButton;
    Platform::Ref<Platform::Image> backdrop;
    COMPONENT(NpcInteractionCanvasElements, Platform::Component, dialogueText, tooltipText, npcHolder, dialogueContainer, nextButton,
              backdrop)
};

// How somebody comes in and goes, with what they say. Everything rests where it is when this is made.
class NpcInteractionScreeenAnimations {
public:
    static constexpr float NPC_MOVE_DURATION = 0.5f, SPEECH_BUBBLE_FADE_DURATION = 0.15f, SPEECH_BUBBLE_MOVE_DURATION = 0.2f;  // seconds

    NpcInteractionScreeenAnimations(std::function<Engine::AnimationSequence&()> createAnimationSequence,
                                    const NpcInteractionCanvasElements& elements);

    std::function<Engine::AnimationSequence&()> CreateAnimationSequence;  // the screen advances what it returns
    Engine::AnimationSequence &NpcIn, &NpcOut, &SpeechBubbleIn, &SpeechBubbleOut, &TooltipAnimation;
};

// Somebody of the city comes in from the left and speaks. The button answers once they stand and their bubble is there.
class NpcInteractionScreenController : public Engine::Screen<NpcInteractionCanvasElements, NpcInteractionControllerArgs> {
public:
    static constexpr auto VOICEOVER_ID = "voiceover";
    static constexpr float VOICEOVER_VOLUME = 1;
    static constexpr float CUTOFF_FADE_DURATION = 0.5f;  // seconds, of a voice that is interrupted

    NpcInteractionScreenController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::NpcInteraction) {}

    // What isn't NpcInteractionControllerArgs leaves those that were given before.
    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    // For a handler that wants them to be seen going.
    void NpcOut() { animations->NpcOut.Play(); }
    void SpeechBubbleOut() { animations->SpeechBubbleOut.Play(); }

private:
    void SetupUI() override;
    void ActivateUI() override;
    void Speak();
    void OnArrived();
    void HandleExitClicked();

    Engine::AssetID Voiceover() const { return "Audio/" + args->AudioFilePath; }

    std::optional<NpcInteractionScreeenAnimations> animations;
};

}  // namespace Game
