#pragma once

#include <vector>

#include "game/level/grid/Grid.h"
#include "game/level/grid/TileData.h"
#include "game/level/grid/WayPoint.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Object.h"

namespace Game {

class MovingPlatform;
class TileSpecialAction;

// A cell of the level that matters to whoever moves through it. Its object has the tag "Tile" and stands in the middle of the cell.
class Tile : public Platform::Component {
public:
    TileData::TileTypes TileType = TileData::TileTypes::Floor;
    Game::Grid Grid;
    Platform::Ref<TileSpecialAction> SpecialAction;      // what one can do here, beside jumping
    Platform::Ref<Game::MovingPlatform> MovingPlatform;  // that carries it

    void SnapToPosition() { SnapTo(Owner().Transform.Position()); }
    void SnapTo(Platform::Vector3 position) { SnapTo(Game::Grid(position)); }
    void SnapTo(Game::Grid grid);
    void SnapToGrid() { Owner().Transform.SetPosition(Grid.GetPosition()); }
    std::vector<WayPoint*> GetWayPointsByType(WayPoint::WayPointTypes type) const;

    void OnCreated() override;

    COMPONENT(Tile, Platform::Component, TileType)

private:
    std::vector<Platform::Ref<WayPoint>> wayPoints;
};

}  // namespace Game
