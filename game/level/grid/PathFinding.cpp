/*
 * Finds out which moves are possible from a cell by comparing small pictures of tiles with the
 * map. PlanFrom does the work for both searches: it cuts a window out of the map so that the
 * picture's start lies on the cell, checks it with IsMapFits, and only then turns the moves into
 * steps between waypoints. Mirroring happens while reading, so the templates themselves stay
 * unchanged and serve both directions.
 */
#include "game/level/grid/PathFinding.h"

#include <glm/gtx/norm.hpp>

#include "game/data/definitions/ReadAsset.h"
#include "game/level/fixtures/platforms/MovingPlatform.h"

using namespace Platform;

namespace Game {

using WayPointTypes = WayPoint::WayPointTypes;

const AutoMoveListData& PathFinding::AutoMoveList() {
    // Read at the first call and kept until the program ends, so references and spans into it stay
    // valid.
    static const auto data = ReadAsset<AutoMoveListData>(AUTO_MOVE_LIST_PATH);
    return data;
}

// In a picture 5 cells wide, row 1 becomes 5 - 1 - 1 = 3.
static int Mirrored(int row, const PathData& data, bool isFlipped) {
    return isFlipped ? data.TotalRows - 1 - row : row;
}

// Only types with a side change; a mirrored picture needs its left and right waypoints swapped
// too.
static WayPointTypes Mirrored(WayPointTypes type, bool isFlipped) {
    if (!isFlipped) return type;
    switch (type) {
        case WayPointTypes::GrabLeft: return WayPointTypes::GrabRight;
        case WayPointTypes::GrabRight: return WayPointTypes::GrabLeft;
        case WayPointTypes::EdgeLeft: return WayPointTypes::EdgeRight;
        case WayPointTypes::EdgeRight: return WayPointTypes::EdgeLeft;
        default: return type;
    }
}

// Of a template whose start lies on this cell; none when it doesn't fit there.
static PlanPointer PlanFrom(Grid cell, const PathData& path, const TilemapData& map, bool isFlipped) {
    // With a start in row 1 of 5 and the player in row 10, the window begins at row 9, or at row 7
    // when flipped. The map's own layer counts, not the cell's.
    const Grid start(Mirrored(path.Start.Row, path, isFlipped), path.Start.Column, 0);
    const TileWindow window = map.GenerateMapArea(cell - start, path.TotalRows, path.TotalColumns);
    if (!PathFinding::IsMapFits(window, path, isFlipped)) return nullptr;
    return PathFinding::GeneratePlanFromPathAnimation(path, window, isFlipped);
}

std::vector<PlanPointer> PathFinding::GetMovePlans(std::span<const PathData> data, const TilemapData& map, Grid playerGrid,
                                                   bool isFacingRight) {
    std::vector<PlanPointer> plans;
    for (const PathData& path : data)
        if (auto plan = PlanFrom(playerGrid, path, map, !isFacingRight)) plans.push_back(std::move(plan));
    return plans;
}

PlanPointer PathFinding::GetClickMoveSteps(const TilemapData& map, Grid start, Grid goal) {
    const Grid way = goal - start;
    for (const PathData& path : AutoMoveList().AutoMovePriorityList) {
        const Grid drawn = path.Goal - path.Start, mirrored(-drawn.Row, drawn.Column, drawn.Layer);
        // Here the goal decides about mirroring, not where the player faces: a template drawn for
        // (2, 1, 0) also serves (-2, 1, 0). A way straight up equals its mirror image and is tried
        // only as drawn.
        if (way != drawn && way != mirrored) continue;
        if (auto plan = PlanFrom(start, path, map, way != drawn)) return plan;
    }
    return nullptr;
}

static bool Fits(const Tile* tile, TileData::TileTypes wanted) {
    // A missing tile counts as Empty, so a picture can demand a gap.
    return wanted == TileData::TileTypes::Any || wanted == (tile ? tile->TileType : TileData::TileTypes::Empty);
}

bool PathFinding::IsMapFits(const TileWindow& current, const PathData& target, bool isFlipped) {
    // Comes first because TileWindow::At doesn't check its bounds.
    if (current.Rows() != target.TotalRows || current.Columns() != target.TotalColumns) return false;
    for (int column = 0; column < target.TotalColumns; ++column)
        for (int row = 0; row < target.TotalRows; ++row)
            if (!Fits(current.At(row, column), target.At(Mirrored(row, target, isFlipped), column))) return false;
    return true;
}

bool PathFinding::IsClimbable(const Tile& tile) {
    return !tile.MovingPlatform || tile.MovingPlatform->IsClimbable();
}

// Of several the nearest to the start, and of two as near the later one.
static WayPoint* NearestGoal(const Tile& start, const Tile& end, WayPointTypes type) {
    WayPoint* nearest = nullptr;
    float least = std::numeric_limits<float>::infinity();
    for (WayPoint* candidate : end.GetWayPointsByType(type)) {
        // Squared distances have the same order and save the root.
        const float distance = glm::distance2(candidate->Owner().Transform.Position(), start.Owner().Transform.Position());
        if (distance > least) continue;
        least = distance;
        nearest = candidate;
    }
    return nearest;
}

PlanPointer PathFinding::GeneratePlanFromPathAnimation(const PathData& data, const TileWindow& map, bool isFlipped) {
    auto plan = std::make_shared<AutoMovePlan>();
    plan->ContextBubbleIcon = data.ContextBubbleIcon;
    for (const PathAnimation& move : data.PathAnimations) {
        const Tile* start = map.At(Mirrored(move.StartGrid.Row, data, isFlipped), move.StartGrid.Column);
        const Tile* end = map.At(Mirrored(move.EndGrid.Row, data, isFlipped), move.EndGrid.Column);
        // Later moves build on this one, so the plan keeps just the steps before it. The cells of
        // a move must lie within the picture.
        if (!start || !end || !IsClimbable(*end)) break;
        // Without a waypoint of the wanted type the move is left out, but the following ones are
        // still added.
        if (WayPoint* goal = NearestGoal(*start, *end, Mirrored(move.EndWayPointType, isFlipped))) plan->AddStep(*goal, move);
    }
    return plan;
}

}  // namespace Game
