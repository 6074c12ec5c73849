#include "game/home/TouchedObject.h"

#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"

namespace Game {

Platform::Object* TouchedObject(const Platform::Camera& camera, Platform::Vector2 place, std::uint32_t layers) {
    const Platform::Ray ray = camera.RayThrough(place);
    const Platform::RayHit hit = Platform::Physics::Get().Raycast(ray.Origin, ray.Direction, camera.far, layers);
    return hit ? &hit.Collider->Owner() : nullptr;
}

}  // namespace Game
