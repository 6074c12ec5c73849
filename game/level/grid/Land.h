#pragma once

#include <set>
#include <string>

#include "game/level/grid/Grid.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// What the ground of a level looks like: puts a piece of landscape below each tile that stands on earth (has a child of that name), so
// that it fits its neighbours. The pieces are models, "Scenery/Land/" + soil + "Left" and so on; art/scenery makes them.
class Land : public Platform::Component {
public:
    std::string soil = "Meadow";
    float bottom = -4;  // height at which nobody sees any more how deep the earth goes

    void OnStart() override;

    COMPONENT(Land, Platform::Component, soil, bottom)

private:
    using Cells = std::set<std::tuple<int, int, int>>;  // row, column and layer

    void CloseBehind(const Grid& cell, Platform::Vector3 place);
    int RimOf(const Grid& cell, int side) const;
    void Put(const std::string& piece, Platform::Vector3 position);

    Cells onEarth;
};

}  // namespace Game
