/*
 * Turns a fraction into a length in two steps: GetRelativeRect picks the size to measure against,
 * and GetScaleFactor takes the fraction of the edge that the constraint means.
 */
#include "engine/ui/layout/ScaleConstraint.h"

#include "platform/render/Graphics.h"

namespace Engine::ScaleConstraintExtensions {

Platform::Vector2 GetRelativeRect(ScaleConstraint constraint, Platform::Vector2 parent) {
    // Relies on the order of the enum: the screen kinds must stay behind all the parent kinds.
    return constraint >= ScaleConstraint::ScreenWidth ? Platform::Graphics::Get().ScreenSize() : parent;
}

float GetScaleFactor(ScaleConstraint constraint, Platform::Vector2 relativeRect, float scaleFraction) {
    switch (constraint) {
        case ScaleConstraint::ParentWidth:
        case ScaleConstraint::ScreenWidth: return relativeRect.x * scaleFraction;
        case ScaleConstraint::ParentHeight:
        case ScaleConstraint::ScreenHeight: return relativeRect.y * scaleFraction;
        case ScaleConstraint::ShortestParentEdge:
        case ScaleConstraint::ShortestScreenEdge: return std::min(relativeRect.x, relativeRect.y) * scaleFraction;
    }
    // Reached only by a value outside the enum.
    return 1;
}

}  // namespace Engine::ScaleConstraintExtensions
