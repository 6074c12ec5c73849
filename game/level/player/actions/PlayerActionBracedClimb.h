#pragma once

#include "game/level/player/actions/AbstractPlayerActionClimb.h"

namespace Game {

// With the feet against the wall below the ledge.
class PlayerActionBracedClimb : public AbstractPlayerActionClimb {
public:
    // Units that the clip travels after the jump, ahead and up; seconds of the jump.
    static constexpr float BIG_JUMP_TO_BRACED_DISTANCE = 1.2f, BIG_JUMP_TO_BRACED_HEIGHT = 0.4f, BIG_JUMP_TO_BRACED_DURATION = 0.5f;

    static constexpr float LOCO_CLIMB_MIN_DIST = 1.3f, LOCO_CLIMB_MIN_NOR_SPEED = 0;  // see PlayerActionClimbArgs

    explicit PlayerActionBracedClimb(PlayerController& player)
        : PlayerActionBracedClimb(player, PlayerActions::BracedClimb,
                                  {&PlayerController::ClimbSensor, LOCO_CLIMB_MIN_DIST, LOCO_CLIMB_MIN_NOR_SPEED}) {}

    void Initialise() override;

protected:
    PlayerActionBracedClimb(PlayerController& player, PlayerActions kind, Reach reach)
        : AbstractPlayerActionClimb(player, kind, AnimParameters::Brace, reach) {}

private:
    void JumpBigBegin();

    Vector3 bigJumpToBracedRootMovement = {BIG_JUMP_TO_BRACED_DISTANCE, BIG_JUMP_TO_BRACED_HEIGHT, 0};
};

}  // namespace Game
