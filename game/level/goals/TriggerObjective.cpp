/*
 * Completes the objective when the player first enters the sensor.
 */
#include "game/level/goals/TriggerObjective.h"

#include "game/level/sensors/StaticSensor.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TriggerObjective)

void TriggerObjective::Init() {
    sensor->OnPlayerEnterEvent += Platform::Bind<&TriggerObjective::OnPlayerEnter>(this);
}

void TriggerObjective::OnPlayerEnter() {
    // The exchange sets the flag and returns the old one, so later entries stop here.
    if (std::exchange(triggered, true)) return;
    Complete();
}

}  // namespace Game
