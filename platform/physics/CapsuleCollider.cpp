/*
 * Makes an upright capsule that stays round under uneven scale, by taking the larger of x and z
 * for its radius.
 */
#include "platform/physics/CapsuleCollider.h"

#include "platform/physics/Bullet.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(CapsuleCollider)

Vector3 CapsuleCollider::Measures(Vector3 scale) const {
    scale = glm::abs(scale);
    const float radius = Radius * std::max(scale.x, scale.z);
    // At least as high as both ends together, so that the straight part given to Bullet is never
    // negative.
    return {radius, std::max(Height * scale.y, 2 * radius), radius};
}

std::unique_ptr<btCollisionShape> CapsuleCollider::MakeShape(Vector3 measures) const {
    return std::make_unique<btCapsuleShape>(measures.x, measures.y - 2 * measures.x);
}

}  // namespace Platform
