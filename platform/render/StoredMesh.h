#pragma once

#include <functional>

#include "platform/render/Mesh.h"

namespace Platform {

// A mesh that stays in its file until the graphics card wants it. It keeps its parts and bounds, but its lists are empty: who wants to see
// or change them, reads it.
class StoredMesh : public Mesh {
public:
    // `whole` as `read` gives it. The parts behind the first `parts` are the same ones in a coarse form for afar, or there are none.
    StoredMesh(Mesh whole, std::size_t parts, std::function<Mesh()> read)
        : Mesh(std::move(whole)), Far(Parts.begin() + static_cast<std::ptrdiff_t>(parts), Parts.end()), Read(std::move(read)) {
        ComputeBounds();
        Parts.resize(parts);
        Vertices = std::vector<Vertex>();  // frees them; {} would keep the room
        Skin = std::vector<BoneWeights>();
        Indices = std::vector<std::uint32_t>();
    }
    const std::vector<Part> Far;
    const std::function<Mesh()> Read;
};

}  // namespace Platform
