#pragma once

#include "platform/core/Maths.h"

namespace Platform {

class Collider2D;

// Two solids met: what one of them is told.
class Collision2D {
public:
    Collider2D& Other;
    Vector2 Point;   // where they touch first
    Vector2 Normal;  // points out of the other one
};

}  // namespace Platform
