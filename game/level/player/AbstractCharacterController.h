#pragma once

#include <map>
#include <memory>

#include "game/level/player/HeadlookBehaviour.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Animator;
}

namespace Game {

// A character of a story level: the player, and those who live there.
class AbstractCharacterController : public Platform::Component {
public:
    enum class PlayerBehaviours { Headlook = 0 };

    Platform::Ref<Platform::Animator> Animator;  // of its model; Initialise finds it

    void ActivateBehaviour(PlayerBehaviours type, const BehaviourArgs& args);  // one that is active goes on as it was
    void DeactivateBehaviour(PlayerBehaviours type) { Behaviour(type).Stop(); }
    AbstractBehaviour& Behaviour(PlayerBehaviours type) const { return *playerBehaviours.at(type); }

    void OnCreated() override;
    void OnFrame() override;
    void OnStep() override;
    void OnLate() override;

    COMPONENT(AbstractCharacterController, Platform::Component)

protected:
    virtual void Initialise() {}
    // Each after the behaviours.
    virtual void CharacterUpdate(float /*dt*/) {}       // every frame
    virtual void CharacterFixedUpdate(float /*dt*/) {}  // every step
    virtual void CharacterLateUpdate(float /*dt*/) {}   // when the animation has posed the model

private:
    void UpdateBehaviours(void (AbstractBehaviour::*update)(float));

    std::map<PlayerBehaviours, std::unique_ptr<AbstractBehaviour>> playerBehaviours;  // made after Initialise
};

}  // namespace Game
