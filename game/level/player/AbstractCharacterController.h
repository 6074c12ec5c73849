#pragma once

#include "scene/ComponentType.h"

namespace Platform {
class Animator;
}

namespace Game {

// A character of a story level: the player, and those who live there.
class AbstractCharacterController : public Platform::Component {
public:
    Platform::Ref<Platform::Animator> Animator;  // of its model; found by Initialise

    void OnCreated() override { Initialise(); }
    void OnFrame() override;
    void OnLate() override;
    void OnStep() override;

    COMPONENT(AbstractCharacterController, Platform::Component)

protected:
    virtual void Initialise() {}
    virtual void CharacterUpdate(float /*dt*/) {}
    virtual void CharacterLateUpdate(float /*dt*/) {}
    virtual void CharacterFixedUpdate(float /*dt*/) {}
};

}  // namespace Game
