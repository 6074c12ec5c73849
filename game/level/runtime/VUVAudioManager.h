#pragma once

#include "engine/services/audio/AudioManager.h"

namespace Game {

// The sounds of a level. They go to the game's effects, and to nowhere in a level that runs without the game.
class VUVAudioManager {
public:
    using Clip = Engine::AudioManager::Clip;

    static VUVAudioManager& Instance();

    Platform::Ref<Engine::AudioManager> AudioManager;
    void SetAudioManager(Engine::AudioManager* audioManager) { AudioManager = audioManager; }

    void PlayClip(const Clip& clip, float volume = 1) const;
    void PlayClip(const Clip& clip, Platform::Vector3 point, float volume = 1) const;
    void PlayLoopingClip(const Clip& clip, const std::string& name, float fadeDuration = 0, float volume = 1) const;
    void StopMusic(const std::string& name, float fadeDuration = 0) const;
};

}  // namespace Game
