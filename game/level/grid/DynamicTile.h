#pragma once

#include "game/level/grid/Tile.h"

namespace Platform {
class Collider;
}

namespace Game {

// A tile that moves, and with it its cell.
class DynamicTile : public Tile {
public:
    Platform::Ref<Platform::Collider> DynamicCollider;  // what one stands on: of the child tagged "Collider"

    void OnCreated() override;
    void OnStart() override { FollowPosition(); }
    void OnFrame() override { FollowPosition(); }

    COMPONENT(DynamicTile, Tile)

private:
    void FollowPosition() { Grid = Game::Grid(Owner().Transform.Position()); }
};

}  // namespace Game
