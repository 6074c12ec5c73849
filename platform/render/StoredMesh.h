#pragma once

#include <functional>

#include "platform/render/Mesh.h"

namespace Platform {

// A mesh that stays in its file until the graphics card wants it. It keeps its parts and bounds, but its lists are empty.
class StoredMesh : public Mesh {
public:
    StoredMesh(Mesh whole, std::function<Mesh()> read) : Mesh(std::move(whole)), Read(std::move(read)) {
        ComputeBounds();
        Vertices = std::vector<Vertex>();  // frees them; {} would keep the room
        Skin = std::vector<BoneWeights>();
        Indices = std::vector<std::uint32_t>();
    }
    const std::function<Mesh()> Read;
};

}  // namespace Platform
