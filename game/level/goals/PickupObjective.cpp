/*
 * Completes the objective on each OnPickUpEvent of the pickup, which must be on the same object.
 */
#include "game/level/goals/PickupObjective.h"

#include "game/level/pickups/Pickup.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(PickupObjective)

void PickupObjective::Init() {
    Owner().Get<Pickup>()->OnPickUpEvent += Platform::Bind<&PickupObjective::Complete>(this);
}

}  // namespace Game
