#pragma once

#include <memory>

#include "platform/core/Event.h"
#include "platform/sound/SoundSource.h"

namespace Engine {

// A linear volume ramp. Once complete it stays at its end.
class FadeData {
public:
    using Done = Platform::Callback<void()>;

    FadeData(float startVolume, float targetVolume, float duration, Done fadeCompleteCallback = {})
        : Volume(startVolume),
          startVolume(startVolume),
          targetVolume(targetVolume),
          duration(duration),
          fadeCompleteCallback(std::move(fadeCompleteCallback)) {}

    float Volume;
    void Update(float dt);

private:
    float startVolume, targetVolume;
    float duration;  // seconds; 0 once complete
    float fadeTimer = 0;
    Done fadeCompleteCallback;
};

// One named sound of a channel.
class GameAudio {
public:
    GameAudio(Platform::SoundSource& source, float volume) : AudioSource(&source), Volume(volume) {}

    Platform::Ref<Platform::SoundSource> AudioSource;  // on an object of its own
    std::shared_ptr<Engine::FadeData> FadeData;        // the last fade, also when it is complete
    float Volume;                                      // its level when nothing fades
    bool KeepAlive = false;                            // the channel keeps it after its end

    void Update(float dt);
    void Fade(float startVolume, float targetVolume, float duration, FadeData::Done fadeCompleteCallback = {});
    void Destroy();
};

}  // namespace Engine
