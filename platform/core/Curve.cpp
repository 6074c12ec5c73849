#include "platform/core/Curve.h"

#include <algorithm>

namespace Platform {

Curve::Curve(std::vector<Key> given) : keys(std::move(given)) {
    std::stable_sort(keys.begin(), keys.end(), [](const Key& a, const Key& b) { return a.Time < b.Time; });
    std::vector<Key> single;
    for (const Key& key : keys) {
        if (!single.empty() && single.back().Time == key.Time) single.pop_back();
        single.push_back(key);
    }
    keys = std::move(single);
}

float Curve::At(float time) const {
    if (keys.empty()) return 0;
    if (time <= keys.front().Time) return keys.front().Value;
    if (time >= keys.back().Time) return keys.back().Value;
    const auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float t, const Key& key) { return t < key.Time; });
    const std::size_t i = next - keys.begin() - 1;

    // The slope at a key is that between its neighbours; flat at both ends.
    const auto slope = [this](std::size_t k) {
        if (k == 0 || k + 1 == keys.size()) return 0.0f;
        return (keys[k + 1].Value - keys[k - 1].Value) / (keys[k + 1].Time - keys[k - 1].Time);
    };
    const float span = keys[i + 1].Time - keys[i].Time;
    const float t = (time - keys[i].Time) / span, t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * keys[i].Value + (t3 - 2 * t2 + t) * span * slope(i) + (-2 * t3 + 3 * t2) * keys[i + 1].Value +
           (t3 - t2) * span * slope(i + 1);
}

}  // namespace Platform
