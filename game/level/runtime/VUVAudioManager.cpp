#include "game/level/runtime/VUVAudioManager.h"

namespace Game {

using Engine::AudioChannelType;

VUVAudioManager& VUVAudioManager::Instance() {
    static VUVAudioManager manager;
    return manager;
}

void VUVAudioManager::PlayClip(const Clip& clip, float volume) const {
    if (AudioManager && clip) AudioManager->PlayOneOffAudio(AudioChannelType::SFX, clip, volume);
}
void VUVAudioManager::PlayClip(const Clip& clip, Platform::Vector3 point, float volume) const {
    if (AudioManager && clip) AudioManager->PlayOneOffAudio(AudioChannelType::SFX, clip, point, volume);
}
void VUVAudioManager::PlayLoopingClip(const Clip& clip, const std::string& name, float fadeDuration, float volume) const {
    if (AudioManager && clip) AudioManager->PlayLoopingAudio(AudioChannelType::SFX, clip, name, fadeDuration, volume);
}
void VUVAudioManager::StopMusic(const std::string& name, float fadeDuration) const {
    if (AudioManager) AudioManager->StopAudio(AudioChannelType::SFX, name, fadeDuration);
}

}  // namespace Game
