#include "game/level/grid/PathFinding.h"

#include <glm/gtx/norm.hpp>

#include "game/data/definitions/ReadAsset.h"
#include "game/level/fixtures/platforms/MovingPlatform.h"

using namespace Platform;

namespace Game {

using WayPointTypes = WayPoint::WayPointTypes;

const AutoMoveListData& PathFinding::AutoMoveList() {
    static const auto data = ReadAsset<AutoMoveListData>(AUTO_MOVE_LIST_PATH);
    return data;
}

static int Mirrored(int row, const PathData& data, bool isFlipped) {
    return isFlipped ? data.TotalRows - 1 - row : row;
}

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

std::vector<PlanPointer> PathFinding::GetMovePlans(std::span<const PathData> data, const TilemapData& map, Grid playerGrid,
                                                   bool isFacingRight) {
    std::vector<PlanPointer> plans;
    for (const PathData& path : data) {
        const Grid start(Mirrored(path.Start.Row, path, !isFacingRight), path.Start.Column, 0);
        const TileWindow window = map.GenerateMapArea(playerGrid - start, path.TotalRows, path.TotalColumns);
        if (IsMapFits(window, path, !isFacingRight)) plans.push_back(GeneratePlanFromPathAnimation(path, window, !isFacingRight));
    }
    return plans;
}

static bool Fits(const Tile* tile, TileData::TileTypes wanted) {
    return wanted == TileData::TileTypes::Any || wanted == (tile ? tile->TileType : TileData::TileTypes::Empty);
}

bool PathFinding::IsMapFits(const TileWindow& current, const PathData& target, bool isFlipped) {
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
        if (!start || !end || !IsClimbable(*end)) break;
        if (WayPoint* goal = NearestGoal(*start, *end, Mirrored(move.EndWayPointType, isFlipped))) plan->AddStep(*goal, move);
    }
    return plan;
}

}  // namespace Game
