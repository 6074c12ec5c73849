#pragma once

#include <vector>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {

// A smooth way through points, told as its object sees them. It isn't shown; a LineRenderer draws.
class Spline : public Component {
public:
    std::vector<Vector3> points;

    Vector3 At(float part) const;  // in the world, from 0 at the first point to 1 at the last

    COMPONENT(Spline, Component, points)
};

}  // namespace Platform
