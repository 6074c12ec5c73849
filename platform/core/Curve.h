#pragma once

#include <vector>

namespace Platform {

// A value over time, drawn smoothly through its keys. Outside the keys the end values hold; of several keys at one time the last counts.
class Curve {
public:
    struct Key {
        float Time = 0, Value = 0;
    };

    Curve() = default;
    explicit Curve(std::vector<Key> keys);

    float At(float time) const;
    const std::vector<Key>& Keys() const { return keys; }
    float Length() const { return keys.empty() ? 0 : keys.back().Time; }

private:
    std::vector<Key> keys;  // by time
};

}  // namespace Platform
