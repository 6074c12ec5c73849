/*
 * Completes the objective when the Pickup on the same object is picked up.
 */
#include "level/world/PickupObjective.h"

#include "level/world/Pickup.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(PickupObjective)

void PickupObjective::Init() {
    Owner().Get<Pickup>()->OnPickUpEvent += Platform::Bind<&PickupObjective::Complete>(this);
}

}  // namespace Game
