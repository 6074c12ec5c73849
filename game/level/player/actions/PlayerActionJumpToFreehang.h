#pragma once

#include "game/level/player/actions/PlayerActionFreehangClimb.h"
#include "platform/animation/Animator.h"

namespace Game {

// Across a gap to a ledge without a wall.
class PlayerActionJumpToFreehang : public PlayerActionFreehangClimb {
public:
    explicit PlayerActionJumpToFreehang(PlayerController& player)
        : PlayerActionFreehangClimb(player, PlayerActions::JumpToFreehang, {&PlayerController::BigJumpSensor, 1, 0}) {}

    void Start(const PlayerActionArgs& args) override {
        Animator().Set(Parameters::JumpBig, true);
        PlayerActionFreehangClimb::Start(args);
    }
    void Stop() override {
        Animator().Set(Parameters::JumpBig, false);
        PlayerActionFreehangClimb::Stop();
    }
};

}  // namespace Game
