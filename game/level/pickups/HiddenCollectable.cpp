/*
 * On each step with the pointer held, compares the object hit by the first user request with its
 * own and switches itself off on a match. A hit on a child's collider doesn't count.
 */
#include "game/level/pickups/HiddenCollectable.h"

#include "game/level/player/UserInput.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/input/Input.h"
#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(HiddenCollectable)

void HiddenCollectable::OnStep() {
    if (!Input::Get().PointerHeld()) return;
    const RayHit& hit = VUVManager::Instance()->UserInput->GetUserRequest(0).Hit;
    if (hit && &hit.Collider->Owner() == &Owner()) Owner().SetActive(false);
}

}  // namespace Game
