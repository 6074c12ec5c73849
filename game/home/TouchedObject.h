#pragma once

#include <cstdint>

#include "platform/render/Camera.h"
#include "platform/scene/Object.h"

namespace Game {

// The nearest object with a collider on one of these layers that a finger at this place of the screen points at. None where a button or a
// picture of a canvas lies over it, or has until just now; see Pointer::Means.
Platform::Object* TouchedObject(const Platform::Camera& camera, Platform::Vector2 place, std::uint32_t layers);

}  // namespace Game
