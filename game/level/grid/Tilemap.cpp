/*
 * Sorts the tiles of the scene into one map for each layer and answers which tile is in a cell.
 * Fixed tiles are entered once by Init, while moving ones stay in a single list that all maps
 * share, so adding or removing one shows everywhere at once. Init must run before CurrentMap,
 * which throws without a map for the current layer.
 */
#include "game/level/grid/Tilemap.h"

#include <algorithm>

#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

void Tilemap::Init(int mapLayer) {
    GenerateMapData();
    // Does nothing if the layer already has a map; otherwise an empty one keeps CurrentMap
    // working.
    maps.try_emplace(mapLayer, mapLayer, std::span<Tile* const>(), dynamicTiles);  // the player may start on a moving tile
    for (auto& [layer, map] : maps) map.IsActivated = layer == mapLayer;
    currentMapLayer = mapLayer;
}

void Tilemap::GenerateMapData() {
    std::map<int, std::vector<Tile*>> byLayer;
    for (const Object* object : Scenes::Get().FindAllTagged("Tile")) {
        // Asked first because a DynamicTile is a Tile too, and must not be fixed to the cell where
        // it happens to be.
        if (auto* moving = object->Get<DynamicTile>()) {
            AddDynamicTile(*moving);
        } else if (auto* tile = object->Get<Tile>(); tile && tile->TileType != TileData::TileTypes::Any) {
            tile->SnapToPosition();
            byLayer[tile->Grid.Layer].push_back(tile);
        }
    }
    maps.clear();
    for (const auto& [layer, tiles] : byLayer) maps.try_emplace(layer, layer, tiles, dynamicTiles);
}

void Tilemap::ActivateMap(int mapLayer) {
    if (mapLayer == currentMapLayer || !maps.contains(mapLayer)) return;
    maps.at(currentMapLayer).IsActivated = false;
    maps.at(mapLayer).IsActivated = true;
    currentMapLayer = mapLayer;
}

Tile* Tilemap::GetTile(Grid grid) const {
    // Such a map looks through the moving tiles itself; below, a layer without fixed tiles can
    // still have moving ones.
    if (const auto map = maps.find(grid.Layer); map != maps.end()) return map->second.GetTile(grid.Row, grid.Column);
    const auto moving =
        std::find_if(dynamicTiles->begin(), dynamicTiles->end(), [&](const auto& tile) { return tile && tile->Grid == grid; });
    return moving == dynamicTiles->end() ? nullptr : moving->Get();
}

void Tilemap::AddDynamicTile(DynamicTile& tile) {
    // Keeps each tile once, even when Init runs again, which clears the maps but not this list.
    if (std::find(dynamicTiles->begin(), dynamicTiles->end(), &tile) == dynamicTiles->end()) dynamicTiles->push_back(&tile);
}

void Tilemap::RemoveDynamicTile(const DynamicTile& tile) {
    const auto found = std::find(dynamicTiles->begin(), dynamicTiles->end(), &tile);
    if (found != dynamicTiles->end()) dynamicTiles->erase(found);
}

}  // namespace Game
