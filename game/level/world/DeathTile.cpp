/*
 * Kills the player in the frame they come onto this object's grid cell; isPlayerDying keeps the
 * last frame's answer, so that staying there does not kill again.
 */
#include "level/world/DeathTile.h"

#include "level/player/PlayerController.h"
#include "level/runtime/VUVManager.h"
#include "level/world/Tile.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DeathTile)

void DeathTile::OnStart() {
    tile = Owner().Get<Tile>();
    player = VUVManager::Instance()->Player;
}

void DeathTile::OnFrame() {
    const bool isHere = player->CurrentGrid == tile->Grid;
    if (isHere && !isPlayerDying) player->Dead();
    isPlayerDying = isHere;
}

}  // namespace Game
