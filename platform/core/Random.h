#pragma once

#include <cstdint>
#include <deque>
#include <random>
#include <utility>
#include <vector>

#include "platform/core/Single.h"

namespace Platform {

// The one source of chance. The same seed gives the same draws on every system; each call draws once.
class Random : public Single<Random> {
public:
    Random() : engine(std::random_device()()) {}
    void Seed(std::uint32_t seed) { engine.seed(seed); }

    float Value();                      // in [0, 1], both ends possible
    float Range(float from, float to);  // both ends possible
    int Index(int count);               // in [0, count); 0 when there is nothing to choose from
    int Between(int from, int end);     // in [from, end)
    template <class T>
    void Shuffle(std::vector<T>& list) {
        for (int left = static_cast<int>(list.size()); left > 1; --left) std::swap(list[Index(left)], list[left - 1]);
    }

    // Values that come before any chance: tests decide with them.
    std::deque<float> Next;

private:
    std::mt19937 engine;  // its numbers are fixed by the standard, those of the standard's distributions are not
};

}  // namespace Platform
