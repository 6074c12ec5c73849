/*
 * Derives every draw from Value, which hands out the queued numbers first and only then asks the
 * engine.
 */
#include "platform/core/Random.h"

#include <algorithm>

namespace Platform {

float Random::Value() {
    if (!Next.empty()) {
        const float value = Next.front();
        Next.pop_front();
        return value;
    }
    constexpr std::uint32_t LARGEST = (1u << 24) - 1;  // as many bits as a float holds
    return static_cast<float>(engine() >> 8) / static_cast<float>(LARGEST);
}

float Random::Range(float from, float to) {
    return from + (to - from) * Value();
}

int Random::Index(int count) {
    // Value can be exactly 1: for a count of 6 that gives 6, which the clamp brings back to 5.
    return std::clamp(static_cast<int>(Value() * static_cast<float>(count)), 0, std::max(count - 1, 0));
}

int Random::Between(int from, int end) {
    return from + Index(end - from);
}

}  // namespace Platform
