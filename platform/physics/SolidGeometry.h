#pragma once

#include <vector>

#include "platform/core/Maths.h"

namespace Platform {

// The surfaces of all solids that nothing carries and that reach into this box: three corners a triangle, facing any way.
std::vector<Vector3> FindFixedTriangles(Vector3 min, Vector3 max);

}  // namespace Platform
