/*
 * Keeps four buffers circling between a list of free ones and the queue of an OpenAL source.
 * Refill reads pieces from the file into the free ones, and Fill takes back those that were
 * played. The queue remembers where in the file each piece began, from which Position is found.
 * Begin and Refill don't lock: their callers hold the mutex, except the constructor, which fills
 * the queue before the mixer knows the stream.
 */
#include "platform/sound/SoundStream.h"

#include <AL/al.h>

#include "platform/sound/Sound.h"

namespace Platform {

SoundStream::SoundStream(unsigned source, std::shared_ptr<const std::string> file, float from)
    : source(source), file(std::move(file)), reader(*this->file), free(4) {
    alGenBuffers(static_cast<ALsizei>(free.size()), free.data());
    Begin(from);
    Sound::Get().AddStream(*this);
}

SoundStream::~SoundStream() {
    // The mixer must let go first, as it may call Fill on its own thread. Then the source is
    // stopped and emptied, since OpenAL deletes no buffer that is in use.
    Sound::Get().RemoveStream(*this);
    alSourceStop(source);
    alSourcei(source, AL_BUFFER, 0);
    for (const Queued& piece : queue) free.push_back(piece.Buffer);
    alDeleteBuffers(static_cast<ALsizei>(free.size()), free.data());
}

void SoundStream::SetLoop(bool value) {
    std::lock_guard lock(mutex);
    loop = value;
}

float SoundStream::Position() const {
    std::lock_guard lock(mutex);
    ALint moments = 0;  // since the first piece in the queue began
    alGetSourcei(source, AL_SAMPLE_OFFSET, &moments);
    for (const Queued& piece : queue) {
        // With pieces from 10240 and 12288, each of 2048 moments, an offset of 3000 lies 952 into
        // the second: moment 13240, or 0.3 seconds at a rate of 44100.
        if (moments < piece.Count) return static_cast<float>(piece.From + moments) / static_cast<float>(reader.Rate());
        moments -= static_cast<ALint>(piece.Count);
    }
    return 0;
}

void SoundStream::SetPosition(float seconds) {
    std::lock_guard lock(mutex);
    ALint state = 0;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    // OpenAL changes the buffers of a source only when it neither plays nor pauses, so it is
    // rewound first. The state was read before, and only a playing source is started again.
    alSourceRewind(source);
    alSourcei(source, AL_BUFFER, 0);
    for (const Queued& piece : queue) free.push_back(piece.Buffer);
    queue.clear();
    Begin(seconds);
    if (state == AL_PLAYING) alSourcePlay(source);
}

void SoundStream::Begin(float seconds) {
    reader.Seek(std::lround(seconds * static_cast<float>(reader.Rate())));
    Refill();
}

void SoundStream::Fill() {
    std::lock_guard lock(mutex);
    ALint state = 0, played = 0;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    if (state != AL_PLAYING) return;
    alGetSourcei(source, AL_BUFFERS_PROCESSED, &played);
    for (; played > 0; --played) {
        alSourceUnqueueBuffers(source, 1, &queue.front().Buffer);
        free.push_back(queue.front().Buffer);
        queue.pop_front();
    }
    Refill();
}

void SoundStream::Refill() {
    while (!free.empty()) {
        long from = reader.At();
        Samples samples = reader.Read(PIECE);
        // At the end of a looping file the same buffer takes the first piece, with 0 as its start
        // so that Position begins anew. An empty file ends here instead of going round.
        if (samples.Values.empty() && loop && from > 0) {
            reader.Seek(from = 0);
            samples = reader.Read(PIECE);
        }
        if (samples.Values.empty()) return;
        alBufferData(free.back(), Stereo() ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.Values.data(),
                     static_cast<ALsizei>(samples.Values.size() * sizeof(std::int16_t)), samples.Rate);
        alSourceQueueBuffers(source, 1, &free.back());
        queue.push_back({free.back(), from, static_cast<long>(samples.Count())});
        free.pop_back();
    }
}

}  // namespace Platform
