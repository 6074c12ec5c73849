#pragma once

#include <string>

#include "game/level/player/PlayerAnimationDefines.h"
#include "platform/core/Event.h"
#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Animator;
}

namespace Game {

// Stands on a character's model, between its animator and whoever moves the character. It keeps the way that the animation wants to make,
// passes on what the clips tell, and answers where in its movements the model is.
class CharacterAnimatorController : public Platform::Component {
public:
    Platform::Event<const std::string&> OnAnimEvent;

    // Of the last animation step, in the world and already scaled.
    Platform::Vector3 LastFramePosition = {0, 0, 0}, LastFrameDeltaPosition = {0, 0, 0};
    Platform::Quaternion LastFrameRotation = {1, 0, 0, 0};
    bool IgnoreRootAnimationPositions = false;  // the body flies on, whatever the animation does

    Platform::Animator* Animator() const;
    void SetSpeed(float speed);  // of all movements; 1 is normal

    // Stretch the way that the animation makes, so that it ends where it should.
    void SetMoveDeltaMultiplierX(float multiplier) { moveDeltaMultiplier.x = multiplier; }
    void SetMoveDeltaMultiplierY(float multiplier) { moveDeltaMultiplier.y = multiplier; }
    void SetMoveDeltaMultiplierZ(float multiplier) { moveDeltaMultiplier.z = multiplier; }
    float MoveDeltaMultiplierX() const { return moveDeltaMultiplier.x; }
    float MoveDeltaMultiplierY() const { return moveDeltaMultiplier.y; }
    float MoveDeltaMultiplierZ() const { return moveDeltaMultiplier.z; }
    void ResetMoveDeltaMultipliers() { moveDeltaMultiplier = {1, 1, 1}; }

    // Hashes of states, see PlayerAnimationDefines. While one state fades into the next, the model is from the first, into the second and
    // at neither.
    bool TestAnim(int state) const;  // in any way
    bool TestAtAnim(int state) const;
    bool TestIntoAnim(int state) const;
    bool TestFromAnim(int state) const;
    bool TestAtOrIntoAnim(int state) const { return TestAtAnim(state) || TestIntoAnim(state); }
    bool TestAtOrFromAnim(int state) const { return TestAtAnim(state) || TestFromAnim(state); }

    void HandleAnimationEvent(const std::string& evt) { OnAnimEvent.Raise(evt); }  // called by the clips

    void OnStart() override;
    void OnRootMotion(const Platform::RootMotion& motion) override;

    COMPONENT(CharacterAnimatorController, Platform::Component, HandleAnimationEvent)

private:
    Platform::Vector3 moveDeltaMultiplier = {1, 1, 1};
};

// The avatars' one.
class PlayerAnimatorController : public CharacterAnimatorController {
public:
    using AnimationDefines = PlayerAnimationDefines;  // what their animators understand

    COMPONENT(PlayerAnimatorController, CharacterAnimatorController)
};

}  // namespace Game
