#pragma once

#include <vector>

#include "engine/framework/game/AbstractController.h"

namespace Engine {

// Controllers that show notices to developers, outside of every state: they get their late updates here, and are forgotten once they have
// ended.
class DebugNotifications : public Platform::Referable {
public:
    void AddNotification(AbstractController& controller) { notifications.push_back(&controller); }
    void Update(float dt);

protected:
    std::vector<Platform::Ref<AbstractController>> notifications;  // the oldest first
};

}  // namespace Engine
