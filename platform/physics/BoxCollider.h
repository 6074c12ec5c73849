/*
 * A box collider with edges of Size times its object's scale, turned with the object and centred
 * on Centre.
 */
#pragma once

#include "platform/physics/Collider.h"

namespace Platform {

class BoxCollider : public Collider {
public:
    Vector3 Size = {1, 1, 1};
    COMPONENT(BoxCollider, Collider, Size)

protected:
    Vector3 Measures(Vector3 scale) const override;
    std::unique_ptr<btCollisionShape> MakeShape(Vector3 measures) const override;
};

}  // namespace Platform
