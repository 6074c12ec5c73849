#pragma once

#include <optional>

#include "platform/core/Maths.h"

namespace Platform {

class Object;

// The topmost element at a point of the screen that stops a finger, or none. Overlays come first, then camera canvases, then those in
// the world. Opacity does not matter; what masks cut off can't be touched.
Object* TopElementAt(Vector2 screenPoint);

// Where a point of the screen lies on an element, in the element's own space; none when it is seen from the side.
std::optional<Vector2> PlaceOn(const Object& element, Vector2 screenPoint);

}  // namespace Platform
