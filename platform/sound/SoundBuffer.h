#pragma once

#include "platform/core/Ref.h"
#include "platform/sound/SoundFile.h"

namespace Platform {

class Sound;

// Samples that lie ready in the mixer. Clips and the voices that play them share one.
class SoundBuffer {
public:
    explicit SoundBuffer(const Samples& samples);
    ~SoundBuffer();
    SoundBuffer(const SoundBuffer&) = delete;
    SoundBuffer& operator=(const SoundBuffer&) = delete;

    unsigned Id() const { return id; }
    bool Stereo() const { return stereo; }

private:
    Ref<Sound> mixer;  // a clip may outlive it
    unsigned id = 0;
    bool stereo;
};

}  // namespace Platform
