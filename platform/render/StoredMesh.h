#pragma once

#include <functional>

#include "platform/render/Mesh.h"
#include "platform/resources/ResourceSlot.h"

namespace Platform {

// A mesh that stays in its file until the graphics card wants it. It keeps its parts and bounds, but its lists are empty: who wants to see
// or change them, takes OwnMesh.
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

// A mesh of one's own, with its lists, to look at and to change.
inline Mesh& OwnMesh(ResourceSlot<Mesh>& slot) {
    if (const auto* const stored = dynamic_cast<const StoredMesh*>(slot.Shared().get())) {
        Mesh whole = stored->Read();
        whole.Parts = stored->Parts;
        slot = std::make_shared<Mesh>(std::move(whole));
    }
    return slot.Own();
}

}  // namespace Platform
