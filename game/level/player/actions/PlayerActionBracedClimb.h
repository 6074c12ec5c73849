#pragma once

#include "game/level/player/actions/AbstractPlayerActionClimb.h"

namespace Game {

// With the feet against the wall below the ledge.
class PlayerActionBracedClimb : public AbstractPlayerActionClimb {
public:
    static constexpr Platform::Vector3 BIG_JUMP_TO_BRACED = {1.2f, 0.4f, 0};  // what the clip travels after the jump
    static constexpr float BIG_JUMP_TO_BRACED_DURATION = 0.5f;                // seconds of the jump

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
};

}  // namespace Game
