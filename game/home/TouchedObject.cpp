#include "game/home/TouchedObject.h"

#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"
#include "platform/screen/HitTest.h"
#include "platform/screen/Pointer.h"

namespace Game {

Platform::Object* TouchedObject(const Platform::Camera& camera, Platform::Vector2 place, std::uint32_t layers) {
    if (Platform::TopElementAt(place)) return nullptr;
    const Platform::Ray ray = camera.RayThrough(place);
    const Platform::RayHit hit = Platform::Physics::Get().Raycast(ray.Origin, ray.Direction, camera.far, layers);
    return hit && Platform::Pointer::Get().Means(&hit.Collider->Owner(), place) ? &hit.Collider->Owner() : nullptr;
}

}  // namespace Game
