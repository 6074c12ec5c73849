#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "engine/framework/game/ScreenState.h"

namespace Game {

// A bare screen, to try something on.
class TestController : public Engine::AbstractCanvasController {
public:
    TestController(Engine::AbstractGameManager& gameManager, AbstractController* parent) : AbstractCanvasController(gameManager, parent) {}
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
};

class TestState : public Engine::ScreenState<TestController> {
public:
    using ScreenState::ScreenState;
};

}  // namespace Game
