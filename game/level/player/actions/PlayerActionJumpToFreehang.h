#pragma once

#include "game/level/player/actions/PlayerActionFreehangClimb.h"

namespace Game {

// Across a gap to a ledge without a wall. Not over water, and not over nothing.
class PlayerActionJumpToFreehang : public PlayerActionFreehangClimb {
public:
    explicit PlayerActionJumpToFreehang(PlayerController& player)
        : PlayerActionFreehangClimb(player, PlayerActions::JumpToFreehang, {&PlayerController::BigJumpSensor, 1, 0}) {}

    void Start(const PlayerActionArgs& args) override;
    void Stop() override;

private:
    bool IsGroundBelow() const;
};

}  // namespace Game
