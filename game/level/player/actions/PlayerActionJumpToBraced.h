#pragma once

#include "game/level/player/actions/PlayerActionBracedClimb.h"
#include "platform/animation/Animator.h"

namespace Game {

// Across a gap to a ledge with a wall below it.
class PlayerActionJumpToBraced : public PlayerActionBracedClimb {
public:
    explicit PlayerActionJumpToBraced(PlayerController& player)
        : PlayerActionBracedClimb(player, PlayerActions::JumpToBraced, {&PlayerController::BigJumpSensor, 1, 0}) {}

    void Start(const PlayerActionArgs& args) override {
        Animator().Set(Parameters::JumpBig, true);
        PlayerActionBracedClimb::Start(args);
    }
    void Stop() override {
        Animator().Set(Parameters::JumpBig, false);
        PlayerActionBracedClimb::Stop();
    }
};

}  // namespace Game
