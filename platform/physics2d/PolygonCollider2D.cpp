/*
 * Gives Collider2D a polygon made of the listed points. With a wrong number of points Measures
 * answers 0, so the base class makes no fixture and does not get as far as MakeShape, whose array
 * depends on that limit.
 */
#include "platform/physics2d/PolygonCollider2D.h"

#include "platform/core/Log.h"
#include "platform/physics2d/Box2D.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(PolygonCollider2D)

void PolygonCollider2D::OnFieldsSet() {
    if (Points.size() < 3 || Points.size() > b2_maxPolygonVertices)
        Log::Error(Owner().Path() + ": a PolygonCollider2D needs 3 to 8 points.");
}

Vector2 PolygonCollider2D::Measures(Vector2 scale) const {
    if (Points.size() < 3 || Points.size() > b2_maxPolygonVertices) return {0, 0};
    Vector2 min = Points[0], max = Points[0];
    for (const Vector2& point : Points) {
        min = glm::min(min, point);
        max = glm::max(max, point);
    }
    // Points from (-1, 0) to (2, 1) at scale (2, 3) measure 6 by 3.
    return (max - min) * scale;
}

std::unique_ptr<b2Shape> PolygonCollider2D::MakeShape(Vector2 scale, Vector2 centre, float angle) const {
    const b2Transform place(ToBox2D(centre), b2Rot(angle));
    b2Vec2 corners[b2_maxPolygonVertices];
    // Scaled before it is turned, so that the scale acts along the object's own axes.
    std::transform(Points.begin(), Points.end(), corners, [&](Vector2 point) { return b2Mul(place, ToBox2D(point * scale)); });
    auto polygon = std::make_unique<b2PolygonShape>();
    polygon->Set(corners, static_cast<int>(Points.size()));
    return polygon;
}

}  // namespace Platform
