#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Sinks. When its clip is over the player is dead, see AbstractPlayerAction::Initialise.
class PlayerActionDrowning : public AbstractPlayerAction {
public:
    explicit PlayerActionDrowning(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::Drowning) {}

    void Initialise() override;
    void Start(const PlayerActionArgs& args) override;
    float GetAcceleration(float) const override { return 0; }
    float GetSpeedLimit(float) const override { return 0; }

private:
    void HandleSplash();
};

}  // namespace Game
