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

// `parent` is the size of the rectangle in question; it does not count for the kinds that are about the screen.
float ReferenceLength(ScaleConstraint constraint, Platform::Vector2 parent);

}  // namespace Engine
