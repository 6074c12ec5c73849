/*
 * Notes where the vertex and triangle data of a glTF mesh lie, and builds a Mesh from them on
 * request. The constructor checks the counts without fetching any bytes; Read fetches them through
 * the function it is given, so the same object can serve from memory now and from a file later.
 * Read joins all parts into one list of vertices and then adds the triangles, near ones first and
 * far ones behind them.
 */
#include "platform/animation/GltfMesh.h"

#include <tiny_gltf.h>

#include <algorithm>
#include <numeric>

namespace Platform {

GltfMesh::GltfMesh(const tinygltf::Model& model, const tinygltf::Mesh& mesh) {
    for (const tinygltf::Primitive& primitive : mesh.primitives) {
        // A mode of -1 means that the file names none, and triangles are glTF's default.
        if (primitive.mode != TINYGLTF_MODE_TRIANGLES && primitive.mode != -1) throw std::runtime_error("only triangles can be drawn");
        const auto attribute = [&](const char* name) {
            const auto found = primitive.attributes.find(name);
            return found == primitive.attributes.end() ? GltfPlace() : GltfPlace(model, found->second);
        };
        // What a primitive lacks becomes an empty place with a count of 0. The extra "far" holds
        // the index of an accessor with the corners of a coarser version.
        const Part& part = parts.emplace_back(
            attribute("POSITION"), attribute("NORMAL"), attribute("TEXCOORD_0"), attribute("COLOR_0"), attribute("JOINTS_0"),
            attribute("WEIGHTS_0"), primitive.indices >= 0 ? GltfPlace(model, primitive.indices) : GltfPlace(),
            primitive.extras.Has("far") ? GltfPlace(model, primitive.extras.Get("far").GetNumberAsInt()) : GltfPlace());
        // AddVertices reads all values with the index of the position, so each kind must be absent
        // or have as many entries as there are positions.
        for (const GltfPlace* other : {&part.Normals, &part.Pictures, &part.Tints, &part.Bones, &part.Weights})
            if (other->Count() && other->Count() != part.Places.Count()) throw std::runtime_error("its vertices lack values");
        if (part.Bones.Count() != part.Weights.Count()) throw std::runtime_error("its bones lack weights");
    }
}

std::size_t GltfMesh::Vertices() const {
    return std::accumulate(parts.begin(), parts.end(), std::size_t{0},
                           [](std::size_t sum, const Part& part) { return sum + part.Places.Count(); });
}

bool GltfMesh::Skinned() const {
    return std::any_of(parts.begin(), parts.end(), [](const Part& part) { return part.Bones.Count() > 0; });
}

Mesh GltfMesh::Read(const GltfBytes& bytes, bool far) const {
    Mesh mesh;
    // The vertices of all parts come before any triangle, because AddTriangles checks corners
    // against them.
    for (const Part& part : parts) AddVertices(part, bytes, mesh);
    const auto addParts = [&](GltfPlace Part::*corners) {
        // Corners count from 0 in each part, while the vertices share one list. If the first part
        // has 100 vertices, corner 3 of the second becomes 103.
        std::size_t first = 0;
        for (const Part& part : parts) {
            std::vector<float> numbers = (part.*corners).Read(bytes).Numbers;
            if (numbers.empty()) {  // as they stand
                numbers.resize(part.Places.Count());
                std::iota(numbers.begin(), numbers.end(), 0.0f);
            }
            AddTriangles(numbers, first, mesh);
            first += part.Places.Count();
        }
    };
    addParts(&Part::Corners);
    // Far triangles are added for all parts or for none, so the second half of the mesh's parts
    // matches the first: with two parts, 2 and 3 are the far forms of 0 and 1.
    if (far && std::all_of(parts.begin(), parts.end(), [](const Part& part) { return part.FarCorners.Count() > 0; }))
        addParts(&Part::FarCorners);
    return mesh;
}

void GltfMesh::AddVertices(const Part& part, const GltfBytes& bytes, Mesh& mesh) {
    const GltfValues places = part.Places.Read(bytes), normals = part.Normals.Read(bytes), pictures = part.Pictures.Read(bytes),
                     tints = part.Tints.Read(bytes), bones = part.Bones.Read(bytes), weights = part.Weights.Read(bytes);
    mesh.Vertices.reserve(mesh.Vertices.size() + places.Count());
    if (bones.Count()) mesh.Skin.reserve(mesh.Vertices.size() + places.Count());
    for (std::size_t i = 0; i < places.Count(); ++i) {
        Vertex vertex;
        vertex.Position = MirroredPoint(places[i]);
        if (normals.Count()) vertex.Normal = MirroredPoint(normals[i]);
        // The picture's vertical axis is turned over: 0.25 becomes 0.75.
        if (pictures.Count()) vertex.UV = {pictures[i][0], 1 - pictures[i][1]};
        // Colours with three numbers get an alpha of 1.
        if (tints.Count()) vertex.Tint = {tints[i][0], tints[i][1], tints[i][2], tints.Width > 3 ? tints[i][3] : 1};
        mesh.Vertices.push_back(vertex);
        if (!bones.Count()) continue;
        BoneWeights& skin = mesh.Skin.emplace_back();
        for (int k = 0; k < 4; ++k) {
            // Fits into a byte because ReadSkin refuses skeletons with more than 256 bones.
            skin.Bones[k] = static_cast<std::uint8_t>(bones[i][k]);
            skin.Weights[k] = weights[i][k];
        }
    }
}

// A part of the mesh, whose vertices begin with `first`.
void GltfMesh::AddTriangles(const std::vector<float>& corners, std::size_t first, Mesh& mesh) {
    const auto start = static_cast<std::uint32_t>(mesh.Indices.size());
    mesh.Indices.reserve(start + corners.size());
    // Mirroring turns triangles inside out, so the second and third corner change places: 0, 1, 2
    // becomes 0, 2, 1. One or two corners left over at the end are ignored.
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3)
        for (const float number : {corners[i], corners[i + 2], corners[i + 1]}) {
            const std::size_t corner = first + static_cast<std::size_t>(number);
            if (corner >= mesh.Vertices.size()) throw std::runtime_error("a triangle has a corner too many");
            mesh.Indices.push_back(static_cast<std::uint32_t>(corner));
        }
    // A part is the index of its first corner and the number of its corners.
    mesh.Parts.push_back({start, static_cast<std::uint32_t>(mesh.Indices.size()) - start});
}

}  // namespace Platform
