#pragma once

#include "platform/physics/Physics.h"

namespace Platform {

// The nearest thing on the way that one could stand on or run into: triggers don't count.
RayHit FindSolid(Vector3 from, Vector3 direction, float length);

}  // namespace Platform
