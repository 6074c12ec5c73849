/*
 * Updates the notices from a copy of the list, since an update may add others, then drops those
 * gone or inactive.
 */
#include "engine/framework/debug/DebugNotifications.h"

namespace Engine {

void DebugNotifications::Update(float dt) {
    for (const auto& notice : std::vector(notifications))
        if (notice) notice->GameLateUpdate(dt);
    std::erase_if(notifications, [](const auto& notice) { return !notice || !notice->IsActive; });
}

}  // namespace Engine
