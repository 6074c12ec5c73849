#pragma once

#include "game/quiz/AbstractQuizController.h"

namespace Game {

// Questions about the stories, each against the clock.
class FactualQuizController : public AbstractQuizController {
public:
    FactualQuizController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void Deactivate() override;
    void GameUpdate(float dt) override;

private:
    FactualQuizModel& Model() const { return static_cast<FactualQuizModel&>(*args); }

    void OnQuestionAppears() override;
    void OnShowQuestionAnimationComplete() override;
    void OnQuitClicked() override { Model().Pause(); }
    void OnQuitCancelled() override { Model().Resume(); }
    void FadeQuestionOut() override;
    bool TakesAnswers() const override { return Model().GetTimeRemaining() >= 1; }
    void OnAnswerSelected(const QuizAnswerElements& chosen) override;
    void QuestionTimerElapsedHandler();
    void ShowCorrectAnswer();
    void DisplayTimeBonus();

    QuizSummaryElements& CreateSummary() override;
    void OnCompleted() override;
    Engine::AnalyticsPairs::value_type ResultForAnalytics() const override;

    Platform::Ref<Platform::Object> timeBonusBubble;
};

}  // namespace Game
