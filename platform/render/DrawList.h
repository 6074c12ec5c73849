#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "platform/render/Renderer.h"

namespace Platform {

// A vertex as the graphics card gets it.
struct CardVertex {
    Vector3 Position;
    std::array<std::int8_t, 4> Normal;
    Vector2 UV;
    std::array<std::uint8_t, 4> Tint;

    // `normal` has length 1 at most.
    static CardVertex Pack(Vector3 position, Vector3 normal, Vector2 uv, const Color& tint);
};

// How directions of a surface follow: right for uneven scales, too. The results are not of length 1.
glm::mat3 NormalMatrix(const Matrix4& world);

// Turns items into few batches. Small meshes are moved to their place here and merged when they look alike; large and skinned ones stay
// alone. Solid things may change their order; transparent ones only where they don't overlap.
class DrawList {
public:
    static constexpr std::uint32_t LARGEST_MERGED = 512;  // vertices

    // What triangles must share to be drawn at once.
    struct State {
        Material::Kind Shader = Material::Kind::Lit;
        const Texture* Picture = nullptr;
        const Material* Values = nullptr;  // none when the material has no named values
        std::array<const Clip*, 2> Clips = {nullptr, nullptr};
        bool Transparent = false;
        bool Repeats = false;  // the picture
        bool operator==(const State&) const = default;
    };
    struct Batch {
        State Look;
        const DrawItem* Alone = nullptr;     // drawn from its own mesh
        std::uint32_t First = 0, Count = 0;  // else: in Indices
        std::uint32_t LastPiece = 0;
    };

    // `flat`: the view looks straight along z, so x and y tell what overlaps.
    void Build(const std::vector<const DrawItem*>& items, bool flat);

    std::vector<CardVertex> Vertices;
    std::vector<std::uint32_t> Indices;
    std::vector<Batch> Batches;

private:
    // One merged item.
    struct Piece {
        const DrawItem* Item;
        std::uint32_t Batch, Previous;  // of the same batch
        std::uint32_t Shift;            // from the mesh's indices to those in Vertices
        Rect Area;
    };
    struct Range {
        Mesh::Part Part;
        std::uint32_t Lowest, Highest;  // vertices used
    };
    static Range RangeOf(const DrawItem& item);

    Rect Append(const DrawItem& item, const Range& range);
    std::uint32_t BatchFor(const State& state, const Rect& area);
    void WriteIndices();

    std::vector<Piece> pieces;
};

}  // namespace Platform
