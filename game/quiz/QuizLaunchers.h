#pragma once

#include "engine/framework/game/Screen.h"
#include "game/quiz/QuizGameController.h"
#include "game/quiz/QuizLauncherElements.h"

namespace Game {

class QuizInfo;

// Shows the quiz that it is activated with, and how well it went so far. What is to happen bubbles up: see QuizController.
class QuizLauncher : public Engine::Screen<QuizLauncherCanvasElements, QuizPointer> {
protected:
    using Screen::Screen;
    void ActivateUI() override;
    bool IsFactual() const;

private:
    void HandlePlayButtonClicked();
    void BackButtonClicked();
    void CloseButtonClicked();
    void ShowBest(const QuizInfo& info);
    void ShowTrait(const QuizInfo& info);
};

class FactualQuizLauncher : public QuizLauncher {
public:
    FactualQuizLauncher(Engine::AbstractGameManager& gameManager, AbstractController* parent);
};

class ProfileQuizLauncher : public QuizLauncher {
public:
    ProfileQuizLauncher(Engine::AbstractGameManager& gameManager, AbstractController* parent);
};

}  // namespace Game
