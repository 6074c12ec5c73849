#include "engine/framework/utils/Blender.h"

namespace Engine {

void LinearBlend::Update(float dt) {
    if (duration <= 0) {
        current = target;
        return;
    }
    timer = std::min(timer + dt, duration);
    current = start + (target - start) * timer / duration;
}

void SpringDamper::Update(float dt) {
    if (done) return;
    velocity += (-force * (current - target) - damp * velocity) * dt;
    current += velocity * dt;
    done = std::abs(velocity) < VELOCITY_THRESHOLD && std::abs(current - target) < POSITION_THRESHOLD;
}

float BicubicLerper::Calculate(float lerpVal) const {
    if (lerpVal > 1) lerpVal -= std::floor(lerpVal);
    const std::size_t last = positions.size() - 1;
    const float step = 1 / static_cast<float>(last);
    const std::size_t i = lerpVal < 1 ? static_cast<std::size_t>(lerpVal * static_cast<float>(last)) : last - 1;
    const float t = (lerpVal - step * static_cast<float>(i)) / step, t2 = t * t, t3 = t2 * t;
    return ((2 * t3 - 3 * t2 + 1) * positions.at(i) + (t3 - 2 * t2 + t) * tangents.at(i) + (3 * t2 - 2 * t3) * positions.at(i + 1) +
            (t3 - t2) * tangents.at(i + 1))
        .y;
}

}  // namespace Engine
