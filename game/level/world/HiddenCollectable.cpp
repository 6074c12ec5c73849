/*
 * Switches its object off when the held pointer points at it.
 */
#include "level/world/HiddenCollectable.h"

#include "input/Input.h"
#include "level/player/UserInput.h"
#include "level/runtime/VUVManager.h"
#include "physics/Collider.h"
#include "scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(HiddenCollectable)

void HiddenCollectable::OnStep() {
    if (!Input::Get().PointerHeld()) return;
    const RayHit hit = VUVManager::Instance()->UserInput->GetUserRequest(0);
    // Owners are compared by address: a hit on another object's collider, even a child's, does not
    // count.
    if (hit && &hit.Collider->Owner() == &Owner()) Owner().SetActive(false);
}

}  // namespace Game
