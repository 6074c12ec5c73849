#include "game/level/grid/Land.h"

#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Land)

static constexpr float DEPTH = 2.4f;    // of a piece, towards the back
static constexpr float LOWER = 0.3f;    // behind a ditch, so that it doesn't show over the land before it
static constexpr int WIDEST_DITCH = 4;  // cells

void Land::OnStart() {
    for (Object* tile : Scenes::Get().FindAllTagged("Tile")) {
        const Grid cell(tile->Transform.Position());
        if (tile->Child("Earth")) onEarth.emplace(cell.Row, cell.Column, cell.Layer);
        if (tile->Child("Hollow")) Put("Arch", cell.GetPosition() - Vector3(0, Grid::TILE_OFFSET_Y, 0));
    }
    // A wall goes on as well: the ground ends only where there is air.
    const auto goesOn = [&](int row, int column, int layer) {
        const auto next = onEarth.lower_bound({row, column, layer});
        return next != onEarth.end() && std::get<0>(*next) == row;
    };
    for (const auto& [row, column, layer] : onEarth) {
        const bool left = goesOn(row - 1, column, layer), right = goesOn(row + 1, column, layer);
        Vector3 place = Grid(row, column, layer).GetPosition() - Vector3(0, Grid::TILE_OFFSET_Y, 0);
        Put(left && right ? "Middle" : left ? "Right" : right ? "Left" : "Alone", place);
        CloseBehind({row, column, layer}, place);
        for (place.y -= Grid::TILE_HEIGHT; place.y > bottom; place.y -= Grid::TILE_HEIGHT) Put("Earth", place);
    }
}

// A ditch is cut into the land, which goes on behind it.
void Land::CloseBehind(const Grid& cell, Vector3 place) {
    const int rim = std::min(RimOf(cell, -1), RimOf(cell, 1));
    if (rim <= cell.Column) return;
    const float floor = place.y;
    place += Vector3(0, Grid::TILE_HEIGHT * (rim - cell.Column) - LOWER, DEPTH);
    Put("Middle", place);
    while ((place.y -= Grid::TILE_HEIGHT) > floor) Put("Earth", place);
}

// The column of the next higher floor on this side, or the cell's own.
int Land::RimOf(const Grid& cell, int side) const {
    for (int row = cell.Row + side; std::abs(row - cell.Row) <= WIDEST_DITCH; row += side) {
        const auto floor = onEarth.lower_bound({row, cell.Column, cell.Layer});
        if (floor == onEarth.end() || std::get<0>(*floor) != row) return cell.Column;
        if (std::get<1>(*floor) > cell.Column) return std::get<1>(*floor);
    }
    return cell.Column;
}

void Land::Put(const std::string& piece, Vector3 position) {
    const auto model = Resources::Get().Load<Template>("Scenery/Land/" + soil + piece);
    if (!model) throw std::runtime_error("There is no land of " + soil);
    model->Instantiate(&Owner()).Transform.SetPosition(position);
}

}  // namespace Game
