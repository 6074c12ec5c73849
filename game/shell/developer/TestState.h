/*
 * Declares a controller for one bare canvas and a game state to go with it. The controller adds
 * its work to the activation chain alone. The state overrides both chains and has a reference in
 * which to keep the controller from one to the other.
 */
#pragma once

#include "framework/game/AbstractCanvasController.h"
#include "framework/game/AbstractGameState.h"

namespace Game {

// A bare screen, to try something on.
class TestController : public Engine::AbstractCanvasController {
public:
    TestController(Engine::AbstractGameManager& gameManager, AbstractController* parent) : AbstractCanvasController(gameManager, parent) {}
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
};

class TestState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;
    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    Platform::Ref<TestController> testController;
};

}  // namespace Game
