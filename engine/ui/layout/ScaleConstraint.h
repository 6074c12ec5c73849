#pragma once

#include <boost/describe/enum.hpp>

#include "platform/core/Maths.h"

namespace Engine {

// The length that a fraction is a part of.
enum class ScaleConstraint {
    ParentWidth = 0,
    ParentHeight = 1,
    ShortestParentEdge = 2,
    ScreenWidth = 3,
    ScreenHeight = 4,
    ShortestScreenEdge = 5
};
BOOST_DESCRIBE_ENUM(ScaleConstraint, ParentWidth, ParentHeight, ShortestParentEdge, ScreenWidth, ScreenHeight, ShortestScreenEdge)

namespace ScaleConstraintExtensions {

// The size that counts: the screen's for the kinds that are about it, else the parent's.
Platform::Vector2 GetRelativeRect(ScaleConstraint constraint, Platform::Vector2 parent);
// That part of its width, its height or its shorter edge.
float GetScaleFactor(ScaleConstraint constraint, Platform::Vector2 relativeRect, float scaleFraction);

}  // namespace ScaleConstraintExtensions

}  // namespace Engine
