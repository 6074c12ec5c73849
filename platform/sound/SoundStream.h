#pragma once

#include <deque>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "platform/core/Ref.h"
#include "platform/sound/SoundFile.h"

namespace Platform {

class Sound;

// A long clip on its way to a source of the mixer: read from its file piece by piece while it plays, so that music never lies in memory
// whole. The mixer asks for more before each of its own pieces, so no slow frame is ever heard.
class SoundStream {
public:
    // Mixing this much at once (moments) never empties the queue.
    static constexpr int PIECE = 2048;

    SoundStream(unsigned source, std::shared_ptr<const std::string> file, float from);
    ~SoundStream();
    SoundStream(const SoundStream&) = delete;
    SoundStream& operator=(const SoundStream&) = delete;

    bool Stereo() const { return reader.Channels() == 2; }
    void SetLoop(bool value);
    float Position() const;  // seconds
    void SetPosition(float seconds);
    void Fill();  // on any thread

private:
    struct Queued {
        unsigned Buffer;
        long From, Count;  // its moments in the file
    };

    void Refill();
    void Begin(float seconds);

    const unsigned source;
    const std::shared_ptr<const std::string> file;
    mutable std::mutex mutex;  // for what follows
    SoundFile::Reader reader;
    std::deque<Queued> queue;
    std::vector<unsigned> free;
    bool loop = false;
};

}  // namespace Platform
