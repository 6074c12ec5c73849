#pragma once

#include "platform/core/Maths.h"
#include "platform/render/Mesh.h"

namespace Platform {

// The room that a view shows, for leaving out what lies outside.
class Frustum {
public:
    explicit Frustum(const Matrix4& viewProjection) {
        const Matrix4 rows = glm::transpose(viewProjection);
        for (int axis = 0; axis < 3; ++axis) {
            planes[axis * 2] = rows[3] + rows[axis];
            planes[axis * 2 + 1] = rows[3] - rows[axis];
        }
    }
    // False only when the whole box lies beyond one side.
    bool Touches(const Bounds& box) const {
        for (const Vector4& plane : planes) {
            const Vector3 nearest(plane.x > 0 ? box.Max.x : box.Min.x, plane.y > 0 ? box.Max.y : box.Min.y,
                                  plane.z > 0 ? box.Max.z : box.Min.z);
            if (glm::dot(Vector3(plane), nearest) + plane.w < 0) return false;
        }
        return true;
    }

private:
    Vector4 planes[6];
};

}  // namespace Platform
