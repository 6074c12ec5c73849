/*
 * Sets an object's position from that of another plus an offset, clamped to a rectangle.
 */
#include "engine/ui/layout/ConstrainedUIElement.h"

namespace Engine {

using Platform::Vector3;

ConstrainedUIElement::ConstrainedUIElement(Platform::Object& owner, Platform::Object& parent, Platform::Vector2 targetPosition, float minX,
                                           float minY, float maxX, float maxY, bool constrainInX, bool constrainInY)
    : TargetPosition(targetPosition),
      Owner(&owner),
      parent(&parent),
      constraintArea{{minX, minY}, {maxX, maxY}},
      constrainInX(constrainInX),
      constrainInY(constrainInY) {
    // Places the object at once, so it is right before the first GameLateUpdate.
    Constrain();
}

void ConstrainedUIElement::Constrain() {
    if (!Owner || !parent || (!constrainInX && !constrainInY)) return;
    const Vector3 before = Owner->Transform.Position();
    // With the parent at x 9, an offset of 3 and a right limit of 10, the object lands at 10, not
    // 12. Its z becomes 0.
    const Platform::Vector2 wanted =
        glm::clamp(Platform::Vector2(parent->Transform.Position()) + TargetPosition, constraintArea.Min, constraintArea.Max);
    Owner->Transform.SetPosition({constrainInX ? wanted.x : before.x, constrainInY ? wanted.y : before.y, 0});
}

}  // namespace Engine
