#pragma once

#include "game/level/sensors/StaticSensor.h"

namespace Game {

// A sensor that something moving carries. It can also watch for certain colliders.
class DynamicSensor : public StaticSensor {
public:
    int SensorID = 0;  // the player's sensor for the ground has PlayerController::BOTTOM_SENSOR_ID

    std::vector<Platform::Ref<Platform::Collider>> WatchingList;
    Platform::Callback<void(Platform::Collider&)> OnWatchedColliderEnter, OnWatchedColliderExit;

    void OnTriggerEnter(Platform::Collider& other) override;
    void OnTriggerExit(Platform::Collider& other) override;

    COMPONENT(DynamicSensor, StaticSensor, SensorID)

private:
    bool Watches(const Platform::Collider& collider) const;
};

}  // namespace Game
