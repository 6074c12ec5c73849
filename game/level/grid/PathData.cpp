/*
 * Reorders a picture given row by row: {{a, b}, {c, d}} is stored as a, c, b, d.
 */
#include "game/level/grid/PathData.h"

namespace Game {

void PathData::ImportDataFromArray(const std::vector<std::vector<TileData::TileTypes>>& array) {
    TotalRows = static_cast<int>(array.size());
    // The first row sets the height, so there must be one.
    TotalColumns = static_cast<int>(array.front().size());
    MapData.clear();
    for (int column = 0; column < TotalColumns; ++column)
        for (const auto& row : array) MapData.push_back(row.at(column));
}

}  // namespace Game
