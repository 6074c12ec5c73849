#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "platform/core/Single.h"

namespace Platform {

class AudioDevices;
class SoundClip;

// Records from the machine's microphones, one at a time. It listens only between Record and the end of the recording.
class Microphone : public Single<Microphone> {
public:
    explicit Microphone(bool devices = false);  // false: none but the pretended one
    ~Microphone();

    std::vector<std::string> Names();

    // A clip of this length, silent at first, that fills from now on. A recording under way is ended before. None when the device
    // can't be opened.
    std::shared_ptr<SoundClip> Record(const std::string& name, int wholeSeconds, int rate);
    int Position() const { return position; }  // samples filled; stays where it was after the end
    bool Recording() const { return recording; }
    void End();

    // Stands in for all microphones, and is heard as they are: the value, -1 to 1, at a second of the recording.
    std::function<float(double second)> Pretended;

private:
    void Frame();
    std::vector<std::int16_t> Arrived();

    bool allowed;
    std::unique_ptr<AudioDevices> devices;  // from the first use on
    std::shared_ptr<SoundClip> clip;
    unsigned device = 0;
    bool recording = false;
    int position = 0, length = 0, rate = 0;
    double started = 0;
};

}  // namespace Platform
