#pragma once

#include "engine/ui/tween/Ease.h"
#include "game/level/player/AbstractBehaviour.h"

namespace Platform {
class Object;
}

namespace Game {

struct HeadlookBehaviourArgs : BehaviourArgs {
    explicit HeadlookBehaviourArgs(Platform::Object* target, bool instant = false);

    Platform::Ref<Platform::Object> Target;
    bool Instant;  // without a turn of the head
};

// Turns the neck and the head of a character to what it looks at, after the animation has posed them. What lies behind it, it doesn't look
// at. The player is followed with the eyes; anything else is first looked at calmly.
class HeadlookBehaviour : public AbstractBehaviour {
public:
    static constexpr float MAX_ROTATION_VELOCITY = 160;  // degrees a second
    static constexpr float MAX_HEADLOOK_ANGLE = 90;      // degrees to either side

    using AbstractBehaviour::AbstractBehaviour;

    void Initialise() override;                      // the model has to have a head and a neck, or nothing turns
    void Start(const BehaviourArgs& args) override;  // HeadlookBehaviourArgs
    void SetTarget(Platform::Object* newTarget, bool instant = false);
    void Stop() override { SetTarget(nullptr); }  // it ends when the head is back where the animation has it

    void LateUpdate(float dt) override;

private:
    void CalculateHeadlookValues();

    Platform::Ref<Platform::Object> head, neck, target;
    Platform::Vector3 neckForward = {0, 0, 1}, headForward = {0, 0, 1};  // as the animation has them
    Platform::Quaternion previousNeckRotation = {1, 0, 0, 0}, previousHeadLocalRotation = {1, 0, 0, 0};
    Platform::Quaternion startNeck = {1, 0, 0, 0}, startHead = {1, 0, 0, 0}, neckGoal = {1, 0, 0, 0}, headGoal = {1, 0, 0, 0};
    float lerpTime = 0, lerpTimer = 0;  // seconds
    bool alwaysTrack = false;
    Engine::EasingFunction easeFunc;
};

}  // namespace Game
