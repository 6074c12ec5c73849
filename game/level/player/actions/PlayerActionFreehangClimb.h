#pragma once

#include "game/level/player/actions/AbstractPlayerActionClimb.h"

namespace Game {

// By the hands alone: there is no wall below the ledge.
class PlayerActionFreehangClimb : public AbstractPlayerActionClimb {
public:
    // Units that each clip travels after it has left the ground, ahead and up, and the seconds in which the rest of the way is made good.
    static constexpr float STAND_TO_FREEHANG_DISTANCE = 0.6f, STAND_TO_FREEHANG_HEIGHT = 1.92f, STAND_TO_FREEHANG_DURATION = 0.35f;
    static constexpr float LOCO_TO_FREEHANG_DISTANCE = 1.6f, LOCO_TO_FREEHANG_HEIGHT = 1.95f, LOCO_TO_FREEHANG_DURATION = 0.4f;
    static constexpr float BIG_JUMP_TO_FREEHANG_DISTANCE = 1.225f, BIG_JUMP_TO_FREEHANG_HEIGHT = 0.375f,
                           BIG_JUMP_TO_FREEHANG_DURATION = 0.5f;

    static constexpr float LOCO_CLIMB_MIN_DIST = 1.3f, LOCO_CLIMB_MIN_NOR_SPEED = 0.3f;  // see PlayerActionClimbArgs

    explicit PlayerActionFreehangClimb(PlayerController& player)
        : PlayerActionFreehangClimb(player, PlayerActions::FreehangClimb,
                                    {&PlayerController::ClimbSensor, LOCO_CLIMB_MIN_DIST, LOCO_CLIMB_MIN_NOR_SPEED}) {}

    void Initialise() override;

protected:
    PlayerActionFreehangClimb(PlayerController& player, PlayerActions kind, Reach reach)
        : AbstractPlayerActionClimb(player, kind, AnimParameters::Freehang, reach) {}

private:
    void ArmAdditiveTween(Vector3 animRootMovement, float duration);
    void JumpBigBegin();

    Vector3 standToFreehangRootMovement = {STAND_TO_FREEHANG_DISTANCE, STAND_TO_FREEHANG_HEIGHT, 0};
    Vector3 locoToFreehangRootMovement = {LOCO_TO_FREEHANG_DISTANCE, LOCO_TO_FREEHANG_HEIGHT, 0};
    Vector3 bigJumpToFreehangRootMovement = {BIG_JUMP_TO_FREEHANG_DISTANCE, BIG_JUMP_TO_FREEHANG_HEIGHT, 0};
};

}  // namespace Game
