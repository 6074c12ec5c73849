#pragma once

#include "platform/core/Maths.h"

namespace Platform {

class Collider;

// Two solids met: what one of them is told.
class Collision {
public:
    Collider& Other;
    Vector3 Point;   // where they touch first
    Vector3 Normal;  // points out of the other one
};

}  // namespace Platform
