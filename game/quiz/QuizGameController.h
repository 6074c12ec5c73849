#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/data/definitions/QuizDefinitions.h"

namespace Game {

using QuizPointer = std::shared_ptr<QuizDefinition>;

// Activated with a quiz (a QuizPointer), it plays that one from its beginning, on a new screen each time.
class QuizGameController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    Engine::TaskPointer Play(const QuizDefinition& quiz);
};

}  // namespace Game
