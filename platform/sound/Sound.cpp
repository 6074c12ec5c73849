/*
 * Mixes sound with an OpenAL loopback device and counts the samples made, which gives the clock
 * that stops are scheduled by. Mix is driven by the speakers, or by Frame when they don't work.
 * The mutex guards streams, stops, mixed and standing; voices and listeners are used outside it.
 * Frame updates the voices and drops those that are over.
 */
#include "platform/sound/Sound.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <AL/efx.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/sound/SoundClip.h"
#include "platform/sound/SoundListener.h"
#include "platform/sound/SoundStream.h"
#include "platform/sound/Speakers.h"

namespace Platform {

// The library mixes into memory. So there is one way for every machine, and stops are exact to the sample.
struct Sound::Mixer {
    ALCdevice* Device = alcLoopbackOpenDeviceSOFT(nullptr);
    ALCcontext* Context = nullptr;

    Mixer() { Open(); }
    ~Mixer() {
        Close();
        if (Device) alcCloseDevice(Device);
    }
    // Its voices take 8 MB.
    void Open() {
        static constexpr ALCint WISHES[] = {ALC_FORMAT_CHANNELS_SOFT,
                                            ALC_STEREO_SOFT,
                                            ALC_FORMAT_TYPE_SOFT,
                                            ALC_FLOAT_SOFT,
                                            ALC_FREQUENCY,
                                            RATE,
                                            ALC_MONO_SOURCES,
                                            512,
                                            ALC_MAX_AUXILIARY_SENDS,
                                            0,
                                            ALC_HRTF_SOFT,
                                            ALC_FALSE,
                                            ALC_OUTPUT_LIMITER_SOFT,
                                            ALC_TRUE,
                                            0};
        // Lets Return be called without a Leave before it.
        if (Context) return;
        if (Device) Context = alcCreateContext(Device, WISHES);
        // Also reached when the device couldn't be opened, as Context is then still null.
        if (!Context) throw std::runtime_error("The sound mixer can't be made.");
        alcMakeContextCurrent(Context);
        alDistanceModel(AL_LINEAR_DISTANCE_CLAMPED);
    }
    void Close() {
        // A context has to stop being current before it is destroyed. The device stays open, so
        // that Open can make a new context on it.
        alcMakeContextCurrent(nullptr);
        if (Context) alcDestroyContext(std::exchange(Context, nullptr));
    }
};

Sound::Sound(bool wantSpeakers) : mixer(std::make_unique<Mixer>()) {
    Resources::Get().AddKind(SoundClip::Kind());
    Loop::Get().At(Phase::Draw, [this] { Frame(); });
    Loop::Get().AtPause([this](bool paused) { Pause(paused); });
    // Made last, because the callback leads to Mix, which needs the mixer.
    if (wantSpeakers) speakers = std::make_unique<Speakers>(RATE, [this](float* values, int moments) { Mix(values, moments); });
}

Sound::~Sound() {
    // The speakers go first, so that they no longer ask for sound while the voices end.
    speakers = nullptr;
    for (const auto& voice : voices) voice->End();
}

double Sound::Clock() const {
    std::lock_guard lock(mutex);
    // Runs by samples mixed, not by real time, so it stands still during a pause.
    return static_cast<double>(mixed) / RATE;
}

void Sound::PlayAt(std::shared_ptr<SoundClip> clip, Vector3 point, float volume) {
    // Volume and point are copied, so the sound stays where it began.
    Play(std::move(clip), 0, [=] { return Voice::Manner{volume, false, 1, point}; });
}

std::shared_ptr<Voice> Sound::Play(std::shared_ptr<SoundClip> clip, float from, Callback<Voice::Manner()> manner) {
    voices.push_back(std::make_shared<Voice>(std::move(clip), from, std::move(manner)));
    // Gives the voice its first update now instead of in the next Frame.
    voices.back()->Follow(Ear());
    return voices.back();
}

void Sound::ScheduleStop(unsigned source, double audioTime) {
    std::lock_guard lock(mutex);
    // A source has at most one stop: a new time replaces the old, and NEVER just removes it.
    std::erase_if(stops, [=](const Stop& stop) { return stop.Source == source; });
    if (audioTime != Voice::NEVER) stops.push_back({source, std::lround(audioTime * RATE)});
}

void Sound::AddStream(SoundStream& stream) {
    std::lock_guard lock(mutex);
    streams.push_back(&stream);
}
void Sound::RemoveStream(SoundStream& stream) {
    std::lock_guard lock(mutex);
    std::erase(streams, &stream);
}

void Sound::AddListener(SoundListener& listener) {
    listeners.push_back(&listener);
}
void Sound::RemoveListener(SoundListener& listener) {
    std::erase(listeners, &listener);
}

void Sound::Frame() {
    const Voice::Ear ear = Ear();
    for (const auto& voice : voices) voice->Follow(ear);
    std::erase_if(voices, [](const auto& voice) { return voice->Over(); });

    const double now = Loop::Get().RealTime();
    // Subtracting rounded times loses no samples over many frames. Frames of 1.4 samples give 1,
    // 2, 1, 2, 1, which is 7 in five frames, where rounding each length would give 5. fetchedUntil
    // moves on even while the speakers work, so falling back to this path doesn't bring a burst.
    const long moments = std::lround(now * RATE) - std::lround(std::exchange(fetchedUntil, now) * RATE);
    if (speakers && speakers->Work()) return;
    // Without working speakers the mixing still goes on, so the clock, the stops and Heard do too.
    std::vector<float> values(moments * 2);
    Mix(values.data(), static_cast<int>(moments));
}

void Sound::Pause(bool paused) {
    for (const auto& voice : voices) voice->Hold(paused);
    std::lock_guard lock(mutex);
    standing = paused;
}

void Sound::Leave() {
    // The voices have to let go while the context still exists.
    for (const auto& voice : voices) voice->Leave();
    mixer->Close();
}

void Sound::Return() {
    mixer->Open();
}

void Sound::Mix(float* values, int moments) {
    std::lock_guard lock(mutex);
    if (standing) {
        // Two values a moment, left and right. mixed isn't advanced, so scheduled stops wait as
        // well.
        std::fill_n(values, moments * 2, 0.0f);
        return;
    }
    StopDue();
    for (long done = 0; done < moments;) {
        for (SoundStream* stream : streams) stream->Fill();
        long part = std::min<long>(moments - done, SoundStream::PIECE);
        // With mixed at 1000 and a stop at 1100, the part is at most 100 samples, and StopDue then
        // runs exactly at 1100. Stops already passed, such as those of paused sources, are
        // skipped; they would make the part zero or negative, and the loop wouldn't advance.
        for (const Stop& stop : stops)
            if (stop.At > mixed) part = std::min(part, stop.At - mixed);
        alcRenderSamplesSOFT(mixer->Device, values + done * 2, static_cast<ALCsizei>(part));
        done += part;
        mixed += part;
        StopDue();
    }
    // Runs with the mutex held, so a slow listener holds up whoever waits for it.
    if (Heard) Heard(values, moments * 2);
}

// A source that is paused past its stop ends when it goes on.
void Sound::StopDue() {
    std::erase_if(stops, [this](const Stop& stop) {
        ALint state = 0;
        alGetSourcei(stop.Source, AL_SOURCE_STATE, &state);
        if (stop.At > mixed || state != AL_PLAYING) return false;
        alSourceStop(stop.Source);
        return true;
    });
}

Voice::Ear Sound::Ear() const {
    if (listeners.empty()) return {};
    // The listener added last counts; when it is removed, the one before takes over.
    const Transform& transform = listeners.back()->Owner().Transform;
    return {transform.Position(), transform.Rotation()};
}

}  // namespace Platform
