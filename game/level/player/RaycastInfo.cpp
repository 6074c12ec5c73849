#include "game/level/player/RaycastInfo.h"

#include "platform/render/Camera.h"

namespace Game {

void RaycastInfo::Raycast(const Platform::Camera& camera, Platform::Vector2 screenPosition, int layerMask) {
    constexpr float REACH = 1000;  // units
    const Platform::Ray ray = camera.RayThrough(screenPosition);
    Origin = ray.Origin;
    Direction = ray.Direction;
    LayerMask = layerMask;
    Hit = Platform::Physics::Get().Raycast(Origin, Direction, REACH, 1u << (layerMask & 31));
}

}  // namespace Game
