#pragma once

#include "platform/physics/Physics.h"

namespace Platform {
class Camera;
}

namespace Game {

// A look into the level from a point of the screen, and what it met.
struct RaycastInfo {
    static constexpr int INTERACTABLE_OBJECTS_LAYER_INDEX = 10;

    Platform::RayHit Hit;  // false: nothing
    Platform::Vector3 Origin = {0, 0, 0}, Direction = {0, 0, 1};
    int LayerMask = 0;  // the index of the one layer that counted

    void Raycast(const Platform::Camera& camera, Platform::Vector2 screenPosition, int layerMask);
};

}  // namespace Game
