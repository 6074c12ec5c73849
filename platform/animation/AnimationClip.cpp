#include "platform/animation/AnimationClip.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "platform/animation/Puppet.h"

namespace Platform {
namespace {

// Sums of steps miss a round number by a little; an event there still belongs to the step that ends on it.
constexpr float SLACK = 1e-5f;

template <class T>
T ValueAt(std::span<const AnimationClip::Key<T>> keys, float time) {
    const auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float t, const auto& key) { return t < key.Time; });
    if (next == keys.begin()) return keys.front().Value;
    const auto last = next - 1;
    if (next == keys.end()) return last->Value;
    return last->Value + (next->Value - last->Value) * ((time - last->Time) / (next->Time - last->Time));
}

}  // namespace

// The end of a loop counts as its end, not as the start of the next.
double AnimationClip::PartOf(double place) {
    if (place <= 0) return 0;
    const double part = place - std::floor(place);
    return part == 0 ? 1 : part;
}

Travel AnimationClip::TravelBetween(double from, double to) const {
    const auto way = [&](std::span<const Key<float>> keys) {
        if (keys.empty()) return 0.0f;
        const float start = ValueAt(keys, 0), loop = ValueAt(keys, Length) - start;
        const auto since = [&](double place) {
            const double part = PartOf(place);
            return static_cast<double>(ValueAt(keys, static_cast<float>(part * Length))) - start +
                   std::round(std::max(place, 0.0) - part) * loop;
        };
        return static_cast<float>(since(to) - since(from));
    };
    return {way(Forward), way(Up), way(Turn)};
}

void AnimationClip::EventsBetween(double from, double to, std::vector<const ClipEvent*>& passed) const {
    if (Events.empty()) return;
    from += SLACK;
    to += SLACK;
    for (double loop = std::floor(from); loop <= to; ++loop)
        for (const ClipEvent& event : Events) {
            const double place = loop + std::max(event.Time / Length, 2 * SLACK);
            if (place > from && place <= to) passed.push_back(&event);
        }
}

void AnimationClip::AddChannel(int slot, bool rotation, const std::vector<Key<Vector4>>& keys) {
    channels.push_back({slot, static_cast<std::uint32_t>(keys.size())});
    poses.reserve(poses.size() + keys.size());  // no more room than they need
    for (const Key<Vector4>& key : keys) {
        // A rotation and its negative are the same; neighbours must not be opposites, or the way between them leads through nothing.
        const bool opposite = rotation && &key != &keys.front() && glm::dot(key.Value, poses.back().Value) < 0;
        poses.push_back({key.Time, opposite ? -key.Value : key.Value});
    }
}

void AnimationClip::AddChannel(int slot, bool rotation, const std::function<Vector4(float)>& at) {
    constexpr float RATE = 60;  // keys a second
    const int steps = static_cast<int>(std::ceil(Length * RATE));
    std::vector<Key<Vector4>> keys;
    for (int step = 0; step <= steps; ++step) {
        const float time = Length * static_cast<float>(step) / static_cast<float>(steps);
        keys.push_back({time, at(time)});
    }
    AddChannel(slot, rotation, keys);
}

void AnimationClip::AddTo(Puppet& puppet, double place, float weight) const {
    const auto time = static_cast<float>(PartOf(place) * Length);
    const Key<Vector4>* keys = poses.data();
    for (const Channel& channel : channels) {
        puppet.Add(channel.Slot, ValueAt(std::span(keys, channel.Count), time), weight);
        keys += channel.Count;
    }
}

}  // namespace Platform
