#pragma once

#include <memory>
#include <string>

#include "platform/resources/Resources.h"
#include "platform/sound/SoundFile.h"

namespace Platform {

class SoundBuffer;

// A sound to play. Files (.ogg, .wav, .mp3) are decoded whole, in the background; a source that is started earlier waits for its clip.
// Those that were shipped are decoded when they are first played, and long ones, such as music, while they play.
class SoundClip : public Resource {
public:
    // From samples, which can be written over later.
    SoundClip(std::string path, Platform::Samples samples);
    ~SoundClip() override;

    float Length() const { return length; }  // seconds
    bool Loaded() const { return state == State::Loaded; }
    bool Failed() const { return state == State::Failed; }  // the file was no sound, or only its head was

    Platform::Samples Samples() const;
    // Only for clips made from samples. Counts from the next start.
    void Write(std::size_t at, const std::vector<std::int16_t>& values);
    std::string ToWav() const { return SoundFile::EncodeWav(Samples()); }

    // --- For the platform's own modules ---
    static ResourceKind Kind();
    void Prepare();                         // somebody wants to hear it
    std::shared_ptr<SoundBuffer> Buffer();  // none until it is loaded
    // What a long clip is read from while it plays; none for others, which have a buffer.
    const std::shared_ptr<const std::string>& Stream() const { return stream; }

private:
    enum class State { Resting, Decoding, Loaded, Failed };

    SoundClip(std::string path, std::string bytes);

    std::shared_ptr<const std::string> file;  // as it was shipped: small, so it is kept in place of the samples
    Platform::Samples samples;                // of clips without a file
    std::shared_ptr<SoundBuffer> buffer;
    std::shared_ptr<const std::string> stream;
    float length = 0;
    State state = State::Resting;
};

}  // namespace Platform
