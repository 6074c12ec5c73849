#pragma once

#include <map>

#include "game/level/grid/TilemapData.h"

namespace Game {

// The map of a whole level: one for each layer with fixed tiles, and the moving tiles. The player fills it when it starts.
class Tilemap {
public:
    // The layers of objects that a level is made of.
    static constexpr const char *DEFAULT_LAYER = "Default", *IGNORE_LAYER = "Ignore Raycast", *COLLIDER_LAYER = "TileColliders",
                                *CLICKABLE_LAYER = "Clickable";

    void Init(int mapLayer);         // from all tiles of the scene that are shown
    void ActivateMap(int mapLayer);  // the player has changed its layer; one without a map changes nothing

    Tile* GetTile(Grid grid) const;  // none in a gap
    const TilemapData& CurrentMap() const { return maps.at(currentMapLayer); }

    void AddDynamicTile(DynamicTile& tile);
    void RemoveDynamicTile(const DynamicTile& tile);

private:
    void GenerateMapData();

    std::map<int, TilemapData> maps;  // by layer
    std::shared_ptr<DynamicTiles> dynamicTiles = std::make_shared<DynamicTiles>();
    int currentMapLayer = 0;
};

}  // namespace Game
