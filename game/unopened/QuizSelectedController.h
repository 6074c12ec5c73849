#pragma once

#include "game/quiz/QuizLaunchers.h"

namespace Game {

// One card for both kinds of quizzes.
class SelectedQuizElements : public FactualQuizLauncherCanvasElements {
public:
    Platform::Ref<Platform::Object> FactualContainer, ProfileContainer;  // what only one kind has
    COMPONENT(SelectedQuizElements, FactualQuizLauncherCanvasElements, FactualContainer, ProfileContainer)
};

using QuizSelectedArgs = QuizPointer;  // the quiz that it shows

// In place of the two launchers. Seen here, a quiz is no longer news.
class QuizSelectedController : public QuizLauncher {
public:
    QuizSelectedController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void ActivateUI() override;
};

}  // namespace Game
