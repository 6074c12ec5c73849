#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Falls until there is ground, and then lands, rolls on, or dies of it: the animator chooses by how hard it was.
class PlayerActionFalling : public AbstractPlayerAction {
public:
    static constexpr float LONGEST_FALL = 4;  // seconds; whoever falls on has left the level

    explicit PlayerActionFalling(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::Falling) {}

    void HandleLandingRollRequest();  // just before its feet are down

    void Initialise() override;
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;
    float GetAcceleration(float moveDir) const override;

private:
    void HandleLanding();
    void HandleLandingRoll();
    void HandleLandingImpact();
    bool IsAnimatorFalling() const;

    float impactForce = 0;  // the highest speed downward, positive
    bool isLandingRoll = false;
    float fallTime = 0;  // seconds
};

}  // namespace Game
