#pragma once

#include <cstdint>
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

    // False while this machine has none. When the card is pulled out, the next one is taken: ask in every frame.
    bool Work();

private:
    void Open();

    AudioDevices devices;
    int rate;
    Fill fill;
    unsigned device = 0;
    std::uint64_t lastTry = 0;  // milliseconds
};

}  // namespace Platform
