/*
 * Keeps the fixed tiles of one layer in a flat array that just covers them, and looks moving tiles
 * up by their present cell. Callers use cells of the level; GetStaticTileGlobal shifts them to the
 * array's corner. GenerateMapArea asks GetTile for each cell, so a window shows moving tiles too,
 * as they stand at that moment.
 */
#include "game/level/grid/TilemapData.h"

#include <algorithm>
#include <limits>

using namespace Platform;

namespace Game {

TilemapData::TilemapData(int layerId, std::span<Tile* const> tiles, std::shared_ptr<const DynamicTiles> dynamicTiles)
    : LayerId(layerId),
      TotalTiles(static_cast<int>(tiles.size())),
      originBottomLeftGrid(0, 0, layerId),
      originTopRightGrid(0, 0, layerId),
      dynamicTiles(std::move(dynamicTiles)) {
    // Without tiles the sizes stay 1, which leaves a single empty cell at (0, 0).
    if (!tiles.empty()) {
        Grid least(std::numeric_limits<int>::max(), std::numeric_limits<int>::max(), layerId);
        Grid most(std::numeric_limits<int>::min(), std::numeric_limits<int>::min(), layerId);
        for (Tile* tile : tiles) {
            // Sets the tile's Grid, which the bounds and the index below rely on.
            tile->SnapToPosition();
            least = {std::min(least.Row, tile->Grid.Row), std::min(least.Column, tile->Grid.Column), layerId};
            most = {std::max(most.Row, tile->Grid.Row), std::max(most.Column, tile->Grid.Column), layerId};
        }
        originBottomLeftGrid = least;
        originTopRightGrid = most;
        TotalRows = most.Row - least.Row + 1;
        TotalColumns = most.Column - least.Column + 1;
    }
    mapData.resize(static_cast<std::size_t>(TotalRows) * TotalColumns);
    for (Tile* tile : tiles)
        mapData[static_cast<std::size_t>(tile->Grid.Column - originBottomLeftGrid.Column) * TotalRows + tile->Grid.Row -
                originBottomLeftGrid.Row] = tile;
}

Tile* TilemapData::GetTile(int row, int col) const {
    if (DynamicTile* moving = GetDynamicTile(row, col)) return moving;
    return GetStaticTileGlobal(row, col);
}

DynamicTile* TilemapData::GetDynamicTile(int row, int col) const {
    if (!dynamicTiles) return nullptr;
    // Moving tiles may leave the bounds of the fixed ones, so their cells are compared instead of
    // indexed. References that have become empty are skipped.
    for (const Ref<DynamicTile>& tile : *dynamicTiles)
        if (tile && tile->Grid == Grid(row, col, LayerId)) return tile.Get();
    return nullptr;
}

Tile* TilemapData::GetStaticTileGlobal(int row, int col) const {
    const Grid cell = Grid(row, col, LayerId).GlobalToLocal(originBottomLeftGrid);
    return GetStaticTileLocal(cell.Row, cell.Column);
}

Tile* TilemapData::GetStaticTileLocal(int row, int col) const {
    // Without this check a row past the right edge would read the next column: row 5 of 5 in
    // column 0 has the index of row 0 in column 1.
    if (row < 0 || col < 0 || row >= TotalRows || col >= TotalColumns) return nullptr;
    return mapData[static_cast<std::size_t>(col) * TotalRows + row].Get();
}

TileWindow TilemapData::GenerateMapArea(Grid bottomLeft, int rows, int cols) const {
    TileWindow area(rows, cols);
    // The window may reach beyond the map; cells out there are null unless a moving tile is in
    // them. The layer of bottomLeft is ignored in favour of LayerId.
    for (int col = 0; col < cols; ++col)
        for (int row = 0; row < rows; ++row) area.At(row, col) = GetTile(bottomLeft.Row + row, bottomLeft.Column + col);
    return area;
}

}  // namespace Game
