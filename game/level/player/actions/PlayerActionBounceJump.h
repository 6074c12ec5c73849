#pragma once

#include "game/level/player/actions/AbstractPlayerActionWithObject.h"

namespace Game {

// Onto a tent's roof, up into the air, and down on another tile.
class PlayerActionBounceJump : public AbstractPlayerActionWithObject {
public:
    explicit PlayerActionBounceJump(PlayerController& player)
        : AbstractPlayerActionWithObject(player, PlayerActions::BounceJump, AnimParameters::BeginBounceJump) {}

    void Initialise() override;
    float GetSpeedLimit(float speed) const override;

protected:
    bool Begin(const PlayerActionArgs& args) override;

private:
    void TakeOff(float way, float rise);  // units that the clip makes until it touches the roof
    void BounceJumpBounce();
    void BounceJumpFalling();
    void BounceJumpLanding();
    void BounceJumpEnd();
    Vector3 BounceEndPosition() const;

    Platform::Ref<BouncyTent> tent;
};

}  // namespace Game
