#pragma once

#include <vector>

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Collider;
}

namespace Game {

// Notices what enters the trigger volume on its object, above all the player. Most things of a level that wait for the player have one.
class StaticSensor : public Platform::Component {
public:
    // The first one on this object or below; throws when there is none.
    static StaticSensor& Below(const Platform::Object& object);

    Platform::Event<Platform::Collider&> OnTriggerEnterEvent, OnTriggerExitEvent;
    Platform::Event<> OnPlayerEnterEvent, OnPlayerExitEvent;  // the player's bottom sensor alone

    // What is inside, in the order of entering: up to date before any event. What has been destroyed reads as none.
    std::vector<Platform::Ref<Platform::Collider>> ContactList;
    bool HasContacts() const;
    void RemoveContact(const Platform::Collider& collider);  // for those that hide while they are touched

    void OnTriggerEnter(Platform::Collider& other) override;
    void OnTriggerExit(Platform::Collider& other) override;

    COMPONENT(StaticSensor, Platform::Component)
};

}  // namespace Game
