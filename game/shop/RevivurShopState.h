/*
 * Declares the game state that sets up the shop's screen and activates it.
 */
#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Game {

class RevivurShopCanvasController;

// The shop on its ship.
class RevivurShopState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    // Empty until GetInitialisationTasks has made the controller; GetActivationTasks needs it.
    Platform::Ref<RevivurShopCanvasController> revivurCanvasController;
};

}  // namespace Game
