#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Game {

// The player's own rooms. Each room brings a screen of its own; see docs/home.md.
class PlayerHomeState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void ReleaseLeftovers() override;
};

}  // namespace Game
