#pragma once

#include "game/level/player/actions/AbstractPlayerActionWithObject.h"

namespace Game {

// Over a low wall, with one hand on it.
class PlayerActionVault : public AbstractPlayerActionWithObject {
public:
    explicit PlayerActionVault(PlayerController& player)
        : AbstractPlayerActionWithObject(player, PlayerActions::Vault, AnimParameters::Vault) {}

    void Initialise() override;
    void Update(float dt) override;
    float GetAcceleration(float) const override { return Player.SprintAcceleration; }

protected:
    bool Begin(const PlayerActionArgs& args) override;

private:
    void PreVault();

    Platform::Ref<Platform::Object> handTarget;
    bool playerMoving = false;
};

}  // namespace Game
