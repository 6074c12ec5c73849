/*
 * Plays click sounds and drives small effects: a pulse, fading light, moving textures and a camera
 * size that is set once. The components work independently, the moving ones by a timer of their
 * own or by the running time. Only the click sounds share something, the audio manager. Some
 * components are just registered here and have no further code.
 */
#include "engine/ui/widgets/Dressing.h"

#include <numbers>

#include "engine/services/audio/AudioManager.h"
#include "engine/ui/widgets/ClickableObject.h"
#include "platform/core/Log.h"
#include "platform/core/Random.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Engine {

REGISTER_COMPONENT(ButtonAudioPlayer)
REGISTER_COMPONENT(PulseCTAButton)
REGISTER_COMPONENT(FadeGodRays)
REGISTER_COMPONENT(WaterFallScrolling)
REGISTER_COMPONENT(MovingUVs)
REGISTER_COMPONENT(SetScreenCameraSize)
REGISTER_COMPONENT(GenerousCitizen)
REGISTER_COMPONENT(ClickableObject)
REGISTER_COMPONENT(SelfiePictureFrame)

using Platform::Time::Delta;

namespace {

constexpr float PI = std::numbers::pi_v<float>;

// Found once for all buttons.
AudioManager* SharedAudioManager() {
    static Platform::Ref<AudioManager> manager;
    // The search is repeated on each call as long as none has been found.
    if (!manager) manager = Platform::Scenes::Get().FindFirst<AudioManager>();
    return manager.Get();
}

}  // namespace

// --- ButtonAudioPlayer ---

void ButtonAudioPlayer::OnStart() {
    if (auto* button = Owner().Get<Platform::Button>()) button->Clicked += Platform::Bind<&ButtonAudioPlayer::PlaySound>(this);
}

void ButtonAudioPlayer::PlaySound() {
    AudioManager* audioManager = SharedAudioManager();
    if (!audioManager)
        Platform::Log::Warning("Audio manager is a required component of ButtonAudioPlayer. Ensure there is one on the object.");
    else if (!audioClip)
        Platform::Log::Warning("Audio clip for this button audio player has not been set.");
    else
        audioManager->PlayOneOffAudio(AudioChannelType::SFX, audioClip);
}

// --- PulseCTAButton ---

void PulseCTAButton::OnFrame() {
    currentTimer += Delta() / duration;
    // The inner sine runs from -1 to 1 and the outer one narrows that to about ±0.84, so the scale
    // stays between 0.958 and 1.042. It replaces whatever scale the object had.
    Owner().Transform.SetLocalScale(Platform::Vector3(1 + 0.05f * std::sin(std::sin(2 * PI * currentTimer))));
    if (currentTimer >= 1) currentTimer = 0;
}

// --- FadeGodRays ---

void FadeGodRays::OnStart() {
    alphaAmount = Platform::Random::Get().Range(0.2f, 0.6f);
    SetActive();
}

void FadeGodRays::SetActive() {
    fading = false;
    phase = Platform::Random::Get().Range(1, 20);
}

void FadeGodRays::SetFading() {
    fading = true;
    phase = Platform::Random::Get().Range(5, 20);
    alphaAmount = Platform::Random::Get().Range(0.2f, 0.6f);
}

void FadeGodRays::OnFrame() {
    currentTimer += Delta();
    // Half a sine wave taken from 1: with a phase of 10 seconds the rays are full at 0, gone at 5
    // and full again at 10. The cap is for the last frame, which may pass the end; beyond it the
    // sine turns negative and the rays would grow too bright.
    const float shown = fading ? 1 - std::sin(PI * std::min(1.0f, currentTimer / phase)) : 1;
    if (meshRender) meshRender->color.A = shown * alphaAmount;
    if (currentTimer <= phase) return;
    currentTimer = 0;
    fading ? SetActive() : SetFading();
}

// --- WaterFallScrolling ---

void WaterFallScrolling::OnLate() {
    // Counted before the checks, so the water moves on even while its renderer is off.
    uvOffset += uvAnimationRate * Delta();
    auto* renderer = Owner().Get<Platform::Renderer>();
    if (!renderer || !renderer->Enabled()) return;
    Platform::Material& material = renderer->Looks().at(materialIndex)->Own();
    (textureName.empty() ? material.TextureOffset : material.Offsets[textureName]) = uvOffset;
}

// --- MovingUVs ---

void MovingUVs::OnFrame() {
    auto* renderer = Owner().Get<Platform::Renderer>();
    if (!renderer || (!MoveU && !MoveV)) return;
    // Only the part after whole textures is used: at speed 0.5, 3.5 seconds give 1.75 and so 0.75.
    const auto offset = static_cast<float>(std::fmod(Platform::Time::Now() * Speed, 1));
    renderer->Looks().front()->Own().TextureOffset = {MoveU ? offset : 0, MoveV ? offset : 0};
}

// --- SetScreenCameraSize ---

void SetScreenCameraSize::OnCreated() {
    constexpr float LARGE = 1024;
    const float height = Platform::Graphics::Get().ScreenSize().y;
    // A screen 768 pixels high gives 384, one of 2048 gives 512. Exactly 1024 still counts as
    // small.
    if (auto* camera = Owner().Get<Platform::Camera>()) camera->halfHeight = height / (height > LARGE ? 4.0f : 2.0f);
}

}  // namespace Engine
