/*
 * Copies samples into an OpenAL buffer that lives as long as the object, and deletes it only while
 * the mixer is still there.
 */
#include "platform/sound/SoundBuffer.h"

#include <AL/al.h>

#include "platform/sound/Sound.h"

namespace Platform {

SoundBuffer::SoundBuffer(const Samples& samples) : mixer(&Sound::Get()), stereo(samples.Channels == 2) {
    alGenBuffers(1, &id);
    alBufferData(id, stereo ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.Values.data(),
                 static_cast<ALsizei>(samples.Values.size() * sizeof(std::int16_t)), samples.Rate);
}

SoundBuffer::~SoundBuffer() {
    if (mixer) alDeleteBuffers(1, &id);
}

}  // namespace Platform
