#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/data/definitions/QuizDefinitions.h"

namespace Game {

class AbstractQuizController;

using QuizPointer = std::shared_ptr<QuizDefinition>;

using QuizGameArgs = QuizPointer;  // the quiz that it plays

// Activated with QuizGameArgs, it plays that quiz from its beginning, on a new screen each time.
class QuizGameController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    std::shared_ptr<Engine::TaskChain> CreateAndInitialiseQuizController(const QuizDefinition& quiz);

    Platform::Ref<AbstractQuizController> quizController;  // of this play
};

}  // namespace Game
