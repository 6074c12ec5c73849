/*
 * Kills the player on coming into the tile's cell.
 */
#include "game/level/dangers/DeathTile.h"

#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DeathTile)

void DeathTile::OnStart() {
    tile = Owner().Get<Tile>();
    player = VUVManager::Instance()->Player;
}

void DeathTile::OnFrame() {
    const bool isHere = player->CurrentGrid == tile->Grid;
    // The flag holds last frame's presence, so a stay calls Dead once, and leaving the cell arms
    // it again.
    if (isHere && !isPlayerDying) player->Dead();
    isPlayerDying = isHere;
}

}  // namespace Game
