#pragma once

#include <span>

#include "game/level/grid/AutoMovePlan.h"
#include "game/level/grid/TilemapData.h"

namespace Game {

// Lays templates of moves over the map. They are drawn for a player who faces right, and mirrored for one who faces left.
class PathFinding {
public:
    static constexpr const char* AUTO_MOVE_LIST_PATH = "VUV/PathData/auto_move_list";
    static const AutoMoveListData& AutoMoveList();  // read once

    // A plan for each template that fits the player's cell, in their order.
    static std::vector<PlanPointer> GetMovePlans(std::span<const PathData> data, const TilemapData& map, Grid playerGrid,
                                                 bool isFacingRight);

    // The first priority template that leads from one cell to the other; none when there is no such way.
    static PlanPointer GetClickMoveSteps(const TilemapData& map, Grid start, Grid goal);

    static bool IsMapFits(const TileWindow& current, const PathData& target, bool isFlipped);
    // Ends before the first move whose cells hold no tile, or whose end can't be climbed now.
    static PlanPointer GeneratePlanFromPathAnimation(const PathData& data, const TileWindow& map, bool isFlipped);
    static bool IsClimbable(const Tile& tile);
};

}  // namespace Game
