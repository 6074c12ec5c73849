/*
 * Casts a ray anew from just behind each trigger that it hits, until it meets a solid, has used up
 * the length or has spent eight tries.
 */
#include "platform/physics/FindSolid.h"

#include "platform/physics/Collider.h"

namespace Platform {

RayHit FindSolid(Vector3 from, Vector3 direction, float length) {
    constexpr float JUST_BEHIND = 0.001f;
    float gone = 0;
    for (int tries = 0; tries < 8 && gone < length; ++tries) {
        RayHit hit = Physics::Get().Raycast(from + direction * gone, direction, length - gone);
        if (!hit) break;
        // Each try measures from its own start: 1.5 after 2 already gone makes 3.5.
        hit.Distance += gone;
        if (!hit.Collider->IsTrigger) return hit;
        gone = hit.Distance + JUST_BEHIND;
    }
    return {};
}

}  // namespace Platform
