#pragma once

#include "game/level/pickups/Pickup.h"

namespace Game {

class PickupAnimationController;

// Goes with a clip, played by the controller on it or below. Without one it stays.
class AnimatedPickup : public Pickup {
public:
    void OnPickedUp() override;
    void OnCreated() override;

    COMPONENT(AnimatedPickup, Pickup)

private:
    Platform::Ref<PickupAnimationController> AnimationController;
};

}  // namespace Game
