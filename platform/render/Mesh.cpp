#include "platform/render/Mesh.h"

#include <glm/gtc/constants.hpp>

namespace Platform {
namespace {

// A flat four-sided face, seen from the side that `normal` points to. `right` and `up` are half its sides, as seen from there.
void AddFace(Mesh& mesh, Vector3 centre, Vector3 right, Vector3 up, Vector3 normal) {
    const auto first = static_cast<std::uint32_t>(mesh.Vertices.size());
    for (const Vector2& uv : {Vector2(0, 0), Vector2(0, 1), Vector2(1, 1), Vector2(1, 0)})
        mesh.Vertices.push_back({centre + right * (uv.x * 2 - 1) + up * (uv.y * 2 - 1), normal, uv, {}});
    for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) mesh.Indices.push_back(first + corner);
}

}  // namespace

Bounds Bounds::Transformed(const Matrix4& matrix) const {
    const Vector3 half = (Max - Min) * 0.5f;
    const Vector3 centre(matrix * Vector4(Centre(), 1));
    const Vector3 reach =
        glm::abs(Vector3(matrix[0])) * half.x + glm::abs(Vector3(matrix[1])) * half.y + glm::abs(Vector3(matrix[2])) * half.z;
    return {centre - reach, centre + reach};
}

void Mesh::RecomputeNormals() {
    for (Vertex& vertex : Vertices) vertex.Normal = Vector3(0);
    for (std::size_t i = 0; i + 2 < Indices.size(); i += 3) {
        Vertex &a = Vertices[Indices[i]], &b = Vertices[Indices[i + 1]], &c = Vertices[Indices[i + 2]];
        const Vector3 normal = glm::cross(b.Position - a.Position, c.Position - a.Position);  // as long as the triangle is large
        for (Vertex* corner : {&a, &b, &c}) corner->Normal += normal;
    }
    for (Vertex& vertex : Vertices) {
        const float length = glm::length(vertex.Normal);
        vertex.Normal = length > 0 ? vertex.Normal / length : Vector3(0, 0, -1);
    }
    Changed();
}

const Bounds& Mesh::ComputeBounds() const {
    if (std::exchange(boundsVersion, version) == version) return bounds;
    bounds = Vertices.empty() ? Bounds() : Bounds{Vertices[0].Position, Vertices[0].Position};
    for (const Vertex& vertex : Vertices) {
        bounds.Min = glm::min(bounds.Min, vertex.Position);
        bounds.Max = glm::max(bounds.Max, vertex.Position);
    }
    return bounds;
}

std::shared_ptr<Mesh> Mesh::Quad(Vector2 size) {
    auto mesh = std::make_shared<Mesh>();
    for (const Vector2& uv : {Vector2(1, 0), Vector2(0, 0), Vector2(1, 1), Vector2(0, 1)})
        mesh->Vertices.push_back({Vector3((uv - 0.5f) * size, 0), {0, 0, -1}, uv, {}});
    mesh->Indices = {1, 3, 2, 1, 2, 0};
    return mesh;
}

std::shared_ptr<Mesh> Mesh::Box(Vector3 size) {
    auto mesh = std::make_shared<Mesh>();
    const Vector3 x(size.x / 2, 0, 0), y(0, size.y / 2, 0), z(0, 0, size.z / 2);
    AddFace(*mesh, -z, x, y, {0, 0, -1});
    AddFace(*mesh, z, -x, y, {0, 0, 1});
    AddFace(*mesh, -x, -z, y, {-1, 0, 0});
    AddFace(*mesh, x, z, y, {1, 0, 0});
    AddFace(*mesh, y, x, z, {0, 1, 0});
    AddFace(*mesh, -y, x, -z, {0, -1, 0});
    return mesh;
}

std::shared_ptr<Mesh> Mesh::Sphere(float radius, int segments) {
    auto mesh = std::make_shared<Mesh>();
    const int rings = segments / 2;
    for (int ring = 0; ring <= rings; ++ring)
        for (int segment = 0; segment <= segments; ++segment) {
            const Vector2 uv(static_cast<float>(segment) / static_cast<float>(segments),
                             static_cast<float>(ring) / static_cast<float>(rings));
            const float around = uv.x * glm::two_pi<float>(), up = (uv.y - 0.5f) * glm::pi<float>();
            const Vector3 normal(std::sin(around) * std::cos(up), std::sin(up), -std::cos(around) * std::cos(up));
            mesh->Vertices.push_back({normal * radius, normal, uv, {}});
        }
    const auto row = static_cast<std::uint32_t>(segments + 1);
    for (std::uint32_t ring = 0; ring < static_cast<std::uint32_t>(rings); ++ring)
        for (std::uint32_t segment = 0; segment + 1 < row; ++segment) {
            const std::uint32_t corner = ring * row + segment;
            for (const std::uint32_t index : {corner, corner + row, corner + row + 1, corner, corner + row + 1, corner + 1})
                mesh->Indices.push_back(index);
        }
    return mesh;
}

}  // namespace Platform
