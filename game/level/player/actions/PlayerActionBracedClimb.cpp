#include "game/level/player/actions/PlayerActionBracedClimb.h"

#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"

namespace Game {

void PlayerActionBracedClimb::Initialise() {
    AbstractPlayerActionClimb::Initialise();
    ClimbUpRequestNodes = {Nodes::BracedIdle, Nodes::BracedJumpToBraced, Nodes::BracedRun, Nodes::BracedLocomotionToBracedRun};
    RegisterAnimationStartCallback(Nodes::BracedRun, [this] { ArmClimbJump(); });
    RegisterAnimationStartCallback(Nodes::BracedLocomotionToBracedRun, [this] { ArmClimbJump(); });
    RegisterAnimationStartCallback(Nodes::JumpBigBlend, [this] { JumpBigBegin(); });
    RegisterAnimationStartCallback(Nodes::BracedClimb, [this] { ClimbBegin(); });
    RegisterLeaveAnimationCallback(Nodes::JumpBigBlend, [this] { AnimatorController().ResetMoveDeltaMultipliers(); });
    RegisterLeaveAnimationCallback(Nodes::BracedRun, [this] { Stop(); });
    RegisterLeaveAnimationCallback(Nodes::BracedClimb, [this] { Stop(); });
}

void PlayerActionBracedClimb::JumpBigBegin() {
    Sounds().JumpGrunt.PlayAsSFX();
    ArmClimbJump([this](Vector3 goal) { BeginAbsolutePositionTween(goal, BIG_JUMP_TO_BRACED, BIG_JUMP_TO_BRACED_DURATION); });
}

}  // namespace Game
