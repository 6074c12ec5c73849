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
    // Throws std::runtime_error when the file is broken.
    GltfMesh(const tinygltf::Model& model, const tinygltf::Mesh& mesh);

    std::size_t Parts() const { return parts.size(); }
    std::size_t Vertices() const;
    bool Skinned() const;
    // `far`: each part stands there once more, behind them all, in the coarse form that some files have for afar. Throws as well.
    Mesh Read(const GltfBytes& bytes, bool far) const;

private:
    struct Part {
        GltfPlace Places, Normals, Pictures, Tints, Bones, Weights, Corners, FarCorners;
    };
    static void AddVertices(const Part& part, const GltfBytes& bytes, Mesh& mesh);
    static void AddTriangles(const std::vector<float>& corners, std::size_t first, Mesh& mesh);

    std::vector<Part> parts;
};

}  // namespace Platform
