/*
 * Converts between world positions and cells by rounding to the nearest centre.
 */
#include "game/level/grid/Grid.h"

#include <cmath>

namespace Game {

int Grid::GetRow(float x) {
    return static_cast<int>(std::nearbyint(x / TILE_WIDTH));
}
int Grid::GetColumn(float y) {
    // A height of 4.2 gives (4.2 - 1) / 2 = 1.6, so column 2, which reaches from 4 to 6.
    return static_cast<int>(std::nearbyint((y - TILE_OFFSET_Y) / TILE_HEIGHT));
}
int Grid::GetLayer(float z) {
    return static_cast<int>(std::nearbyint(z / TILE_DEPTH));
}

Platform::Vector3 Grid::GetPosition() const {
    return Platform::Vector3(Row, Column, Layer) * TILE_SIZE + Platform::Vector3(0, TILE_OFFSET_Y, 0);
}

// Changes this cell itself and returns a copy, so call it on a temporary to keep the original.
Grid Grid::GlobalToLocal(const Grid& originBottomLeftGrid) {
    Row -= originBottomLeftGrid.Row;
    Column -= originBottomLeftGrid.Column;
    return *this;
}

std::string Grid::ToString() const {
    return "[" + std::to_string(Row) + "," + std::to_string(Column) + "," + std::to_string(Layer) + "]";
}

}  // namespace Game
