#pragma once

#include <memory>

#include "game/level/player/HeadlookBehaviour.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Loop.h"

namespace Platform {
class Animator;
}

namespace Game {

// A character of a story level: the player, and those who live there.
class AbstractCharacterController : public Platform::Component {
public:
    Platform::Ref<Platform::Animator> Animator;   // of its model; Initialise finds it
    std::unique_ptr<HeadlookBehaviour> Headlook;  // made after Initialise

    void OnCreated() override;
    void OnStep() override { CharacterFixedUpdate(Platform::Time::Delta()); }
    void OnLate() override { Headlook->LateUpdate(Platform::Time::Delta()); }

    COMPONENT(AbstractCharacterController, Platform::Component)

protected:
    virtual void Initialise() {}
    virtual void CharacterFixedUpdate(float /*dt*/) {}
};

}  // namespace Game
