/*
 * Makes a Box2D circle around the given centre, ignoring the angle because turning does not change
 * it.
 */
#include "platform/physics2d/CircleCollider2D.h"

#include "platform/physics2d/Box2D.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(CircleCollider2D)

Vector2 CircleCollider2D::Measures(Vector2 scale) const {
    return Vector2(Radius * std::max(std::abs(scale.x), std::abs(scale.y)));
}

std::unique_ptr<b2Shape> CircleCollider2D::MakeShape(Vector2 scale, Vector2 centre, float) const {
    auto circle = std::make_unique<b2CircleShape>();
    circle->m_p = ToBox2D(centre);
    // Both measures are the same radius: Radius 0.5 at scale (1, -4) gives 2.
    circle->m_radius = Measures(scale).x;
    return circle;
}

}  // namespace Platform
