/*
 * Ties a tile to its cell and gathers what belongs to it. OnCreated collects waypoints and
 * companions once, so children added later are not found; SnapTo keeps the cell and the object's
 * position in step.
 */
#include "game/level/grid/Tile.h"

#include "game/level/actions/TileSpecialAction.h"
#include "game/level/fixtures/platforms/MovingPlatform.h"
#include "game/level/grid/Tilemap.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Tile)

void Tile::SnapTo(Game::Grid grid) {
    Grid = grid;
    // The cell must be set before, as the position is taken from it: x = 2.8 gives row 1 and moves
    // the object to x = 2.
    SnapToGrid();
}

std::vector<WayPoint*> Tile::GetWayPointsByType(WayPoint::WayPointTypes type) const {
    std::vector<WayPoint*> found;
    for (const Ref<WayPoint>& point : wayPoints)
        if (point && point->WayPointType == type) found.push_back(point.Get());
    return found;
}

void Tile::OnCreated() {
    for (Object* child : Owner().Children()) {
        if (child->Tag == "WayPoint") {
            const auto below = child->GetAllBelow<WayPoint>();
            // Replaces the list, so of several children tagged "WayPoint" the last one counts.
            wayPoints.assign(below.begin(), below.end());
        } else if (child->Tag == "FloorCollider") {
            child->Layer = ProjectSettings::Get().LayerIndex(Tilemap::COLLIDER_LAYER);
        }
    }
    SpecialAction = Owner().Get<TileSpecialAction>();
    MovingPlatform = Owner().Get<Game::MovingPlatform>();
}

}  // namespace Game
