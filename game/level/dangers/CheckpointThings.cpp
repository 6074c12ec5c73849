/*
 * Adds its things to the reset list of the checkpoint on the tile at its object.
 */
#include "game/level/dangers/CheckpointThings.h"

#include "game/level/actions/TileSpecialAction.h"
#include "game/level/dangers/Checkpoint.h"
#include "game/level/grid/Tile.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CheckpointThings)

void CheckpointThings::OnStart() {
    const Tile* tile = TileSpecialAction::TileAt(Owner());
    if (!tile) throw std::runtime_error(Owner().Path() + " stands on no floor");
    // A tile without a checkpoint gets one here. The list isn't checked for duplicates, so a thing
    // named twice is reset twice.
    auto& list = tile->Owner().GetOrAdd<Checkpoint>().ResetList;
    list.insert(list.end(), things.begin(), things.end());
}

}  // namespace Game
