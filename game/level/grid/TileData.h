#pragma once

#include <boost/describe/enum.hpp>

namespace Game {

// What there is to know of a kind of tile.
struct TileData {
    enum class TileTypes {
        Any = 0,    // only in templates of moves: whatever is there; a tile of a level that is so has no place on the map
        Floor = 1,  // one stands in it
        Block = 2,
        Empty = 3,  // a gap, like no tile at all
        Ramp = 4,
    };
    BOOST_DESCRIBE_NESTED_ENUM(TileTypes, Any, Floor, Block, Empty, Ramp)
};

}  // namespace Game
