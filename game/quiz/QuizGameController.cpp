/*
 * Plays a quiz on a newly created child controller and measures how long it is open. Activation
 * creates and initialises the child, activates it, then starts the timer. Deactivate ends the
 * timer and destroys the child.
 */
#include "game/quiz/QuizGameController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/manager/GameManager.h"
#include "game/quiz/FactualQuizController.h"
#include "game/quiz/ProfilingQuizController.h"

using namespace Engine;
namespace Of = AnalyticPeopleProperties;

namespace Game {

std::shared_ptr<TaskChain> QuizGameController::GetActivationTasks(Data activationData) {
    const auto quiz = activationData.As<QuizGameArgs>();
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->AddTaskDelegate([this, quiz] { return CreateAndInitialiseQuizController(*quiz); });
    // Has to be a delegate: quizController is set only when the task before it runs.
    chain->AddTaskDelegate([this] { return quizController->GetActivationTasks(); });
    chain->AddFunctionCallTask([this] {
        gameManager.Analytics().BeginTimer(Of::QUIZ_OPENED_TIME, [](double seconds) {
            // Added up in minutes: 90 seconds are sent as "1.500000".
            AnalyticsHelper::IndentifyAnalytics(AnalyticEvents::UPDATE_OPERATION_ADD,
                                                {{Of::TIME_SPENT_IN_QUIZZES, std::to_string(seconds / 60)}});
        });
    });
    return chain;
}

std::shared_ptr<TaskChain> QuizGameController::CreateAndInitialiseQuizController(const QuizDefinition& quiz) {
    GameManager& game = AsGameManager(gameManager);
    if (const auto* profiling = dynamic_cast<const ProfilingQuizDefinition*>(&quiz)) {
        quizController = &CreateController<ProfilingQuizController>();
        return quizController->GetInitialisationTasks(std::make_shared<ProfilingQuizModel>(game, *profiling));
    }
    // Any definition that isn't a ProfilingQuizDefinition is played as a factual quiz.
    quizController = &CreateController<FactualQuizController>();
    return quizController->GetInitialisationTasks(std::make_shared<FactualQuizModel>(game, quiz));
}

void QuizGameController::Deactivate() {
    // QuizController::ShowTypes calls this even when nothing is played, and then no timer was
    // begun.
    if (!IsActive) return;
    AbstractController::Deactivate();
    gameManager.Analytics().EndTimer(Of::QUIZ_OPENED_TIME);
    // Loops over a copy, so it holds even if Destroy changes the list of children.
    for (AbstractController* played : std::vector(Children())) played->Destroy();
}

}  // namespace Game
