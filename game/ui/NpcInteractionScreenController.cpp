#include "game/ui/NpcInteractionScreenController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/ui/tween/AnimationTypes.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Engine::AudioChannelType;
using Platform::Vector3;

namespace {

constexpr float NPC_MOVE_DURATION = 0.5f;  // seconds
constexpr float SPEECH_BUBBLE_FADE_DURATION = 0.15f;
constexpr float SPEECH_BUBBLE_MOVE_DURATION = 0.2f;

}  // namespace

REGISTER_COMPONENT(NpcInteractionCanvasElements)

static Engine::Data OnlyArgs(const Engine::Data& data) {
    return data.Is<NpcInteractionControllerArgs>() ? data : Engine::Data();
}

std::shared_ptr<Engine::TaskChain> NpcInteractionScreenController::GetInitialisationTasks(Engine::Data initData) {
    return Screen::GetInitialisationTasks(OnlyArgs(initData));
}

void NpcInteractionScreenController::SetupUI() {
    npcPlace = elements->npcHolder->Transform.LocalPosition();
    bubblePlace = elements->dialogueContainer->Transform.LocalPosition();
}

std::shared_ptr<Engine::TaskChain> NpcInteractionScreenController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(OnlyArgs(activationData));
    if (!args->AudioFilePath.empty()) chain->Add(CreateLoadAssetsTask({Voiceover()}), false);  // without a voice the words can be read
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
    ComeIn();
}

void NpcInteractionScreenController::Speak() {
    const auto voice = args->AudioFilePath.empty() ? nullptr : GetLoadedObject<Platform::SoundClip>(Voiceover());
    if (voice) gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, voice, VOICEOVER_VOLUME, VOICEOVER_ID);
}

void NpcInteractionScreenController::ComeIn() {
    Platform::Object* npc = elements->npcHolder.Get();
    Platform::Object* bubble = elements->dialogueContainer.Get();
    const Vector3 below = bubblePlace - Vector3(0, bubble->Rect()->Size().y / 2, 0);
    npc->Transform.SetLocalPosition(Outside());
    CreateAndRegisterAnimationSequence()
        .Move(npc, NPC_MOVE_DURATION, Outside(), npcPlace)
        .Activate(bubble, true)
        .Parallel({Engine::Tween::Fade(bubble, SPEECH_BUBBLE_FADE_DURATION, 0, 1),
                   Engine::Tween::Move(bubble, SPEECH_BUBBLE_MOVE_DURATION, below, bubblePlace)})
        .Play(Platform::Bind<&NpcInteractionScreenController::OnArrived>(this));
}

Vector3 NpcInteractionScreenController::Outside() const {
    return npcPlace - Vector3(elements->npcHolder->Rect()->Size().x, 0, 0);
}

void NpcInteractionScreenController::NpcOut() {
    CreateAndRegisterAnimationSequence().Move(elements->npcHolder.Get(), NPC_MOVE_DURATION, npcPlace, Outside()).Play();
}

void NpcInteractionScreenController::SpeechBubbleOut() {
    CreateAndRegisterAnimationSequence().Fade(elements->dialogueContainer.Get(), SPEECH_BUBBLE_FADE_DURATION, 1, 0).Play();
}

void NpcInteractionScreenController::OnArrived() {
    AddButtonListener(elements->nextButton, [this] { HandleExitClicked(); });
    RegisterAnimation(Engine::AnimationTypes::GetTooltipAnimation(elements->tooltipText->Owner()))->Loop();
}

void NpcInteractionScreenController::HandleExitClicked() {
    gameManager.AudioManager->StopAudio(AudioChannelType::SFX, VOICEOVER_ID, CUTOFF_FADE_DURATION);
    const auto keep = args;  // the handler may end this screen
    keep->ExitClickedHandler ? keep->ExitClickedHandler() : Deactivate();
}

}  // namespace Game
