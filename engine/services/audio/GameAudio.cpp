/*
 * Moves a sound's volume along its current fade on each Update and copies the result to the sound
 * source.
 */
#include "engine/services/audio/GameAudio.h"

#include "platform/scene/Object.h"

namespace Engine {

void FadeData::Update(float dt) {
    if (duration <= 0) return;
    fadeTimer += dt;
    // From 0.2 to 1 over 2 seconds, 0.5 seconds in: 0.2 + 0.8 * 0.25 = 0.4.
    Volume = startVolume + (targetVolume - startVolume) * std::min(fadeTimer / duration, 1.0f);
    if (fadeTimer < duration) return;
    // Cleared before the callback, so a later Update returns early and the callback runs once.
    duration = 0;
    fadeCompleteCallback();
}

void GameAudio::Update(float dt) {
    if (!FadeData || !AudioSource) return;
    const std::shared_ptr<Engine::FadeData> current = FadeData;  // what it calls may begin another
    current->Update(dt);
    // The callback may have called Destroy or Fade, so both are read again.
    if (AudioSource && FadeData) AudioSource->SetVolume(FadeData->Volume);
}

void GameAudio::Fade(float startVolume, float targetVolume, float duration, FadeData::Done fadeCompleteCallback) {
    FadeData = std::make_shared<Engine::FadeData>(startVolume, targetVolume, duration, std::move(fadeCompleteCallback));
}

void GameAudio::Destroy() {
    FadeData = nullptr;
    if (AudioSource) AudioSource->Owner().Destroy();
}

}  // namespace Engine
