#pragma once

#include "platform/physics/Collider.h"

namespace Platform {

class Mesh;

// The surface of a mesh. What moves, notices or must never be entered (a ramp) takes the hull of its points instead.
class MeshCollider : public Collider {
public:
    std::shared_ptr<Platform::Mesh> Mesh;  // none: no collider
    bool Hull = false;                     // always so for triggers and bodies
    COMPONENT(MeshCollider, Collider, Mesh, Hull)

protected:
    Vector3 Measures(Vector3 scale) const override;
    std::unique_ptr<btCollisionShape> MakeShape(Vector3 measures) const override;
};

}  // namespace Platform
