#pragma once

#include "platform/physics/Bullet.h"

namespace Platform {

// How far two shapes are apart, for the sources of this folder.
struct Gap {
    float Distance = 0;          // below 0 when one is in the other
    Vector3 Normal = {0, 1, 0};  // points to the first shape
};

// From a convex shape to the nearest part of an object; none when it is further than `reach`.
std::optional<Gap> FindGap(const btConvexShape& shape, const btTransform& pose, const btCollisionObject& object, float reach);

// Whether two objects share some space. Two meshes never do.
bool Overlap(const btCollisionObject& a, const btCollisionObject& b);

}  // namespace Platform
