#pragma once

#include <vector>

#include "level/world/Grid.h"
#include "level/world/TileData.h"
#include "level/world/WayPoint.h"
#include "scene/ComponentType.h"
#include "scene/Object.h"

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
    std::vector<WayPoint*> GetWayPointsByType(WayPoint::WayPointTypes type) const;

    void OnCreated() override;

    COMPONENT(Tile, Platform::Component, TileType)

private:
    std::vector<Platform::Ref<WayPoint>> wayPoints;
};

}  // namespace Game
