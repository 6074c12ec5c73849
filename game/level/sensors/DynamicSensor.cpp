#include "game/level/sensors/DynamicSensor.h"

#include <algorithm>

#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(DynamicSensor)

bool DynamicSensor::Watches(const Collider& collider) const {
    return std::find(WatchingList.begin(), WatchingList.end(), &collider) != WatchingList.end();
}

void DynamicSensor::OnTriggerEnter(Collider& other) {
    StaticSensor::OnTriggerEnter(other);
    if (Watches(other)) OnWatchedColliderEnter(other);
}

void DynamicSensor::OnTriggerExit(Collider& other) {
    StaticSensor::OnTriggerExit(other);
    if (Watches(other)) OnWatchedColliderExit(other);
}

}  // namespace Game
