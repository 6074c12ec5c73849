#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <string>
#include <vector>

namespace Game {

// What there is to know of a kind of tile, for whoever draws levels with it. While a level runs only the type counts.
struct TileData {
    enum class TileTypes {
        Any = 0,    // only in templates of moves: whatever is there; a tile of a level that is so has no place on the map
        Floor = 1,  // one stands in it
        Block = 2,
        Empty = 3,  // a gap, like no tile at all
        Ramp = 4,
    };
    BOOST_DESCRIBE_NESTED_ENUM(TileTypes, Any, Floor, Block, Empty, Ramp)
    enum class ClickBoxes { None = 0, Default = 1 };
    BOOST_DESCRIBE_NESTED_ENUM(ClickBoxes, None, Default)
    enum class Colliders { None = 0, Floor = 1, Block = 2 };
    BOOST_DESCRIBE_NESTED_ENUM(Colliders, None, Floor, Block)
    enum class DebugDraws { None = 0, Empty = 1, Floor = 2, Block = 3 };
    BOOST_DESCRIBE_NESTED_ENUM(DebugDraws, None, Empty, Floor, Block)
    enum class WayPoints { None = 0, Default = 1 };
    BOOST_DESCRIBE_NESTED_ENUM(WayPoints, None, Default)

    TileTypes TileType = TileTypes::Any;
    ClickBoxes ClickBox = ClickBoxes::None;
    Colliders Collider = Colliders::None;
    DebugDraws DebugDraw = DebugDraws::None;
    WayPoints WayPoint = WayPoints::None;
    std::vector<std::string> Meshes, MaterialSets;  // to choose from, by their paths; see MaterialSetData
    std::array<bool, 9> WayPointDef{};              // which of its nine places have a waypoint

    BOOST_DESCRIBE_CLASS(TileData, (), (TileType, ClickBox, Collider, DebugDraw, WayPoint, Meshes, MaterialSets, WayPointDef), (), ())
};

}  // namespace Game
