#pragma once

#include "platform/render/Mesh.h"

namespace Platform {

// Whether the triangles of the first part enclose bodies without a gap, with their fronts outward: from outside nobody sees them from
// behind.
bool IsClosedBody(const Mesh& mesh);

}  // namespace Platform
