/*
 * Records the player's latest checkpoint and camera while the player is in its cell, and later
 * works out the respawn point and restores the scene. OnFrame writes what the other two read.
 */
#include "game/level/dangers/Checkpoint.h"

#include "game/level/fixtures/platforms/MovingPlatform.h"
#include "game/level/grid/Tile.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Checkpoint)

static constexpr float BEHIND = 0.4f;             // units that the player comes back behind the middle
static constexpr float BELOW_ON_PLATFORM = 0.6f;  // a platform may have gone down
static constexpr float BELOW_ROOF = 0.95f;        // so that the head isn't in it

void Checkpoint::OnStart() {
    tile = Owner().Get<Tile>();
    player = VUVManager::Instance()->Player;
}

void Checkpoint::OnFrame() {
    // Everything below repeats on each frame of the stay, so the last camera and direction seen
    // here win.
    if (player->CurrentGrid != tile->Grid) return;
    player->LastCheckpoint = this;
    player->LastDirection = player->CurrentDirection();
    LastCamera = VUVMainCamera::Instance()->CurrentCamera;
    if (light && !light->Active()) light->SetActive(true);
}

Vector3 Checkpoint::RespawnPoint() const {
    // Facing right at a tile with x 3, the player comes back at 2.6; facing left, at 3.4.
    const float x = player->DirectionX() > 0 ? -BEHIND : BEHIND;
    const Tile* above = VUVManager::Instance()->Tilemap->GetTile(tile->Grid + Grid(0, 1, 0));
    const bool hasRoof = above && above->TileType != TileData::TileTypes::Empty;
    // A roof goes before a platform: with both, y drops by 0.95, not 0.6.
    const float y = hasRoof ? -BELOW_ROOF : Owner().Get<MovingPlatform>() ? -BELOW_ON_PLATFORM : 0;
    return Owner().Transform.Position() + Vector3(x, y, 0);
}

void Checkpoint::RestoreState() {
    if (VUVMainCamera* camera = VUVMainCamera::Instance(); camera && LastCamera) {
        // Off before on, so that a LastCamera that is also the current one ends up enabled.
        if (camera->CurrentCamera) camera->CurrentCamera->SetEnabled(false);
        LastCamera->SetEnabled(true);
        camera->Fusion(*LastCamera, {}, 0);
    }
    for (const auto& changed : ResetList)
        if (changed) changed->Reset();
}

}  // namespace Game
