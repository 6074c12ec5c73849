#pragma once

#include "game/quiz/AbstractQuizController.h"

namespace Game {

// Questions about the player: every answer is right, and there is no hurry.
class ProfilingQuizController : public AbstractQuizController {
public:
    ProfilingQuizController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    ProfilingQuizModel& Model() const { return static_cast<ProfilingQuizModel&>(*args); }

    void SetupUI() override;
    void OnAnswerSelected(const QuizAnswerElements& chosen) override { HighlightAnswer(chosen, Answered::Selected); }
    QuizSummaryElements& CreateSummary() override;
    void OnCompleted() override;
    Engine::AnalyticsPairs::value_type ResultForAnalytics() const override;
};

}  // namespace Game
