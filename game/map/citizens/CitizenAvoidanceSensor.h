#pragma once

#include <vector>

#include "platform/scene/ComponentType.h"
#include "platform/scene/Object.h"

namespace Game {

// Knows who is near a citizen. Its trigger meets only those of other citizens.
class CitizenAvoidanceSensor : public Platform::Component {
public:
    float Range = 0;                                              // the trigger's radius
    std::vector<Platform::Ref<Platform::Object>> ObjectsInRange;  // other sensors

    void RemoveObject(const Platform::Object& object) { std::erase(ObjectsInRange, &object); }

    void OnTriggerEnter(Platform::Collider& other) override;
    void OnTriggerExit(Platform::Collider& other) override;
    void OnFrame() override;

    COMPONENT(CitizenAvoidanceSensor, Component)
};

}  // namespace Game
