#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <vector>

#include "platform/core/Ref.h"
#include "platform/core/Single.h"
#include "platform/sound/Voice.h"

namespace Platform {

class SoundListener;
class SoundStream;
class Speakers;

// Everything that is heard, mixed in one place. The sound card fetches the mix when there is one; else the frames do, so that without
// a card, and driven by hand, sounds take their time all the same.
class Sound : public Single<Sound>, public Referable {
public:
    static constexpr int RATE = 44100;

    explicit Sound(bool speakers = false);
    ~Sound() override;

    // The audio clock: seconds mixed since the start. It ignores the time scale, and stands while the application is paused.
    double Clock() const;

    // A one-shot at a place in the world, in nobody's hands.
    void PlayAt(std::shared_ptr<SoundClip> clip, Vector3 point, float volume = 1);

    // Mutes the sources that no channel of the game drives: pegs, consoles, ambient sounds.
    void MuteLooseSources(bool mute) { looseMuted = mute; }
    bool LooseSourcesMuted() const { return looseMuted; }

    // Gets all that is mixed, left and right by turns, maybe on another thread; set it before sounds play.
    std::function<void(const float* values, int count)> Heard;

    // While the application is paused for a film, which has a mixer of its own, this one needs no memory. No frame may run meanwhile.
    void Leave();
    void Return();

    // --- For the platform's own components ---
    std::shared_ptr<Voice> Play(std::shared_ptr<SoundClip> clip, float from, Callback<Voice::Manner()> manner);
    void ScheduleStop(unsigned source, double audioTime);  // Voice::NEVER takes it back
    void AddStream(SoundStream& stream);
    void RemoveStream(SoundStream& stream);
    void AddListener(SoundListener& listener);
    void RemoveListener(SoundListener& listener);

private:
    struct Mixer;
    struct Stop {
        unsigned Source;
        long At;  // moments mixed since the start
    };

    void Frame();
    void Pause(bool paused);
    void Mix(float* values, int moments);
    void StopDue();
    Voice::Ear Ear() const;

    std::unique_ptr<Mixer> mixer;
    std::vector<std::shared_ptr<Voice>> voices;
    std::vector<Ref<SoundListener>> listeners;
    bool looseMuted = false;
    double fetchedUntil = 0;  // real time up to which the frames have fetched the mix

    mutable std::mutex mutex;  // for what follows: the sound card's thread mixes
    std::vector<Stop> stops;
    std::vector<SoundStream*> streams;
    long mixed = 0;
    bool standing = false;

    std::unique_ptr<Speakers> speakers;  // last: its thread ends first
};

}  // namespace Platform
