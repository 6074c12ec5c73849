#pragma once

#include "platform/core/Maths.h"
#include "platform/core/Ref.h"

namespace Platform {
class Animator;
}

namespace Game {

// What a behaviour is started with; each kind derives its own.
struct BehaviourArgs {
    virtual ~BehaviourArgs() = default;
};

// Something that a character does beside its moves, such as following somebody with the eyes. The character has one of each kind, and
// starts and stops it by its name.
class AbstractBehaviour {
public:
    explicit AbstractBehaviour(Platform::Animator* animator);
    virtual ~AbstractBehaviour() = default;

    bool Active() const { return active; }

    virtual void Initialise() {}  // once, when the character is there
    virtual void Start(const BehaviourArgs& /*args*/) { active = true; }
    virtual void Stop() { active = false; }

    // Called whether it is active or not: every frame, every step, and after the animation has posed the character.
    virtual void Update(float /*dt*/) {}
    virtual void FixedUpdate(float /*dt*/) {}
    virtual void LateUpdate(float /*dt*/) {}

protected:
    Platform::Vector3 Position() const;  // of the character's model

    const Platform::Ref<Platform::Animator> Animator;  // of that; may be none
    bool active = false;
};

}  // namespace Game
