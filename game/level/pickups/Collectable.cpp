/*
 * Passes the pickup's event on as Collected with the id. It needs a Pickup on the same object.
 */
#include "game/level/pickups/Collectable.h"

#include "game/level/pickups/Pickup.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(Collectable)

void Collectable::OnStart() {
    Owner().Get<Pickup>()->OnPickUpEvent += Platform::Bind<&Collectable::Collect>(this);
}

void Collectable::Collect() {
    if (!id.empty()) Collected(id);
}

}  // namespace Game
