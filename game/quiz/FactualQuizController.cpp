#include "game/quiz/FactualQuizController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "game/data/quests/QuestManager.h"
#include "game/manager/GameManager.h"
#include "game/quiz/QuizLauncherElements.h"

using namespace Engine;

namespace Game {

FactualQuizController::FactualQuizController(AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractQuizController(
          gameManager, parent,
          {FaithMetricDefines::FACTUAL_QUIZ_STARTED, FaithMetricDefines::FACTUAL_QUIZ_QUESTION_X_ANSWERED,
           FaithMetricDefines::FACTUAL_QUIZ_COMPLETE, FaithMetricDefines::FACTUAL_QUIZ_QUIT, AnalyticEvents::FACTUAL_QUIZ_START,
           AnalyticEvents::FACTUAL_QUIZ_COMPLETE, "Assets.Scripts.Game.Quiz.FactualQuizModel"}) {}

void FactualQuizController::Deactivate() {
    if (args) Model().CancelTimer();
    AbstractQuizController::Deactivate();
}

// --- The clock ---

void FactualQuizController::GameUpdate(float dt) {
    AbstractQuizController::GameUpdate(dt);
    if (Model().IsCounting()) elements->Timer->fillAmount = Model().GetPartRemaining();
}

void FactualQuizController::OnQuestionAppears() {
    if (timeBonusBubble) timeBonusBubble->Destroy();
    elements->Timer->fillAmount = 1;
    CreateAndRegisterAnimationSequence().Fade(&elements->Timer->Owner(), QUESTION_FADE_TIME, 0, 1).Play();
}

void FactualQuizController::OnShowQuestionAnimationComplete() {
    Model().Start(Platform::Bind<&FactualQuizController::QuestionTimerElapsedHandler>(this));
}

void FactualQuizController::QuestionTimerElapsedHandler() {
    Model().CancelTimer();
    elements->Timer->fillAmount = 0;
    for (const auto& answer : answers) HighlightAnswer(*answer, Answered::Incorrect);
    ShowCorrectAnswer();
    TransitionToNextQuestion();
}

void FactualQuizController::FadeQuestionOut() {
    CreateAndRegisterAnimationSequence().Fade(&elements->Timer->Owner(), QUESTION_FADE_TIME, 1, 0).Play();
}

// --- Answers ---

void FactualQuizController::OnAnswerSelected(const QuizAnswerElements& chosen) {
    HighlightAnswer(chosen, Answered::Incorrect);
    ShowCorrectAnswer();
    if (Model().IsCorrectAnswerSelected(args->CurrentQuestionIndex)) DisplayTimeBonus();
}

// The tick is for all to whom red and green look the same.
void FactualQuizController::ShowCorrectAnswer() {
    const QuizAnswerElements& correct = *answers[args->GetCurrentQuestion().CorrectAnswerIndex];
    HighlightAnswer(correct, Answered::Correct);
    InstantiateObject(elements->correctNotification->Root(), &correct.Owner());
}

void FactualQuizController::DisplayTimeBonus() {
    timeBonusBubble = &InstantiateObject(elements->timeBonus->Root(), &elements->TimerBackground->Owner());
    timeBonusBubble->GetBelow<Platform::Text>()->text = "+" + std::to_string(Model().GetTimeRemaining());
    const Platform::Vector2 endOfBar = {Model().GetPartRemaining(), 1};
    timeBonusBubble->Rect()->SetAnchors(endOfBar, endOfBar);
}

// --- The end ---

QuizSummaryElements& FactualQuizController::CreateSummary() {
    auto& summary = Make<FactualSummaryElements>(*elements->factualSummary, &RootTransform->Owner());
    const int correct = Model().GetCorrectCount();
    summary.CorrectAnswerCount->text = std::to_string(correct);
    summary.CorrectAnswerScore->text = "+" + std::to_string(correct * FactualQuizModel::CORRECT_ANSWER_BONUS);
    summary.TimeBonusSeconds->text = MinutesAndSeconds(std::chrono::seconds(Model().TimeBonus));
    summary.TimeBonusScore->text = "+" + std::to_string(Model().TimeBonus);
    summary.Score->text = std::to_string(Model().Score);
    return summary;
}

void FactualQuizController::OnCompleted() {
    GameManager& game = AsGameManager(gameManager);
    if (Model().IsWon()) game.QuestManager->CompleteCurrentQuest(args->Definition.ID);
    game.FactualQuizCompleted();
    AnalyticsHelper::IndentifyAnalytics(AnalyticEvents::UPDATE_OPERATION_ADD, {{AnalyticPeopleProperties::FACTUAL_QUIZZES_COMPLETED, "1"}});
}

AnalyticsPairs::value_type FactualQuizController::ResultForAnalytics() const {
    return {AnalyticEvents::QUIZ_SCORE, std::to_string(Model().GetCorrectCount())};
}

}  // namespace Game
