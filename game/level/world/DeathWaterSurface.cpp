/*
 * Drowns a player who enters this trigger, handing over the height of the surface.
 */
#include "level/world/DeathWaterSurface.h"

#include "level/player/PlayerController.h"
#include "physics/Collider.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DeathWaterSurface)

void DeathWaterSurface::OnTriggerEnter(Platform::Collider& other) {
    if (auto* player = other.Owner().Get<PlayerController>()) player->Drowning(Owner().Transform.Position().y);
}

// For a player who is already inside: as long as they can perform actions, the drowning is started
// again.
void DeathWaterSurface::OnTriggerStay(Platform::Collider& other) {
    if (auto* player = other.Owner().Get<PlayerController>(); player && player->CanPerformAction()) OnTriggerEnter(other);
}

}  // namespace Game
