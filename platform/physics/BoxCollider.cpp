/*
 * Makes a box from full edge lengths: a Size of (1, 2, 3) at scale (2, -1, 1) measures (2, 2, 3),
 * which MakeShape halves because Bullet takes half extents.
 */
#include "platform/physics/BoxCollider.h"

#include "platform/physics/Bullet.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(BoxCollider)

Vector3 BoxCollider::Measures(Vector3 scale) const {
    return glm::abs(Size * scale);
}

std::unique_ptr<btCollisionShape> BoxCollider::MakeShape(Vector3 measures) const {
    auto box = std::make_unique<btBoxShape>(ToBullet(measures * 0.5f));
    box->setMargin(0);  // the margin would round its edges
    return box;
}

}  // namespace Platform
