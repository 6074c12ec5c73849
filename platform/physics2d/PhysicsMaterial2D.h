#pragma once

#include "platform/resources/Resource.h"

namespace Platform {

class Resources;

// How a surface takes a hit. Files end in ".surface": {"bounce": 1, "friction": 0}. Colliders share one.
class PhysicsMaterial2D : public Resource {
public:
    float Bounce = 0;       // share of the speed that comes back; of two surfaces the larger one counts
    float Friction = 0.4f;  // 0 = ice; of two surfaces the geometric mean counts

    static void AddKind(Resources& resources);
};

}  // namespace Platform
