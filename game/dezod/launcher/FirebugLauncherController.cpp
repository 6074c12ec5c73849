#include "game/dezod/launcher/FirebugLauncherController.h"

#include <algorithm>

#include "engine/framework/input/InputManager.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/dezod/launcher/FirebugLauncherBehaviour.h"
#include "game/manager/GameManager.h"
#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/screen/Button.h"
#include "platform/screen/HitTest.h"

using namespace Engine;
using Platform::Bind;
using Platform::Vector2;
using Platform::Vector3;
namespace SoundFX = Engine::AudioDefines::SoundFX;

namespace Game::Dezod {

FirebugLauncherController::FirebugLauncherController(AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractController(gameManager, parent), attributePointData(AsGameManager(gameManager).Profile().AttributeData) {}

// --- Life ---

std::shared_ptr<TaskChain> FirebugLauncherController::GetInitialisationTasks(Data launcherTemplate) {
    Platform::Object& source = launcherTemplate.As<FirebugLauncherBehaviour>().Owner();
    auto chain = AbstractController::GetInitialisationTasks(std::move(launcherTemplate));
    chain->AddFunctionCallTask([this, &source] { firebugLauncher = source.Clone().Get<FirebugLauncherBehaviour>(); });
    chain->Add(CreateLoadAssetsTask(
        {SoundFX::ShootCannon, SoundFX::RecaptureFirebug, SoundFX::FirebugLauncherGrab, SoundFX::FirebugLauncherDrag}));
    return chain;
}

std::shared_ptr<TaskChain> FirebugLauncherController::GetActivationTasks(Data leftEdge) {
    const auto place = leftEdge.As<Vector2>();
    auto chain = AbstractController::GetActivationTasks(std::move(leftEdge));
    chain->AddFunctionCallTask([this, place] {
        PlaceAt(place);
        firebugLauncher->OnFirebugDestroyed = Bind<&FirebugLauncherController::HandleFirebugDestroyed>(this);
        firebugLauncher->OnFirebugRecaptured = Bind<&FirebugLauncherController::HandleFirebugRecaptured>(this);
        firebugLauncher->OnFireworkDestroyed = Bind(this, [this] { OnFirebugDestroyed.Raise(); });
    });
    return chain;
}

void FirebugLauncherController::PlaceAt(Vector2 leftEdge) {
    firebugLauncher->Owner().Transform.SetPosition({leftEdge, 1});
    UpdateAimAssist();
}

// Nobody is told any more of what ends with the launcher: it is no loss.
void FirebugLauncherController::Deactivate() {
    AbstractController::Deactivate();
    SetTurning(false);
    if (!firebugLauncher) return;
    firebugLauncher->OnFirebugDestroyed = firebugLauncher->OnFirebugRecaptured = firebugLauncher->OnFireworkDestroyed = {};
    firebugLauncher->Deactivate();
    firebugLauncher->Owner().Destroy();
}

// --- The player's finger ---

void FirebugLauncherController::ProcessInput(InputState& input) {
    AbstractController::ProcessInput(input);
    // Several frames may have reported the same finger since the last step: its whole way counts as one, so that fast screens turn no
    // slower than others.
    std::vector<GameTouch*> touches;
    for (GameTouch* touch : input.GameTouches)
        if (!touch->Handled)
            touches.push_back(touch);
        else if (touch->FingerID == latchedFingerId && !touch->IsDown())
            LetGo();  // it was lifted over a button
    for (auto touch = touches.begin(); touch != touches.end(); ++touch) {
        const auto movesOn = [&](const GameTouch* later) { return later->FingerID == (*touch)->FingerID && later->IsDown(); };
        ProcessTurretRotationInput(**touch, std::none_of(touch + 1, touches.end(), movesOn));
    }
}

// The pause button stands in the world, where no screen takes the finger away.
static bool IsOnButton(const GameTouch& touch) {
    const Platform::Object* element = Platform::TopElementAt(touch.TouchPosition);
    return element && element->GetAbove<Platform::Button>();
}

void FirebugLauncherController::ProcessTurretRotationInput(GameTouch& touch, bool isLastOfStep) {
    if (latchedFingerId <= INVALID_TOUCH_ID) {
        if (!touch.IsDown() || IsOnButton(touch)) return;
        latchedFingerId = touch.FingerID;
        lastTouchPosition = touch.TouchPosition;
        touchStartTime = Platform::Time::Now();
        turned = 0;
        touch.Handled = true;
        return Play(SoundFX::FirebugLauncherGrab, Vector3(0));
    }
    if (touch.FingerID != latchedFingerId) return;
    touch.Handled = true;
    if (touch.IsDown()) {
        if (!isLastOfStep) return;
        HandleTurretAngle(touch.TouchPosition.y - lastTouchPosition.y);
    } else {
        LetGo();
        HandleTurretShooting();
    }
    lastTouchPosition = touch.TouchPosition;
}

void FirebugLauncherController::LetGo() {
    latchedFingerId = INVALID_TOUCH_ID;
    SetTurning(false);
}

void FirebugLauncherController::SetTurning(bool turns) {
    constexpr float FADE = 0.1f;  // seconds
    if (std::exchange(isTurning, turns) == turns) return;
    const AssetID& sound = SoundFX::FirebugLauncherDrag;
    if (turns)
        gameManager.AudioManager->PlayLoopingAudio(AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(sound), sound.StringID,
                                                   FADE);
    else
        gameManager.AudioManager->StopAudio(AudioChannelType::SFX, sound.StringID, FADE);
}

void FirebugLauncherController::HandleTurretAngle(float way) {
    constexpr float DEGREES = 0.02f, LONGEST_WAY = 100, USUAL_DENSITY = 96, REST = 0.2f;
    if (way != 0) turnTime = Platform::Time::Now();
    SetTurning(Platform::Time::Now() - turnTime < REST);
    const float pixels = std::clamp(way, -LONGEST_WAY, LONGEST_WAY);
    const float angle = pixels * std::abs(pixels) * DEGREES * USUAL_DENSITY / Platform::Input::Get().DotsPerInch;
    turned += std::abs(angle);
    firebugLauncher->AddTurretAngle(angle);
}

void FirebugLauncherController::HandleTurretShooting() {
    if (touchStartTime - resumeTime < DOUBLE_TAP) return;
    const bool isTap = Platform::Time::Now() - touchStartTime < LONGEST_TAP || turned < TREMBLING;
    if (firebugLauncher->ReadyToFire() && isTap) Shoot();
}

// --- Firebugs ---

void FirebugLauncherController::LoadFirebugs(int firebugs) {
    IncreaseFirebugs(firebugs);
    firebugLauncher->Reload();
}

void FirebugLauncherController::IncreaseFirebugs(int firebugs) {
    firebugsRemaining += firebugs;
    OnFirebugsChanged.Raise(firebugsRemaining);
}

void FirebugLauncherController::Shoot() {
    if (firebugsRemaining <= 0 || !canShoot || !firebugLauncher->Shoot()) return;
    --firebugsRemaining;
    OnFirebugsShot.Raise(firebugsRemaining);
    Play(SoundFX::ShootCannon, firebugLauncher->Owner().Transform.Position());
}

void FirebugLauncherController::ShootFirework() {
    firebugLauncher->ReloadFirework();
    --firebugsRemaining;
    firebugLauncher->ShootFirework();
    OnFirebugsShot.Raise(firebugsRemaining);
}

void FirebugLauncherController::HandleFirebugDestroyed() {
    OnFirebugDestroyed.Raise();
    const float chance = attributePointData.GetStatIncrease(AttributeType::LuckySave);
    if (chance >= Platform::Random::Get().Value()) {
        IncreaseFirebugs(1);
        OnFirebugSaved.Raise();
    }
    if (firebugsRemaining > 0)
        firebugLauncher->Reload();
    else
        OnFirebugsDepleted.Raise();
}

void FirebugLauncherController::HandleFirebugRecaptured() {
    IncreaseFirebugs(1);
    OnFirebugRecaptured.Raise(firebugsRemaining);
    Play(SoundFX::RecaptureFirebug, firebugLauncher->Owner().Transform.Position());
}

// --- What the game tells ---

void FirebugLauncherController::SetAimAssistActive(bool active) {
    firebugLauncher->SetAimAssistActive(active);
    if (active) UpdateAimAssist();
}
void FirebugLauncherController::UpdateAimAssist() {
    firebugLauncher->UpdateAimAssist();
}
// What fingers did meanwhile turns nothing.
void FirebugLauncherController::OnGameResumed() {
    resumeTime = Platform::Time::Now();
    gameManager.InputManager->Clear();
}
void FirebugLauncherController::HandleComboStarted() {
    firebugLauncher->HandleComboStarted();
}
void FirebugLauncherController::HandleComboEnded() {
    firebugLauncher->HandleComboEnded();
}
void FirebugLauncherController::HandleGameOver() {
    canShoot = false;  // a quick finger is faster than the last screen
    firebugLauncher->HandleGameOver(Bind<&FirebugLauncherController::HandleFirebugRecaptured>(this));
}

void FirebugLauncherController::Play(const AssetID& clip, Vector3 place) {
    gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(clip), place, 1);
}

}  // namespace Game::Dezod
