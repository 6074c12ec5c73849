#pragma once

#include "engine/services/audio/AudioManager.h"

namespace Game {

// The sounds of a level. They go to the game's effects; a level that runs without the game has a channel of its own.
class VUVAudioManager {
public:
    using Clip = Engine::AudioManager::Clip;

    static VUVAudioManager& Instance();

    Platform::Ref<Engine::AudioManager> AudioManager;
    void SetAudioManager(Engine::AudioManager* audioManager) { AudioManager = audioManager; }
    void InitAsTrueManager(Platform::Object& parent);
    void Update(float dt);  // every frame

    void PlayClip(const Clip& clip, float volume = 1, const std::string& name = {});
    void PlayClip(const Clip& clip, Platform::Vector3 point, float volume = 1);
    void PlayLoopingClip(const Clip& clip, const std::string& name, float fadeDuration = 0, float volume = 1);
    void StopMusic(const std::string& name, float fadeDuration = 0);

    Engine::AudioChannel* Channel();  // none: nobody hears anything

private:
    std::shared_ptr<Engine::AudioChannel> audioChannel;
};

}  // namespace Game
