#pragma once

#include <set>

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

    // While the level's time stands nobody speaks, and nothing hums, ticks or creaks.
    void SetPaused(bool value);
    void StopAll();  // the level ends: a rope hums and a door ticks until somebody stops them

private:
    Engine::AudioChannel* Channel();  // none: nobody hears anything

    bool paused = false;
    std::set<std::string> names;  // of what was played with one
    std::shared_ptr<Engine::AudioChannel> audioChannel;
};

}  // namespace Game
