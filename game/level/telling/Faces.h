#pragma once

#include <vector>

#include "platform/core/Maths.h"

namespace Platform {
class Camera;
}

namespace Game {

// Where this camera sees the faces of a level's people, of the player, and of all that is tagged "Face".
std::vector<Platform::Rect> FacesOnScreen(const Platform::Camera& lens);

}  // namespace Game
