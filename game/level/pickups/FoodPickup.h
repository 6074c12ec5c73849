#pragma once

#include "game/level/pickups/AnimatedPickup.h"

namespace Game {

// Food that is brought to somebody, over whom its picture hangs until then.
class FoodPickup : public AnimatedPickup {
public:
    Platform::Ref<StaticSensor> TargetSensor;  // where it is wanted

    void OnPickedUp() override;
    void OnPickedUpEnded() override;

    void OnStart() override;

    COMPONENT(FoodPickup, AnimatedPickup, TargetSensor)
};

}  // namespace Game
