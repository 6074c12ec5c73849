/*
 * Kills a player who enters or stays in the volume.
 */
#include "game/level/dangers/KillPlayerZone.h"

#include "game/level/player/PlayerController.h"
#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(KillPlayerZone)

void KillPlayerZone::Kill(Platform::Collider& other) {
    // Stay repeats the call, so a player already dead is passed over.
    if (auto* player = other.Owner().Get<PlayerController>(); player && !player->IsDead()) player->Dead();
}

}  // namespace Game
