#include "game/ui/NpcInteractionScreenController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/ui/tween/AnimationTypes.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Engine::AudioChannelType;
using Platform::Vector3;

REGISTER_COMPONENT(NpcInteractionCanvasElements)

NpcInteractionScreeenAnimations::NpcInteractionScreeenAnimations(std::function<Engine::AnimationSequence&()> createAnimationSequence,
                                                                 const NpcInteractionCanvasElements& elements)
    : CreateAnimationSequence(std::move(createAnimationSequence)),
      NpcIn(CreateAnimationSequence()),
      NpcOut(CreateAnimationSequence()),
      SpeechBubbleIn(CreateAnimationSequence()),
      SpeechBubbleOut(CreateAnimationSequence()),
      TooltipAnimation(CreateAnimationSequence()) {
    Platform::Object* npc = elements.npcHolder.Get();
    const Vector3 npcPlace = npc->Transform.LocalPosition(), outside = npcPlace - Vector3(npc->Rect()->Size().x, 0, 0);
    NpcIn.Move(npc, NPC_MOVE_DURATION, outside, npcPlace);
    NpcOut.Move(npc, NPC_MOVE_DURATION, npcPlace, outside);

    Platform::Object* bubble = elements.dialogueContainer.Get();
    const Vector3 bubblePlace = bubble->Transform.LocalPosition(), below = bubblePlace - Vector3(0, bubble->Rect()->Size().y / 2, 0);
    SpeechBubbleIn.Activate(bubble, true)
        .Parallel({Engine::Tween::Fade(bubble, SPEECH_BUBBLE_FADE_DURATION, 0, 1),
                   Engine::Tween::Move(bubble, SPEECH_BUBBLE_MOVE_DURATION, below, bubblePlace)});
    SpeechBubbleOut.Fade(bubble, SPEECH_BUBBLE_FADE_DURATION, 1, 0);
    TooltipAnimation.Add({Engine::AnimationTypes::GetTooltipAnimation(elements.tooltipText->Owner())});
}

static Engine::Data OnlyArgs(const Engine::Data& data) {
    return data.Is<NpcInteractionControllerArgs>() ? data : Engine::Data();
}

std::shared_ptr<Engine::TaskChain> NpcInteractionScreenController::GetInitialisationTasks(Engine::Data initData) {
    return Screen::GetInitialisationTasks(OnlyArgs(initData));
}

void NpcInteractionScreenController::SetupUI() {
    animations.emplace([this]() -> Engine::AnimationSequence& { return CreateAndRegisterAnimationSequence(); }, *elements);
}

std::shared_ptr<Engine::TaskChain> NpcInteractionScreenController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(OnlyArgs(activationData));
    // Not every language has a voice: then the words can be read.
    if (Platform::Resources::Get().Exists(Voiceover().StringID)) chain->Add(CreateLoadAssetsTask({Voiceover()}), false);
    chain->AddFunctionCallTask([this] { Speak(); });
    return chain;
}

void NpcInteractionScreenController::ActivateUI() {
    elements->dialogueText->text = args->DialogueText;
    if (!args->TooltipText.empty()) {
        elements->tooltipText->localisedTextID.clear();  // else its own words come back
        elements->tooltipText->text = args->TooltipText;
    }
    elements->backdrop->Owner().SetActive(args->ShowBackdrop);
    elements->dialogueContainer->SetActive(false);
    elements->tooltipText->Owner().SetActive(false);
    const auto speak = [this] { animations->SpeechBubbleIn.Play(Platform::Bind<&NpcInteractionScreenController::OnArrived>(this)); };
    animations->NpcIn.Play(Platform::Bind(this, speak));
}

void NpcInteractionScreenController::Speak() {
    const auto voice = args->AudioFilePath.empty() ? nullptr : GetLoadedObject<Platform::SoundClip>(Voiceover());
    if (voice) gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, voice, VOICEOVER_VOLUME, VOICEOVER_ID);
}

void NpcInteractionScreenController::OnArrived() {
    AddButtonListener(elements->nextButton, [this] { HandleExitClicked(); });
    animations->TooltipAnimation.Loop();
}

void NpcInteractionScreenController::HandleExitClicked() {
    gameManager.AudioManager->StopAudio(AudioChannelType::SFX, VOICEOVER_ID, CUTOFF_FADE_DURATION);
    const auto keep = args;  // the handler may end this screen
    keep->ExitClickedHandler ? keep->ExitClickedHandler() : Deactivate();
}

}  // namespace Game
