#include "platform/animation/AnimationClip.h"

#include <algorithm>
#include <cmath>

#include "platform/animation/Puppet.h"

namespace Platform {
namespace {

// Sums of steps miss a round number by a little; an event there still belongs to the step that ends on it.
constexpr float SLACK = 1e-5f;

float ValueAt(const std::vector<AnimationClip::Key>& keys, float time) {
    if (keys.empty()) return 0;
    const auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float t, const auto& key) { return t < key.Time; });
    if (next == keys.begin()) return keys.front().Value;
    if (next == keys.end()) return keys.back().Value;
    const auto last = next - 1;
    return last->Value + (next->Value - last->Value) * (time - last->Time) / (next->Time - last->Time);
}

}  // namespace

// The end of a loop counts as its end, not as the start of the next.
double AnimationClip::PartOf(double place) {
    if (place <= 0) return 0;
    const double part = place - std::floor(place);
    return part == 0 ? 1 : part;
}

Travel AnimationClip::TravelBetween(double from, double to) const {
    const auto way = [&](const std::vector<Key>& keys) {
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

void AnimationClip::AddChannel(int slot, bool rotation, const std::function<Vector4(float)>& at) {
    slots.push_back(slot);
    const std::size_t frames = Frames();
    for (std::size_t frame = 0; frame < frames; ++frame) {
        Vector4 value = at(Length * static_cast<float>(frame) / static_cast<float>(frames - 1));
        // A rotation and its negative are the same; neighbours must not be opposites, or the way between them leads through nothing.
        if (rotation && frame > 0 && glm::dot(value, values.back()) < 0) value = -value;
        values.push_back(value);
    }
}

bool AnimationClip::Moves(int slot) const {
    return std::find(slots.begin(), slots.end(), slot) != slots.end();
}

void AnimationClip::AddTo(Puppet& puppet, double place, float weight) const {
    const std::size_t frames = Frames();
    const float at = static_cast<float>(PartOf(place) * static_cast<double>(frames - 1));
    const std::size_t frame = std::min(static_cast<std::size_t>(at), frames - 2);
    const float between = at - static_cast<float>(frame);
    const Vector4* value = values.data() + frame;
    for (const int slot : slots) {
        puppet.Add(slot, value[0] + (value[1] - value[0]) * between, weight);
        value += frames;
    }
}

}  // namespace Platform
