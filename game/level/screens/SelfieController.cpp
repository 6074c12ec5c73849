#include "game/level/screens/SelfieController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/ui/tween/Ease.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/scene/Loop.h"

using Engine::AudioChannelType;
using Engine::TaskChain;

namespace Game {

namespace {

// These screens move while the level's time stands.
Platform::Routine AdvanceTimeless(Engine::AnimationPointer animation) {
    while (animation->IsPlaying) {
        co_await Platform::NextFrame();
        animation->GameUpdate(Platform::Time::UnscaledDelta());
    }
}

void PlayTimeless(Engine::AbstractGameManager& game, Engine::AnimationPointer animation, Platform::Callback<void()> onComplete) {
    animation->Play(std::move(onComplete));
    game.TriggerRoutine([animation] { return AdvanceTimeless(animation); });
}

}  // namespace

// --- SelfieCanvasController ---

void SelfieCanvasController::ActivateUI() {
    ShowCamera(true);
    AddButtonListener(elements->takeSelfieButton, [this] {
        elements->closeButton->Owner().SetActive(false);
        OnTakeSelfieClicked.Raise();
    });
    AddButtonListener(elements->closeButton, [this] { OnCloseClicked.Raise(); });
}

void SelfieCanvasController::ShowCamera(bool shown) {
    elements->lens->SetActive(shown);
    elements->cameraButtonHolder->SetActive(shown);
}

void SelfieCanvasController::SnapSelfie(Callback onComplete) {
    constexpr float FADE_IN_TIME = 0.15f, FADE_OUT_TIME = 0.3f;
    ShowCamera(false);
    gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, elements->cameraFlashAudio);
    const auto flash = std::make_shared<Engine::AnimationSequence>();
    Platform::Object* white = &elements->cameraFlash->Owner();
    flash->Fade(white, FADE_IN_TIME, 0, 1).Fade(white, FADE_OUT_TIME, 1, 0, Engine::Ease::SineOut);
    PlayTimeless(gameManager, flash, Platform::Bind(this, [this, onComplete] {
                     onComplete();
                     elements->closeButton->Owner().SetActive(true);
                 }));
}

// --- DisplaySelfieCanvasController ---

void DisplaySelfieCanvasController::ActivateUI() {
    constexpr float SHOWN = 1.5f, FADE = 0.5f;  // seconds
    elements->selfieImage->Texture = *args;
    Platform::Object* root = &RootTransform->Owner();
    elements->CanvasGroup->alpha = 1;
    const auto sequence = std::make_shared<Engine::AnimationSequence>();
    sequence->Wait(SHOWN).Fade(root, FADE, 1, 0);
    PlayTimeless(gameManager, sequence, Platform::Bind(this, [this] {
                     OnSelfieDisplayedComplete.Raise();
                     OnComplete.Raise();
                 }));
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
    display->Activate(Platform::Bind<&SelfieController::DisplaySelfie>(this), selfie ? selfie->Image : nullptr);
}

void SelfieController::DisplaySelfie() {
    viewfinder->Deactivate();
}

void SelfieController::Close() {
    Platform::Loop::Get().SetTimeScale(1);
    display->Deactivate();
    OnClose.Raise();
}

}  // namespace Game
