#pragma once

#include "game/level/pickups/AnimatedPickup.h"

namespace Game {

// Food that is brought to somebody.
class FoodPickup : public AnimatedPickup {
public:
    Platform::Ref<StaticSensor> TargetSensor;  // where it is wanted

    void OnPickedUpEnded() override;

    COMPONENT(FoodPickup, AnimatedPickup, TargetSensor)
};

}  // namespace Game
