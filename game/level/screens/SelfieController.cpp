#include "game/level/screens/SelfieController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/ui/tween/Ease.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/VUVManager.h"
#include "game/ui/UICanvasNames.h"
#include "platform/scene/Loop.h"

using Engine::AudioChannelType;
using Engine::TaskChain;

namespace Game {

// --- TimelessCanvasController ---

void TimelessCanvasController::PlayTimeless(Engine::AnimationPointer animation, Callback onComplete) {
    animation->Play(std::move(onComplete));
    gameManager.TriggerRoutine([this, animation] { return Advance(animation); });
}

Platform::Routine TimelessCanvasController::Advance(Engine::AnimationPointer animation) {
    while (animation->IsPlaying) {
        co_await Platform::NextFrame();
        animation->GameUpdate(Platform::Time::UnscaledDelta());
    }
}

// --- SelfieCanvasController ---

std::shared_ptr<TaskChain> SelfieCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = TimelessCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({UICanvasNames::SelfieCanvasAssetID}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void SelfieCanvasController::SetupUI() {
    Elements = InstantiateRootElement(UICanvasNames::SelfieCanvasAssetID).Get<SelfieCanvasElements>();
    Elements->takeSelfieButton->Clicked += Platform::Bind(this, [this] {
        Elements->closeButton->Owner().SetActive(false);
        OnTakeSelfieClicked.Raise();
    });
    Elements->closeButton->Clicked += Platform::Bind(this, [this] { OnCloseClicked.Raise(); });
}

void SelfieCanvasController::ShowCamera(bool shown) {
    Elements->lens->SetActive(shown);
    Elements->cameraButtonHolder->SetActive(shown);
}

std::shared_ptr<TaskChain> SelfieCanvasController::GetActivationTasks(Engine::Data activationData) {
    ShowCamera(true);
    return TimelessCanvasController::GetActivationTasks(std::move(activationData));
}

void SelfieCanvasController::SnapSelfie(Callback onComplete) {
    constexpr float FADE_IN_TIME = 0.15f, FADE_OUT_TIME = 0.3f;
    ShowCamera(false);
    gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, Elements->cameraFlashAudio);
    const auto flash = std::make_shared<Engine::AnimationSequence>();
    Platform::Object* white = &Elements->cameraFlash->Owner();
    flash->Fade(white, FADE_IN_TIME, 0, 1).Fade(white, FADE_OUT_TIME, 1, 0, Engine::Ease::SineOut);
    PlayTimeless(flash, Platform::Bind(this, [this, onComplete] {
                     onComplete();
                     Elements->closeButton->Owner().SetActive(true);
                 }));
}

// --- DisplaySelfieCanvasController ---

std::shared_ptr<TaskChain> DisplaySelfieCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = TimelessCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({UICanvasNames::DisplaySelfieCanvasAssetID}));
    chain->AddFunctionCallTask(
        [this] { elements = InstantiateRootElement(UICanvasNames::DisplaySelfieCanvasAssetID).Get<DisplaySelfieCanvasElements>(); });
    return chain;
}

std::shared_ptr<TaskChain> DisplaySelfieCanvasController::GetActivationTasks(Engine::Data activationData) {
    Display(activationData ? activationData.As<std::shared_ptr<Platform::Texture>>() : nullptr);
    return TimelessCanvasController::GetActivationTasks(std::move(activationData));
}

void DisplaySelfieCanvasController::Display(std::shared_ptr<Platform::Texture> picture) {
    constexpr float SHOWN = 1.5f, FADE = 0.5f;  // seconds
    elements->selfieImage->Texture = std::move(picture);
    Platform::Object* root = &RootTransform->Owner();
    elements->CanvasGroup->alpha = 1;
    const auto sequence = std::make_shared<Engine::AnimationSequence>();
    sequence->Wait(SHOWN).Fade(root, FADE, 1, 0);
    PlayTimeless(sequence, Platform::Bind(this, [this] { OnComplete.Raise(); }));
}

// --- SelfieController ---

std::shared_ptr<TaskChain> SelfieController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    viewfinder = &CreateController<SelfieCanvasController>();
    display = &CreateController<DisplaySelfieCanvasController>();
    chain->Add(viewfinder->GetInitialisationTasks());
    chain->Add(display->GetInitialisationTasks());
    viewfinder->OnTakeSelfieClicked += Platform::Bind<&SelfieController::HandleTakeSelfieClicked>(this);
    viewfinder->OnCloseClicked += Platform::Bind<&SelfieController::Close>(this);
    display->OnComplete += Platform::Bind<&SelfieController::Close>(this);
    return chain;
}

std::shared_ptr<TaskChain> SelfieController::GetActivationTasks(Engine::Data activationData) {
    if (activationData) activationData.As<Selfie>();
    selfie = activationData.Shared<Selfie>();
    Open();
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->Add(viewfinder->GetActivationTasks());
    return chain;
}

void SelfieController::Open() {
    VUVManager::Instance()->UserInput->UIInput->SetUIActive(false);
    Platform::Loop::Get().SetTimeScale(0);
    gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, viewfinder->Elements->cameraOpenAudio);
}

void SelfieController::HandleTakeSelfieClicked() {
    BubbleEventUp(TAKE_SELFIE);
    viewfinder->SnapSelfie(Platform::Bind<&SelfieController::HandleSelfieTaken>(this));
}

void SelfieController::HandleSelfieTaken() {
    VUVManager::Instance()->UserInput->UIInput->CancelAllUserInputs();
    display->Activate(Platform::Bind(this, [this] { viewfinder->Deactivate(); }), selfie ? selfie->Image : nullptr);
}

void SelfieController::Close() {
    Platform::Loop::Get().SetTimeScale(1);
    display->Deactivate();
    OnClose.Raise();
}

}  // namespace Game
