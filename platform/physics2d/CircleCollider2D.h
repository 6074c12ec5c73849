#pragma once

#include "platform/physics2d/Collider2D.h"

namespace Platform {

// Stays round: the larger side of its object's scale counts.
class CircleCollider2D : public Collider2D {
public:
    float Radius = 0.5f;
    COMPONENT(CircleCollider2D, Collider2D, Radius)

protected:
    Vector2 Measures(Vector2 scale) const override;
    std::unique_ptr<b2Shape> MakeShape(Vector2 scale, Vector2 centre, float angle) const override;
};

}  // namespace Platform
