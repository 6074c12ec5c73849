#pragma once

#include "game/level/player/AbstractPlayerAction.h"
#include "platform/animation/Animator.h"

namespace Game {

// Shakes the head: that doesn't work. The gesture plays while the player already does something else.
class PlayerActionCantMove : public AbstractPlayerAction {
public:
    explicit PlayerActionCantMove(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::CantMove) {}

    void Start(const PlayerActionArgs& args) override {
        AbstractPlayerAction::Start(args);
        Animator().SetTrigger(AnimParameters::ShakeHead);
        Stop();
    }
    float GetAcceleration(float) const override { return Player.BrakeDeceleration; }
};

}  // namespace Game
