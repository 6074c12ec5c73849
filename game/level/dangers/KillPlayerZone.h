#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// On a trigger volume: deadly. One lies under every level, for those who fall.
class KillPlayerZone : public Platform::Component {
public:
    void OnTriggerEnter(Platform::Collider& other) override { Kill(other); }
    void OnTriggerStay(Platform::Collider& other) override { Kill(other); }  // a player who is busy can't die at once

    COMPONENT(KillPlayerZone, Platform::Component)

private:
    static void Kill(Platform::Collider& other);
};

}  // namespace Game
