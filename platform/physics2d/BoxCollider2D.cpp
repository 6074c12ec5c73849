/*
 * Makes a box polygon from Size and scale; SetAsBox wants half sides, so Size (1, 1) at scale (-2,
 * 3) gives 1 and 1.5, the sign being dropped.
 */
#include "platform/physics2d/BoxCollider2D.h"

#include "platform/physics2d/Box2D.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(BoxCollider2D)

Vector2 BoxCollider2D::Measures(Vector2 scale) const {
    return glm::abs(Size * scale);
}

std::unique_ptr<b2Shape> BoxCollider2D::MakeShape(Vector2 scale, Vector2 centre, float angle) const {
    const Vector2 size = Measures(scale);
    auto box = std::make_unique<b2PolygonShape>();
    box->SetAsBox(size.x / 2, size.y / 2, ToBox2D(centre), angle);
    return box;
}

}  // namespace Platform
