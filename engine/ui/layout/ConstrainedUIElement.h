#pragma once

#include "platform/scene/Object.h"

namespace Engine {

// Keeps an object at a place beside another one, such as a label beside somebody who walks, but within an area of the world. Whoever has
// one calls GameLateUpdate.
class ConstrainedUIElement {
public:
    ConstrainedUIElement(Platform::Object& owner, Platform::Object& parent, Platform::Vector2 targetPosition, float minX, float minY,
                         float maxX, float maxY, bool constrainInX = true, bool constrainInY = true);

    Platform::Vector2 TargetPosition;  // from the parent
    Platform::Ref<Platform::Object> Owner;

    void Constrain();
    void GameLateUpdate(float) { Constrain(); }

private:
    Platform::Ref<Platform::Object> parent;
    Platform::Rect constraintArea;
    bool constrainInX, constrainInY;  // along a side that isn't constrained it stays where it is
};

}  // namespace Engine
