#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Turns round on the spot. From the first moment of its clip the player counts as facing the other way.
class PlayerActionTurn : public AbstractPlayerAction {
public:
    static constexpr float TURN_CORRECTION = 6;  // how fast the model finds its lane again
    static constexpr float BRAKE_DECELERATION_COEFFICIENT = 0.07f;

    explicit PlayerActionTurn(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::Turn) {}

    void Initialise() override;
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;
    float GetAcceleration(float moveDir) const override;

private:
    void HandleEnteringTurn();
    void HandleTurningAlmostDone();

    float targetDirection = 1;
};

}  // namespace Game
