#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "platform/core/Maths.h"

namespace Game {

// A cell of a story level: 2 units wide, high and deep. Its centre is at (2 Row, 2 Column + 1, 2 Layer), so the floor of column 0 is at
// height 0.
struct Grid {
    static constexpr int TILE_WIDTH = 2, TILE_HEIGHT = 2, TILE_DEPTH = 2, TILE_OFFSET_Y = 1;
    static constexpr Platform::Vector3 TILE_SIZE = {TILE_WIDTH, TILE_HEIGHT, TILE_DEPTH};

    int Row = 0;     // to the right
    int Column = 0;  // up
    int Layer = 0;   // away from the viewer

    constexpr Grid() = default;
    constexpr Grid(int row, int col, int layer) : Row(row), Column(col), Layer(layer) {}
    explicit Grid(Platform::Vector3 position) : Grid(GetRow(position.x), GetColumn(position.y), GetLayer(position.z)) {}

    // A border belongs to the cell with the even number.
    static int GetRow(float x);
    static int GetColumn(float y);
    static int GetLayer(float z);

    static const Grid Zero;

    Platform::Vector3 GetPosition() const;  // its centre
    static Platform::Vector3 GetPosition(const Grid& grid) { return grid.GetPosition(); }
    Grid GlobalToLocal(const Grid& originBottomLeftGrid);  // from now on it counts from there; the layer stays
    std::string ToString() const;                          // "[3,-1,0]"

    Grid operator+(const Grid& other) const { return {Row + other.Row, Column + other.Column, Layer + other.Layer}; }
    Grid operator-(const Grid& other) const { return {Row - other.Row, Column - other.Column, Layer - other.Layer}; }
    bool operator==(const Grid&) const = default;
    int GetHashCode() const { return Row ^ (Column << 2) ^ (Layer >> 2); }

    BOOST_DESCRIBE_CLASS(Grid, (), (Row, Column, Layer), (), ())
};

inline const Grid Grid::Zero;

}  // namespace Game
