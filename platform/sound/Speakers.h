#pragma once

#include <functional>

#include "platform/sound/AudioDevices.h"

namespace Platform {

// The sound card. It asks for sound whenever it needs some, on a thread of its own.
class Speakers {
public:
    using Fill = std::function<void(float* values, int moments)>;  // left and right by turns

    Speakers(int rate, Fill fill);
    ~Speakers();
    Speakers(const Speakers&) = delete;
    Speakers& operator=(const Speakers&) = delete;

    bool Work() const { return device != 0; }  // false: this machine has none

private:
    AudioDevices devices;
    Fill fill;
    unsigned device = 0;
};

}  // namespace Platform
