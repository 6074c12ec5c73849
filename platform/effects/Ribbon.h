#pragma once

#include <vector>

#include "platform/render/Mesh.h"

namespace Platform {

class Camera;

// A band through points in the world that turns its flat side to the camera: the shape of lines and trails.
class Ribbon {
public:
    struct Point {
        Vector3 Position;
        float Width;
        Color Tint;
    };
    std::vector<Point> Points;

    void RoundCorners();
    // The texture runs once along the whole way; the material's scale repeats it.
    void Build(Mesh& mesh, const Camera& camera) const;

    static Bounds BoundsOf(const std::vector<Vector3>& points, float width);
};

}  // namespace Platform
