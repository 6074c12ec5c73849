/*
 * Turns a part from 0 to 1 into a world position on a Catmull-Rom curve through the points. With 5
 * points, a part of 0.6 gives a way of 2.4: the place lies between points 2 and 3, at 0.4.
 */
#include "platform/scene/Spline.h"

#include <algorithm>
#include <glm/gtx/spline.hpp>

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Spline)

Vector3 Spline::At(float part) const {
    const Transform& transform = Owner().Transform;
    if (points.empty()) return transform.Position();
    const int last = static_cast<int>(points.size()) - 1;
    // The end points stand in for neighbours beyond the ends: point -1 is point 0. So a part of 1
    // works too, and so does a single point.
    const auto point = [&](int i) { return points[std::clamp(i, 0, last)]; };
    const float way = std::clamp(part, 0.0f, 1.0f) * static_cast<float>(last);
    const int i = static_cast<int>(way);
    return transform.ToWorld(glm::catmullRom(point(i - 1), point(i), point(i + 1), point(i + 2), way - static_cast<float>(i)));
}

}  // namespace Platform
