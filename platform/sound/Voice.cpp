/*
 * Plays a clip once through an OpenAL source of its own. Follow moves it on: while waiting it has
 * the clip prepared, then Begin makes the source with a buffer or a stream, and Apply brings
 * volume, loop and place up to date. Leave gives the source up but keeps the position, so a later
 * Follow can begin again from there. End is final.
 */
#include "platform/sound/Voice.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alext.h>

#include <algorithm>

#include "platform/sound/Sound.h"
#include "platform/sound/SoundBuffer.h"
#include "platform/sound/SoundClip.h"
#include "platform/sound/SoundStream.h"

namespace Platform {

Voice::Voice(std::shared_ptr<SoundClip> clip, float from, Callback<Manner()> manner)
    : clip(std::move(clip)), manner(std::move(manner)), from(from) {}

Voice::~Voice() {
    End();
}

bool Voice::Playing() const {
    if (held) return false;
    return state == State::Waiting || (state == State::Sounding && SourceState() == AL_PLAYING);
}

bool Voice::Over() const {
    return state == State::Over || (state == State::Sounding && SourceState() == AL_STOPPED);
}

void Voice::Pause() {
    // Cleared first, because Playing is false while it is set and the pause would then be skipped.
    held = false;
    if (!Playing()) return;
    if (source) alSourcePause(source);
    state = State::Paused;
}

void Voice::Continue() {
    if (state == State::Paused) {
        // Without a source, because the clip wasn't ready or Leave took it, the voice waits for
        // Follow to begin it.
        state = source ? State::Sounding : State::Waiting;
        if (source) alSourcePlay(source);
    }
    held = false;
}

void Voice::End() {
    Release();
    state = State::Over;
}

void Voice::Leave() {
    if (Over()) return End();
    // Must be read while the source exists. A paused voice stays paused, a sounding one waits to
    // begin anew.
    from = Position();
    Release();
    if (state == State::Sounding) state = State::Waiting;
}

void Voice::Release() {
    if (source) {
        // OpenAL may give the number to a later source, which this stop would then hit. The stream
        // goes before the source, which it still has to stop and empty; the buffer goes after it.
        Sound::Get().ScheduleStop(source, NEVER);
        stream = nullptr;
        alDeleteSources(1, &source);
    }
    source = 0;
    buffer = nullptr;
}

float Voice::Position() const {
    if (!source) return from;
    if (stream) return stream->Position();
    float seconds = 0;
    alGetSourcef(source, AL_SEC_OFFSET, &seconds);
    return seconds;
}

void Voice::SetPosition(float seconds) {
    from = seconds;
    if (!source) return;
    if (seconds >= clip->Length()) return End();
    if (stream)
        stream->SetPosition(seconds);
    else
        alSourcef(source, AL_SEC_OFFSET, seconds);
}

void Voice::SetStopTime(double audioTime) {
    stopTime = audioTime;
    if (source) Sound::Get().ScheduleStop(source, audioTime);
}

void Voice::Follow(const Ear& ear) {
    if (state == State::Waiting) clip->Prepare();
    if (state == State::Waiting && clip->Loaded()) Begin(ear);
    // Comes after Begin, which may have ended the voice itself. A clip that failed or an owner
    // that is gone ends it too.
    if (Over() || clip->Failed() || manner.OwnerGone()) End();
    if (source) Apply(ear);
}

void Voice::Begin(const Ear& ear) {
    if (from >= clip->Length()) return End();
    alGenSources(1, &source);
    if (!source) return End();  // more at once than anybody could tell apart
    if (clip->Stream()) {
        stream = std::make_unique<SoundStream>(source, clip->Stream(), from);
    } else {
        buffer = clip->Buffer();
        alSourcei(source, AL_BUFFER, static_cast<ALint>(buffer->Id()));
        alSourcef(source, AL_SEC_OFFSET, from);
    }
    alSourcei(source, AL_SOURCE_RELATIVE, AL_TRUE);
    // Before the start, so that the first moments already have their volume and place.
    Apply(ear);
    alSourcePlay(source);
    state = State::Sounding;
    if (stopTime != NEVER) Sound::Get().ScheduleStop(source, stopTime);
}

void Voice::Apply(const Ear& ear) {
    const Manner now = manner();
    const bool plain = now.SpatialBlend <= 0;
    alSourcef(source, AL_GAIN, std::clamp(now.Volume, 0.0f, 1.0f));
    if (stream)
        stream->SetLoop(now.Loop);
    else
        alSourcei(source, AL_LOOPING, now.Loop);
    // Plain stereo goes straight to the left and right speakers. The next line places stereo clips
    // in the world as well, which OpenAL Soft by default does only for mono.
    alSourcei(source, AL_DIRECT_CHANNELS_SOFT, plain && (stream ? stream->Stereo() : buffer->Stereo()));
    alSourcei(source, AL_SOURCE_SPATIALIZE_SOFT, !plain);
    alSourcef(source, AL_REFERENCE_DISTANCE, now.Near);
    alSourcef(source, AL_MAX_DISTANCE, now.Far);
    // The blend draws the sound toward the ear: it loses distance and direction alike. The library looks along -z.
    const Vector3 way = glm::inverse(ear.Rotation) * (now.Point - ear.Point) * now.SpatialBlend;
    alSource3f(source, AL_POSITION, way.x, way.y, -way.z);
}

int Voice::SourceState() const {
    // Stopped is the answer without a source, so Over is true for a sounding voice that has none.
    ALint value = AL_STOPPED;
    if (source) alGetSourcei(source, AL_SOURCE_STATE, &value);
    return value;
}

}  // namespace Platform
