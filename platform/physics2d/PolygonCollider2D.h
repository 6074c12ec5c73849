#pragma once

#include <vector>

#include "platform/physics2d/Collider2D.h"

namespace Platform {

// The hull of 3 to 8 points. A bent outline takes several of them on one object.
class PolygonCollider2D : public Collider2D {
public:
    std::vector<Vector2> Points;

    void OnFieldsSet() override;
    COMPONENT(PolygonCollider2D, Collider2D, Points)

protected:
    Vector2 Measures(Vector2 scale) const override;
    std::unique_ptr<b2Shape> MakeShape(Vector2 scale, Vector2 centre, float angle) const override;
};

}  // namespace Platform
