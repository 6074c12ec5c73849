#pragma once

#include "platform/physics/Collider.h"

namespace Platform {

// A cylinder with round ends along its object's y axis.
class CapsuleCollider : public Collider {
public:
    float Radius = 0.5f;
    float Height = 2;  // with both ends
    COMPONENT(CapsuleCollider, Collider, Radius, Height)

protected:
    Vector3 Measures(Vector3 scale) const override;
    std::unique_ptr<btCollisionShape> MakeShape(Vector3 measures) const override;
};

}  // namespace Platform
