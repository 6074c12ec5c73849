/*
 * Drowns a player who touches the volume, passing on the height of the surface.
 */
#include "game/level/dangers/DeathWaterSurface.h"

#include "game/level/player/PlayerController.h"
#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DeathWaterSurface)

void DeathWaterSurface::OnTriggerEnter(Platform::Collider& other) {
    if (auto* player = other.Owner().Get<PlayerController>()) player->Drowning(Owner().Transform.Position().y);
}

void DeathWaterSurface::OnTriggerStay(Platform::Collider& other) {
    // After the entry, drowning is asked for again only while the player can act, so one under way
    // isn't restarted.
    if (auto* player = other.Owner().Get<PlayerController>(); player && player->CanPerformAction()) OnTriggerEnter(other);
}

}  // namespace Game
