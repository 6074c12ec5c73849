/*
 * Kills the player whose collider is passed to Kill; other colliders, and players already dead,
 * are left alone.
 */
#include "level/world/KillPlayerZone.h"

#include "level/player/PlayerController.h"
#include "physics/Collider.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(KillPlayerZone)

void KillPlayerZone::Kill(Platform::Collider& other) {
    if (auto* player = other.Owner().Get<PlayerController>(); player && !player->IsDead()) player->Dead();
}

}  // namespace Game
