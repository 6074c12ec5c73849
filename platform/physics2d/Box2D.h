#pragma once

// The 2D physics library, for the sources of this folder only.
#include <box2d/box2d.h>

#include "platform/core/Maths.h"
#include "platform/scene/Transform.h"

namespace Platform {

inline b2Vec2 ToBox2D(Vector2 v) {
    return {v.x, v.y};
}
inline Vector2 FromBox2D(const b2Vec2& v) {
    return {v.x, v.y};
}

// A transform as it looks from the front: counter-clockwise, in radians.
inline float AngleOf(const Transform& transform) {
    const Vector3 right = transform.Right();
    return std::atan2(right.y, right.x);
}

}  // namespace Platform
