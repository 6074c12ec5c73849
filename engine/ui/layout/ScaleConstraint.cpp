#include "engine/ui/layout/ScaleConstraint.h"

#include "platform/render/Graphics.h"

namespace Engine {

float ReferenceLength(ScaleConstraint constraint, Platform::Vector2 parent) {
    const Platform::Vector2 size = constraint >= ScaleConstraint::ScreenWidth ? Platform::Graphics::Get().ScreenSize() : parent;
    switch (constraint) {
        case ScaleConstraint::ParentWidth:
        case ScaleConstraint::ScreenWidth: return size.x;
        case ScaleConstraint::ParentHeight:
        case ScaleConstraint::ScreenHeight: return size.y;
        default: return std::min(size.x, size.y);
    }
}

}  // namespace Engine
