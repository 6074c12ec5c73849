#include "game/map/citizens/CitizenAvoidanceSensor.h"

#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CitizenAvoidanceSensor)

void CitizenAvoidanceSensor::OnTriggerEnter(Platform::Collider& other) {
    RemoveObject(other.Owner());
    ObjectsInRange.push_back(&other.Owner());
}

void CitizenAvoidanceSensor::OnTriggerExit(Platform::Collider& other) {
    RemoveObject(other.Owner());
}

// Who goes indoors or leaves sends no exit.
void CitizenAvoidanceSensor::OnFrame() {
    std::erase_if(ObjectsInRange, [this](const auto& object) {
        if (object && object->Shown()) return false;
        if (auto* sensor = object ? object->template Get<CitizenAvoidanceSensor>() : nullptr) sensor->RemoveObject(Owner());
        return true;
    });
}

}  // namespace Game
