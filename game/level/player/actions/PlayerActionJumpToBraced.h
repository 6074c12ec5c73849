#pragma once

#include "game/level/player/actions/PlayerActionBracedClimb.h"
#include "platform/animation/Animator.h"

namespace Game {

// Across a gap to a ledge with a wall below it.
class PlayerActionJumpToBraced : public PlayerActionBracedClimb {
public:
    static constexpr float JUMP_MIN_DIST = 1, JUMP_MIN_NOR_SPEED = 0;  // see PlayerActionClimbArgs

    explicit PlayerActionJumpToBraced(PlayerController& player)
        : PlayerActionBracedClimb(player, PlayerActions::JumpToBraced,
                                  {&PlayerController::BigJumpSensor, JUMP_MIN_DIST, JUMP_MIN_NOR_SPEED}) {}

    void Start(const PlayerActionArgs& args) override {
        Animator().Set(AnimParameters::JumpBig, true);
        PlayerActionBracedClimb::Start(args);
    }
    void Stop() override {
        Animator().Set(AnimParameters::JumpBig, false);
        PlayerActionBracedClimb::Stop();
    }
};

}  // namespace Game
