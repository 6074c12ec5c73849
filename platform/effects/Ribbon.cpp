/*
 * Turns a list of points into a flat band of triangles that faces a camera, and works out the box
 * round such a band. Build reads Points and rewrites the given mesh from scratch. RoundCorners may
 * be run before it: it replaces Points by a denser list on a smooth curve, so running it twice
 * rounds what is already rounded.
 */
#include "platform/effects/Ribbon.h"

#include <algorithm>
#include <glm/gtx/spline.hpp>

#include "platform/render/Camera.h"
#include "platform/scene/Object.h"

namespace Platform {
namespace {

constexpr int PIECES = 6;               // of a rounded part between two points
constexpr float NEAR_NOTHING = 1e-10f;  // squared

// The limit is compared with a squared length, so a way shorter than about 0.00001 units counts as
// none and is never normalized.
Vector3 Unit(Vector3 way, Vector3 otherwise) {
    return glm::dot(way, way) > NEAR_NOTHING ? glm::normalize(way) : otherwise;
}

}  // namespace

void Ribbon::RoundCorners() {
    if (Points.size() < 3) return;
    std::vector<Point> rounded;
    const int last = static_cast<int>(Points.size()) - 1;
    // Past either end the end point stands in for the missing neighbour: with 3 points, at(-1) is
    // point 0 and at(3) is point 2.
    const auto at = [&](int i) { return Points[std::clamp(i, 0, last)]; };
    for (int i = 0; i < last; ++i)
        for (int piece = 0; piece < PIECES; ++piece) {
            const float part = static_cast<float>(piece) / PIECES;
            rounded.push_back({glm::catmullRom(at(i - 1).Position, at(i).Position, at(i + 1).Position, at(i + 2).Position, part),
                               glm::mix(at(i).Width, at(i + 1).Width, part), Maths::Lerp(at(i).Tint, at(i + 1).Tint, part)});
        }
    // The pieces stop at 5/6 of each part, so the very last point has to be added here. 3 points
    // become 2 * 6 + 1 = 13.
    rounded.push_back(Points.back());
    Points = std::move(rounded);
}

void Ribbon::Build(Mesh& mesh, const Camera& camera) const {
    mesh.Vertices.clear();
    mesh.Indices.clear();
    const Transform& eye = camera.Owner().Transform;
    float way = 0;
    Vector3 side = eye.Up();
    // Adds the two edge vertices of the band at a point. Where the band runs straight at the eye
    // the cross product vanishes, and the side of the cut before is kept so that the band does not
    // twist.
    const auto cut = [&](const Point& point, Vector3 along, float longer) {
        const Vector3 towards = camera.orthographic ? -eye.Forward() : eye.Position() - point.Position;
        side = Unit(glm::cross(along, towards), side);
        const Vector3 half = side * (point.Width / 2 * longer), normal = Unit(towards, {0, 0, -1});
        mesh.Vertices.push_back({point.Position - half, normal, {way, 0}, point.Tint});
        mesh.Vertices.push_back({point.Position + half, normal, {way, 1}, point.Tint});
    };
    for (std::size_t i = 0; i < Points.size(); ++i) {
        const Vector3 before = Points[i].Position - Points[i ? i - 1 : 0].Position;
        const Vector3 after = Points[std::min(i + 1, Points.size() - 1)].Position - Points[i].Position;
        // The first point has no way before it and the last none after it, so each direction falls
        // back on the other. Points that coincide are covered likewise.
        const Vector3 in = Unit(before, Unit(after, eye.Right())), out = Unit(after, in);
        way += glm::length(before);
        if (glm::dot(in, out) < 0) {  // it turns back: one piece ends here and the next begins
            cut(Points[i], in, 1);
            cut(Points[i], out, 1);
        } else {
            // Only turns up to a right angle come here, so the sum is never zero. At a right angle
            // the cut lies 45 degrees off, and 1 / 0.707 makes it 1.41 times as long.
            const Vector3 along = glm::normalize(in + out);
            cut(Points[i], along, 1 / glm::dot(along, in));  // aslant, so the band keeps its width round the corner
        }
    }
    // Each cut added two vertices, so 3 cuts give 6 vertices and first takes the values 0 and 2.
    for (std::uint32_t first = 0; first + 3 < mesh.Vertices.size(); first += 2)
        for (const std::uint32_t corner : {0, 1, 3, 0, 3, 2}) mesh.Indices.push_back(first + corner);
    // The way is 0 when all points coincide; dividing by it would spoil the coordinates.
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
    // Half a width reaches the edge of a straight band; the whole one also covers the longer cuts
    // at corners.
    return {bounds.Min - width, bounds.Max + width};
}

}  // namespace Platform
