/*
 * Raises its event with the index when the player enters the sensor.
 */
#include "game/level/goals/VUVProgressTracker.h"

#include "game/level/sensors/StaticSensor.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VUVProgressTracker)

void VUVProgressTracker::OnCreated() {
    StaticSensor::Below(Owner()).OnPlayerEnterEvent += Platform::Bind<&VUVProgressTracker::SendEvent>(this);
}

void VUVProgressTracker::SendEvent() {
    ProgressTrackerEvent(index);
    // Comes after the event, so that listeners are told while the object is still active.
    Owner().SetActive(false);
}

}  // namespace Game
