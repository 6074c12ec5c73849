#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// On a trigger volume: water in which the player drowns. The object stands at the height of its surface.
class DeathWaterSurface : public Platform::Component {
public:
    void OnTriggerEnter(Platform::Collider& other) override;
    void OnTriggerStay(Platform::Collider& other) override;  // nobody rests in it

    COMPONENT(DeathWaterSurface, Platform::Component)
};

}  // namespace Game
