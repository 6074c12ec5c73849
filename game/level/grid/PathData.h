#pragma once

#include <string>
#include <vector>

#include "game/level/grid/Grid.h"
#include "game/level/grid/TileData.h"
#include "game/level/grid/WayPoint.h"
#include "game/level/player/PlayerController.h"

namespace Game {

// One move of a template: from a cell of its picture to a waypoint of another.
struct PathAnimation {
    Grid StartGrid;
    WayPoint::WayPointTypes StartWayPointType = WayPoint::WayPointTypes::Stand;  // for whoever reads the template
    Grid EndGrid;
    WayPoint::WayPointTypes EndWayPointType = WayPoint::WayPointTypes::Stand;  // for a player who faces right
    PlayerController::PlayerSpeed Speed = PlayerController::PlayerSpeed::Any;
    PlayerController::PlayerActions Action = PlayerController::PlayerActions::Idle;
    bool IsInterruptable = true;  // another plan may take its place before it begins

    BOOST_DESCRIBE_CLASS(PathAnimation, (), (StartGrid, StartWayPointType, EndGrid, EndWayPointType, Speed, Action, IsInterruptable), (),
                         ())
};

// A template of moves: a small picture of the tiles round the player, and what the player can do there.
struct PathData {
    Grid Start, Goal;                          // the player's cell in the picture, and where the moves end
    int TotalRows = 1, TotalColumns = 1;       // width and height in cells
    std::vector<TileData::TileTypes> MapData;  // the picture: the bottom line from left to right, then the next one up
    WayPoint::WayPointTypes ContextBubblePointType = WayPoint::WayPointTypes::Stand;  // for whoever reads the template
    std::string ContextBubbleIcon;
    std::vector<PathAnimation> PathAnimations;  // in order

    TileData::TileTypes At(int row, int column) const { return MapData.at(static_cast<std::size_t>(column) * TotalRows + row); }

    void ImportDataFromArray(const std::vector<std::vector<TileData::TileTypes>>& array);  // array[row][column], as At reads it

    BOOST_DESCRIBE_CLASS(PathData, (),
                         (Start, Goal, TotalRows, TotalColumns, MapData, ContextBubblePointType, ContextBubbleIcon, PathAnimations), (), ())
};

// All templates. The first one that fits counts: list by list, and in the order of each.
struct AutoMoveListData {
    std::vector<PathData> AutoMovePriorityList, HighPriorityList, LowPriorityList;
    std::vector<PathData> SteadyList;  // judged apart from the others

    BOOST_DESCRIBE_CLASS(AutoMoveListData, (), (AutoMovePriorityList, HighPriorityList, LowPriorityList, SteadyList), (), ())
};

}  // namespace Game
