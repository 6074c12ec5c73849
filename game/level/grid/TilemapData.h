#pragma once

#include <memory>
#include <span>
#include <vector>

#include "game/level/grid/DynamicTile.h"

namespace Game {

using DynamicTiles = std::vector<Platform::Ref<DynamicTile>>;

// Some cells of a level, column by column from the bottom: see At.
class TileWindow {
public:
    TileWindow(int rows, int columns) : rows(rows), columns(columns), tiles(static_cast<std::size_t>(rows) * columns) {}

    int Rows() const { return rows; }
    int Columns() const { return columns; }
    Tile*& At(int row, int column) { return tiles[static_cast<std::size_t>(column) * rows + row]; }  // from its lower left cell
    Tile* At(int row, int column) const { return tiles[static_cast<std::size_t>(column) * rows + row]; }

private:
    int rows, columns;
    std::vector<Tile*> tiles;  // none: a gap
};

// The map of one layer of a level: its fixed tiles by cell, and all moving ones, which hide what they stand before.
class TilemapData {
public:
    // The tiles take their cells; of two in one cell the later one counts.
    TilemapData(int layerId, std::span<Tile* const> tiles, std::shared_ptr<const DynamicTiles> dynamicTiles);

    const int LayerId;
    int TotalRows = 1, TotalColumns = 1;
    int TotalTiles = 0;
    bool IsActivated = false;  // the player is on it

    Grid OriginBottomLeftGrid() const { return originBottomLeftGrid; }  // its corners
    Grid OriginTopRightGrid() const { return originTopRightGrid; }

    Tile* GetTile(int row, int col) const;  // none in a gap
    DynamicTile* GetDynamicTile(int row, int col) const;
    Tile* GetStaticTileGlobal(int row, int col) const;
    // Seen from the lower left cell; both sizes are 1 or more.
    TileWindow GenerateMapArea(Grid bottomLeft, int rows, int cols) const;

private:
    Tile* GetStaticTileLocal(int row, int col) const;

    Grid originBottomLeftGrid, originTopRightGrid;
    std::vector<Platform::Ref<Tile>> mapData;  // column by column
    std::shared_ptr<const DynamicTiles> dynamicTiles;
};

}  // namespace Game
