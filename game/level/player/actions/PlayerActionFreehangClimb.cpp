/*
 * Ties the climb by the hands to its clips. Each way of getting to the ledge arms a take-off with
 * the travel and the duration of its own clip, and collision is switched off on the way. Leaving
 * the climbing or the running clip ends the action, and Stop brings collision back.
 */
#include "game/level/player/actions/PlayerActionFreehangClimb.h"

#include "game/level/player/PlayerAudio.h"

namespace Game {

void PlayerActionFreehangClimb::Initialise() {
    AbstractPlayerActionClimb::Initialise();
    ClimbUpRequestNodes = {AnimNodes::FreehangIdle, AnimNodes::FreehangStandToFreehang, AnimNodes::FreehangJumpToFreehang,
                           AnimNodes::FreehangLocomotionToFreehang};
    RegisterAnimationStartCallback(AnimNodes::FreehangStandToFreehang,
                                   [this] { ArmAdditiveTween(standToFreehangRootMovement, STAND_TO_FREEHANG_DURATION); });
    RegisterAnimationStartCallback(AnimNodes::FreehangLocomotionToFreehang,
                                   [this] { ArmAdditiveTween(locoToFreehangRootMovement, LOCO_TO_FREEHANG_DURATION); });
    RegisterAnimationStartCallback(AnimNodes::JumpBigBlend, [this] { JumpBigBegin(); });
    RegisterEventCallback("HandleLandingImpact", [this] { TouchDown(); });
    // The big jump keeps collision until its clip is left; the other two lose it at take-off.
    RegisterLeaveAnimationCallback(AnimNodes::JumpBigBlend, [this] { Player.IsCollisionIgnored = true; });
    RegisterLeaveAnimationCallback(AnimNodes::FreehangClimb, [this] { Stop(); });
    RegisterLeaveAnimationCallback(AnimNodes::FreehangRun, [this] { Stop(); });
}

void PlayerActionFreehangClimb::ArmAdditiveTween(Vector3 animRootMovement, float duration) {
    // Movement and duration are copied, because the take-off runs after this call has returned.
    ArmClimbJump([=, this](Vector3 goal) {
        BeginAdditivePositionTween(goal, animRootMovement, duration);
        // Not before the take-off: until then the player needs the ground.
        Player.IsCollisionIgnored = true;
    });
}

void PlayerActionFreehangClimb::JumpBigBegin() {
    Sounds().JumpGrunt.PlayAsSFX();
    ArmClimbJump([this](Vector3 goal) { BeginAbsolutePositionTween(goal, bigJumpToFreehangRootMovement, BIG_JUMP_TO_FREEHANG_DURATION); });
}

}  // namespace Game
