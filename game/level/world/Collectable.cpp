/*
 * Listens to the Pickup on its own object, which must have one, and reports the id unless it is
 * empty.
 */
#include "level/world/Collectable.h"

#include "level/world/Pickup.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(Collectable)

void Collectable::OnStart() {
    Owner().Get<Pickup>()->OnPickUpEvent += Platform::Bind<&Collectable::Collect>(this);
}

void Collectable::Collect() {
    if (!id.empty()) Collected(id);
}

}  // namespace Game
