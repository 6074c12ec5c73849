#pragma once

#include "platform/physics/Collider.h"

namespace Platform {

// Stays round: the largest side of its object's scale counts.
class SphereCollider : public Collider {
public:
    float Radius = 0.5f;
    COMPONENT(SphereCollider, Collider, Radius)

protected:
    Vector3 Measures(Vector3 scale) const override;
    std::unique_ptr<btCollisionShape> MakeShape(Vector3 measures) const override;
};

}  // namespace Platform
