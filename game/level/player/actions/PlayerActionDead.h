#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// The picture goes dark, and the player is back at the last checkpoint.
class PlayerActionDead : public AbstractPlayerAction {
public:
    static constexpr float DEATH_TRANSITION_DURATION = 0.6f;  // seconds until it is dark, and as many until it is light again

    explicit PlayerActionDead(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::Dead) {}

    void Initialise() override;
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;
    float GetAcceleration(float) const override { return 0; }
    float GetSpeedLimit(float) const override { return 0; }

private:
    void StartRevive();

    float timeLeft = 0;  // seconds until it is revived in any case
};

}  // namespace Game
