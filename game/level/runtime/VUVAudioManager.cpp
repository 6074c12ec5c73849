#include "game/level/runtime/VUVAudioManager.h"

#include "platform/scene/Scenes.h"
#include "platform/sound/SoundSource.h"

namespace Game {

using Engine::AudioChannelType;

VUVAudioManager& VUVAudioManager::Instance() {
    static VUVAudioManager manager;
    return manager;
}

void VUVAudioManager::InitAsTrueManager(Platform::Object& parent) {
    audioChannel = std::make_shared<Engine::AudioChannel>(AudioChannelType::SFX, AudioManager ? AudioManager->soundLibrary.Get() : nullptr);
    audioChannel->Initialise(parent);
}

void VUVAudioManager::Update(float dt) {
    if (audioChannel) audioChannel->Update(dt);
}

// The level's own falls silent with the object that it was made below.
Engine::AudioChannel* VUVAudioManager::Channel() {
    if (AudioManager) return &AudioManager->Channel(AudioChannelType::SFX);
    return audioChannel && audioChannel->AudioParent ? audioChannel.get() : nullptr;
}

void VUVAudioManager::PlayClip(const Clip& clip, float volume, const std::string& name) {
    if (!name.empty()) names.insert(name);
    if (auto* channel = Channel(); channel && clip) channel->PlayOneOffAudio(clip, volume, name);
}
void VUVAudioManager::PlayClip(const Clip& clip, Platform::Vector3 point, float volume) {
    if (auto* channel = Channel(); channel && clip) channel->PlayOneOffAudio(clip, point, volume);
}
void VUVAudioManager::PlayLoopingClip(const Clip& clip, const std::string& name, float fadeDuration, float volume) {
    names.insert(name);
    if (auto* channel = Channel(); channel && clip) channel->PlayAudio(clip, name, fadeDuration, volume);
}
void VUVAudioManager::StopMusic(const std::string& name, float fadeDuration) {
    if (auto* channel = Channel()) channel->StopAudio(name, fadeDuration);
}

void VUVAudioManager::SetPaused(bool value) {
    if (std::exchange(paused, value) == value) return;
    if (auto* channel = Channel())
        for (const std::string& name : names) paused ? channel->PauseStreamingAudio(name) : channel->UnpauseStreamingAudio(name);
    for (auto* source : Platform::Scenes::Get().FindAll<Platform::SoundSource>())
        if (!source->ofChannel) paused ? source->Pause() : source->Unpause();
}

void VUVAudioManager::StopAll() {
    constexpr float FADE = 0.3f;  // seconds
    for (const std::string& name : std::exchange(names, {})) StopMusic(name, FADE);
}

}  // namespace Game
