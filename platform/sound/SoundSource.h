#pragma once

#include <memory>

#include "platform/scene/ComponentType.h"
#include "platform/sound/SoundClip.h"
#include "platform/sound/Voice.h"

namespace Platform {

// Plays a clip, and any number of one-shots beside it. It ends with its component.
class SoundSource : public Component {
public:
    bool mute = false;  // plays on silently
    bool loop = false;
    bool playWhenShown = false;                  // starts whenever its object is shown
    float share = 1;                             // of its volume that is heard, while something else is more important
    float spatialBlend = 0;                      // 0 plain, 1 heard from its place
    float near = Voice::NEAR, far = Voice::FAR;  // units from the listener: full volume up to here, silence from there on
    // A channel of the game drives it: then hiding its object and Sound::MuteLooseSources leave it alone.
    bool ofChannel = false;

    const std::shared_ptr<SoundClip>& Clip() const { return clip; }
    void SetClip(std::shared_ptr<SoundClip> value);  // another clip stops the source
    float Volume() const { return volume; }
    void SetVolume(float value);  // clamped to 0..1; one-shots have their own

    // From the set position; a paused source continues, a playing one begins again. A hidden one stays silent.
    void Start();
    void Stop();  // sets the position to 0
    void Pause();
    void Unpause();
    // True from the start on, false when paused, stopped or at its end.
    bool Playing() const { return voice && voice->Playing(); }

    float Position() const;  // seconds
    // The next start begins there; a playing source also jumps there at once.
    void SetPosition(float seconds);

    // Ends this playing at a moment of the audio clock, see Sound::Clock.
    void StopAt(double audioTime);

    // A one-shot.
    void PlayOnce(std::shared_ptr<SoundClip> once, float onceVolume = 1);

    void OnRunningChanged() override;

    COMPONENT(SoundSource, Component, clip, mute, loop, playWhenShown, spatialBlend, near, far, volume, Start, Stop)

private:
    Voice::Manner Manner(float ownVolume, bool looped) const;

    std::shared_ptr<SoundClip> clip;
    float volume = 1;
    float from = 0;                // where the next start begins
    std::shared_ptr<Voice> voice;  // of the last start; none once stopped
};

}  // namespace Platform
