#include "effects/Ribbon.h"

#include <algorithm>
#include <glm/gtx/spline.hpp>

#include "render/Camera.h"
#include "scene/Object.h"

namespace Platform {
namespace {

constexpr int PIECES = 6;               // of a rounded part between two points
constexpr float NEAR_NOTHING = 1e-10f;  // squared

Vector3 Unit(Vector3 way, Vector3 otherwise) {
    return glm::dot(way, way) > NEAR_NOTHING ? glm::normalize(way) : otherwise;
}

}  // namespace

void Ribbon::RoundCorners() {
    if (Points.size() < 3) return;
    std::vector<Point> rounded;
    const int last = static_cast<int>(Points.size()) - 1;
    const auto at = [&](int i) { return Points[std::clamp(i, 0, last)]; };
    for (int i = 0; i < last; ++i)
        for (int piece = 0; piece < PIECES; ++piece) {
            const float part = static_cast<float>(piece) / PIECES;
            rounded.push_back({glm::catmullRom(at(i - 1).Position, at(i).Position, at(i + 1).Position, at(i + 2).Position, part),
                               glm::mix(at(i).Width, at(i + 1).Width, part), Maths::Lerp(at(i).Tint, at(i + 1).Tint, part)});
        }
    rounded.push_back(Points.back());
    Points = std::move(rounded);
}

void Ribbon::Build(Mesh& mesh, const Camera& camera) const {
    mesh.Vertices.clear();
    mesh.Indices.clear();
    const Transform& eye = camera.Owner().Transform;
    float way = 0;
    Vector3 side = eye.Up();
    for (std::size_t i = 0; i < Points.size(); ++i) {
        const Vector3 here = Points[i].Position;
        const Vector3 before = here - Points[i ? i - 1 : 0].Position, after = Points[std::min(i + 1, Points.size() - 1)].Position - here;
        const Vector3 in = Unit(before, Unit(after, eye.Right())), out = Unit(after, in);
        const Vector3 along = Unit(in + out, in);
        const Vector3 towards = camera.orthographic ? -eye.Forward() : eye.Position() - here;
        side = Unit(glm::cross(along, towards), side);
        way += glm::length(before);
        // At a corner the band is as wide as elsewhere only when the cut across is longer.
        const Vector3 half = side * (Points[i].Width / 2 / std::max(glm::dot(along, in), 0.5f));
        const Vector3 normal = Unit(towards, {0, 0, -1});
        mesh.Vertices.push_back({here - half, normal, {way, 0}, Points[i].Tint});
        mesh.Vertices.push_back({here + half, normal, {way, 1}, Points[i].Tint});
        if (i == 0) continue;
        const auto first = static_cast<std::uint32_t>(i * 2 - 2);
        for (const std::uint32_t corner : {0, 1, 3, 0, 3, 2}) mesh.Indices.push_back(first + corner);
    }
    if (way > 0)
        for (Vertex& vertex : mesh.Vertices) vertex.UV.x /= way;
    mesh.Changed();
}

Bounds Ribbon::BoundsOf(const std::vector<Vector3>& points, float width) {
    if (points.empty()) return {};
    Bounds bounds{points[0], points[0]};
    for (const Vector3& point : points) {
        bounds.Min = glm::min(bounds.Min, point);
        bounds.Max = glm::max(bounds.Max, point);
    }
    return {bounds.Min - width, bounds.Max + width};
}

}  // namespace Platform
