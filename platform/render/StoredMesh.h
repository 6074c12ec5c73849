#pragma once

#include <functional>

#include "platform/render/Mesh.h"

namespace Platform {

// A mesh that stays in its file until the graphics card wants it. It keeps its parts and bounds, but its lists are empty: who wants to see
// them, takes Whole, and who wants to change them, ResourceSlot::Own.
class StoredMesh : public Mesh {
public:
    // Reads the mesh; with `far`, the parts in their coarse form for afar stand behind the fine ones, if there are any.
    using Reader = std::function<Mesh(bool far)>;

    // `whole` as `read` gives it with `far`; `parts` of it are fine ones.
    StoredMesh(Mesh whole, std::size_t parts, Reader read)
        : Mesh(std::move(whole)), Far(Parts.begin() + static_cast<std::ptrdiff_t>(parts), Parts.end()), Read(std::move(read)) {
        ComputeBounds();
        Parts.resize(parts);
        Vertices = std::vector<Vertex>();  // frees them; {} would keep the room
        Skin = std::vector<BoneWeights>();
        Indices = std::vector<std::uint32_t>();
    }
    Mesh Whole() const override { return Read(false); }

    const std::vector<Part> Far;
    const Reader Read;
};

}  // namespace Platform
