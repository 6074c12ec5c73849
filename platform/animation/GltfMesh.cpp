#include "platform/animation/GltfMesh.h"

#include <tiny_gltf.h>

namespace Platform {

GltfMesh::GltfMesh(const tinygltf::Model& model, const tinygltf::Mesh& mesh) {
    for (const tinygltf::Primitive& primitive : mesh.primitives) {
        if (primitive.mode != TINYGLTF_MODE_TRIANGLES && primitive.mode != -1) throw std::runtime_error("only triangles can be drawn");
        const auto attribute = [&](const char* name) {
            const auto found = primitive.attributes.find(name);
            return found == primitive.attributes.end() ? GltfPlace() : GltfPlace(model, found->second);
        };
        const Part& part = parts.emplace_back(attribute("POSITION"), attribute("NORMAL"), attribute("TEXCOORD_0"), attribute("COLOR_0"),
                                              attribute("JOINTS_0"), attribute("WEIGHTS_0"),
                                              primitive.indices >= 0 ? GltfPlace(model, primitive.indices) : GltfPlace());
        for (const GltfPlace* other : {&part.Normals, &part.Pictures, &part.Tints, &part.Bones, &part.Weights})
            if (other->Count() && other->Count() != part.Places.Count()) throw std::runtime_error("its vertices lack values");
        if (part.Bones.Count() != part.Weights.Count()) throw std::runtime_error("its bones lack weights");
    }
}

Mesh GltfMesh::Read(const GltfBytes& bytes) const {
    Mesh mesh;
    for (const Part& part : parts) Add(part, bytes, mesh);
    return mesh;
}

void GltfMesh::Add(const Part& part, const GltfBytes& bytes, Mesh& mesh) {
    const GltfValues places = part.Places.Read(bytes), normals = part.Normals.Read(bytes), pictures = part.Pictures.Read(bytes),
                     tints = part.Tints.Read(bytes), bones = part.Bones.Read(bytes), weights = part.Weights.Read(bytes);
    const auto first = static_cast<std::uint32_t>(mesh.Vertices.size());
    mesh.Vertices.reserve(first + places.Count());
    if (bones.Count()) mesh.Skin.reserve(first + places.Count());
    for (std::size_t i = 0; i < places.Count(); ++i) {
        Vertex vertex;
        vertex.Position = MirroredPoint(places[i]);
        if (normals.Count()) vertex.Normal = MirroredPoint(normals[i]);
        if (pictures.Count()) vertex.UV = {pictures[i][0], 1 - pictures[i][1]};
        if (tints.Count()) vertex.Tint = {tints[i][0], tints[i][1], tints[i][2], tints.Width > 3 ? tints[i][3] : 1};
        mesh.Vertices.push_back(vertex);
        if (!bones.Count()) continue;
        BoneWeights& skin = mesh.Skin.emplace_back();
        for (int k = 0; k < 4; ++k) {
            skin.Bones[k] = static_cast<std::uint8_t>(bones[i][k]);
            skin.Weights[k] = weights[i][k];
        }
    }

    std::vector<std::uint32_t> corners;
    for (const float corner : part.Corners.Read(bytes).Numbers) corners.push_back(static_cast<std::uint32_t>(corner));
    if (corners.empty())
        for (std::uint32_t corner = 0; corner < places.Count(); ++corner) corners.push_back(corner);
    const auto start = static_cast<std::uint32_t>(mesh.Indices.size());
    mesh.Indices.reserve(start + corners.size());
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3)
        for (const std::uint32_t corner : {corners[i], corners[i + 2], corners[i + 1]}) {
            if (corner >= places.Count()) throw std::runtime_error("a triangle has a corner too many");
            mesh.Indices.push_back(first + corner);
        }
    mesh.Parts.push_back({start, static_cast<std::uint32_t>(mesh.Indices.size()) - start});
}

}  // namespace Platform
