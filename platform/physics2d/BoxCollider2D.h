/*
 * A rectangle for the 2D simulation, whose sides are Size times the scale that Measures and
 * MakeShape are given.
 */
#pragma once

#include "platform/physics2d/Collider2D.h"

namespace Platform {

class BoxCollider2D : public Collider2D {
public:
    Vector2 Size = {1, 1};
    COMPONENT(BoxCollider2D, Collider2D, Size)

protected:
    Vector2 Measures(Vector2 scale) const override;
    std::unique_ptr<b2Shape> MakeShape(Vector2 scale, Vector2 centre, float angle) const override;
};

}  // namespace Platform
