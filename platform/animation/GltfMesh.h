#pragma once

#include <vector>

#include "platform/animation/GltfValues.h"
#include "platform/render/Mesh.h"

namespace tinygltf {
struct Mesh;
}

namespace Platform {

// Where a mesh stands in its file, so that it can be read at any time.
class GltfMesh {
public:
    // Both throw std::runtime_error when the file is broken.
    GltfMesh(const tinygltf::Model& model, const tinygltf::Mesh& mesh);
    Mesh Read(const GltfBytes& bytes) const;

private:
    struct Part {
        GltfPlace Places, Normals, Pictures, Tints, Bones, Weights, Corners;
    };
    static void Add(const Part& part, const GltfBytes& bytes, Mesh& mesh);

    std::vector<Part> parts;
};

}  // namespace Platform
