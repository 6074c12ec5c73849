#include "game/level/sensors/StaticSensor.h"

#include <algorithm>

#include "game/level/player/PlayerController.h"
#include "game/level/sensors/DynamicSensor.h"
#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(StaticSensor)

static bool IsPlayersFeet(const Collider& collider) {
    const auto* sensor = collider.Owner().Get<DynamicSensor>();
    return sensor && sensor->SensorID == PlayerController::BOTTOM_SENSOR_ID;
}

StaticSensor& StaticSensor::Below(const Object& object) {
    if (auto* sensor = object.GetBelow<StaticSensor>()) return *sensor;
    throw std::runtime_error(object.Path() + " has no StaticSensor");
}

bool StaticSensor::HasContacts() const {
    return std::any_of(ContactList.begin(), ContactList.end(), [](const auto& contact) { return bool(contact); });
}

void StaticSensor::RemoveContact(const Collider& collider) {
    const auto found = std::find(ContactList.begin(), ContactList.end(), &collider);
    if (found != ContactList.end()) ContactList.erase(found);
}

void StaticSensor::OnTriggerEnter(Collider& other) {
    std::erase_if(ContactList, [](const auto& contact) { return !contact; });
    ContactList.push_back(&other);
    OnTriggerEnterEvent(other);
    if (!OnPlayerEnterEvent.Empty() && IsPlayersFeet(other)) OnPlayerEnterEvent();
}

void StaticSensor::OnTriggerExit(Collider& other) {
    RemoveContact(other);
    OnTriggerExitEvent(other);
    if (!OnPlayerExitEvent.Empty() && IsPlayersFeet(other)) OnPlayerExitEvent();
}

}  // namespace Game
