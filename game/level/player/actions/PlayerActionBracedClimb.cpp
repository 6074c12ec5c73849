/*
 * Ties the climb with the feet on the wall to its clips. The start of a run or of a big jump arms
 * the take-off, and the start of the climbing clip hands over to the base class. Leaving the run
 * or the climb ends the action.
 */
#include "game/level/player/actions/PlayerActionBracedClimb.h"

#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"

namespace Game {

void PlayerActionBracedClimb::Initialise() {
    AbstractPlayerActionClimb::Initialise();
    ClimbUpRequestNodes = {AnimNodes::BracedIdle, AnimNodes::BracedJumpToBraced, AnimNodes::BracedRun,
                           AnimNodes::BracedLocomotionToBracedRun};
    // The runs arm no tween: their take-off just plays the sound and clears the planner's step.
    RegisterAnimationStartCallback(AnimNodes::BracedRun, [this] { ArmClimbJump(); });
    RegisterAnimationStartCallback(AnimNodes::BracedLocomotionToBracedRun, [this] { ArmClimbJump(); });
    RegisterAnimationStartCallback(AnimNodes::JumpBigBlend, [this] { JumpBigBegin(); });
    RegisterAnimationStartCallback(AnimNodes::BracedClimb, [this] { ClimbBegin(); });
    RegisterLeaveAnimationCallback(AnimNodes::JumpBigBlend, [this] { AnimatorController().ResetMoveDeltaMultipliers(); });
    RegisterLeaveAnimationCallback(AnimNodes::BracedRun, [this] { Stop(); });
    RegisterLeaveAnimationCallback(AnimNodes::BracedClimb, [this] { Stop(); });
}

void PlayerActionBracedClimb::JumpBigBegin() {
    Sounds().JumpGrunt.PlayAsSFX();
    // The grunt comes with the start of the clip, the tween only with its take-off event.
    ArmClimbJump([this](Vector3 goal) { BeginAbsolutePositionTween(goal, bigJumpToBracedRootMovement, BIG_JUMP_TO_BRACED_DURATION); });
}

}  // namespace Game
