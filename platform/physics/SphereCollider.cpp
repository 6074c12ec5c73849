/*
 * Makes a sphere whose radius fills all three measures, so MakeShape can read any of them: Radius
 * 0.5 at scale (1, -3, 2) gives 1.5.
 */
#include "platform/physics/SphereCollider.h"

#include <glm/gtx/component_wise.hpp>

#include "platform/physics/Bullet.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(SphereCollider)

Vector3 SphereCollider::Measures(Vector3 scale) const {
    return Vector3(Radius * glm::compMax(glm::abs(scale)));
}

std::unique_ptr<btCollisionShape> SphereCollider::MakeShape(Vector3 measures) const {
    return std::make_unique<btSphereShape>(measures.x);
}

}  // namespace Platform
