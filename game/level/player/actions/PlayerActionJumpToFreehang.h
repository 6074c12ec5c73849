#pragma once

#include "game/level/player/actions/PlayerActionFreehangClimb.h"
#include "platform/animation/Animator.h"

namespace Game {

// Across a gap to a ledge without a wall. It begins whatever lies below: who had to have ground under the front foot would run into the
// water instead of jumping, in the last quarter unit before it.
class PlayerActionJumpToFreehang : public PlayerActionFreehangClimb {
public:
    static constexpr float JUMP_MIN_DIST = 1, JUMP_MIN_NOR_SPEED = 0;  // see PlayerActionClimbArgs

    explicit PlayerActionJumpToFreehang(PlayerController& player)
        : PlayerActionFreehangClimb(player, PlayerActions::JumpToFreehang,
                                    {&PlayerController::BigJumpSensor, JUMP_MIN_DIST, JUMP_MIN_NOR_SPEED}) {}

    void Start(const PlayerActionArgs& args) override {
        Animator().Set(AnimParameters::JumpBig, true);
        PlayerActionFreehangClimb::Start(args);
    }
    void Stop() override {
        Animator().Set(AnimParameters::JumpBig, false);
        PlayerActionFreehangClimb::Stop();
    }
};

}  // namespace Game
