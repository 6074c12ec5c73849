/*
 * Builds the ground under the tiles that have a child "Earth": a top piece for each of their
 * cells, and blocks of earth beneath it.
 */
#include "level/world/Land.h"

#include "resources/Resources.h"
#include "scene/RegisterComponent.h"
#include "scene/SceneFile.h"
#include "scene/Scenes.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Land)

void Land::OnStart() {
    Cells onEarth;
    for (Object* tile : Scenes::Get().FindAllTagged("Tile")) {
        const Grid cell(tile->Transform.Position());
        // Two tiles in the same cell leave one entry, so the ground there is built once.
        if (tile->Child("Earth")) onEarth.emplace(cell.Row, cell.Column, cell.Layer);
    }
    // A wall goes on as well: the ground ends only where there is air.
    const auto goesOn = [&](int row, int column, int layer) {
        const auto next = onEarth.lower_bound({row, column, layer});
        return next != onEarth.end() && std::get<0>(*next) == row;
    };
    for (const auto& [row, column, layer] : onEarth) {
        const bool left = goesOn(row - 1, column, layer), right = goesOn(row + 1, column, layer);
        Vector3 place = Grid(row, column, layer).GetPosition() - Vector3(0, Grid::TILE_OFFSET_Y, 0);
        // An end piece is named after the side that ends: left true and right false gives "Right".
        Put(left && right ? "Middle" : left ? "Right" : right ? "Left" : "Alone", place);
        // With the top at 3, a height of 1 and bottom 0, blocks go to 2 and 1.
        for (place.y -= Grid::TILE_HEIGHT; place.y > bottom; place.y -= Grid::TILE_HEIGHT) Put("Earth", place);
    }
}

void Land::Put(const std::string& piece, Vector3 position) {
    const auto model = Resources::Get().Load<Template>("Scenery/Land/" + soil + piece);
    if (!model) throw std::runtime_error("There is no land of " + soil);
    model->Instantiate(&Owner()).Transform.SetPosition(position);
}

}  // namespace Game
