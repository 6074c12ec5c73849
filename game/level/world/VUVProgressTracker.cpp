/*
 * Reports its index as progress when the player enters the sensor below this object, and then
 * switches the object off.
 */
#include "level/world/VUVProgressTracker.h"

#include "level/world/StaticSensor.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VUVProgressTracker)

void VUVProgressTracker::OnCreated() {
    StaticSensor::Below(Owner()).OnPlayerEnterEvent += Platform::Bind<&VUVProgressTracker::SendEvent>(this);
}

void VUVProgressTracker::SendEvent() {
    ProgressTrackerEvent(index);
    Owner().SetActive(false);
}

}  // namespace Game
