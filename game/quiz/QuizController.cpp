#include "game/quiz/QuizController.h"

#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/quiz/AbstractQuizController.h"
#include "game/quiz/QuizSelectorController.h"
#include "game/quiz/QuizTypeSelectorController.h"

using Platform::Bind;

namespace Game {

std::shared_ptr<Engine::TaskChain> QuizController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    const auto add = [&]<class T>(Platform::Ref<T>& page) {
        page = &CreateController<T>();
        chain->Add(page->GetInitialisationTasks());
    };
    add(quizTypeSelection);
    add(quizSelector);
    add(quizGame);

    AddEventListener(FACTUAL_QUIZ_TYPE_SELECTED, Bind(this, [this] { ShowQuizzes(true); }));
    AddEventListener(PROFILE_QUIZ_TYPE_SELECTED, Bind(this, [this] { ShowQuizzes(false); }));
    AddEventListener(BACK_FROM_QUIZ_SELECTOR, Bind<&QuizController::ShowTypes>(this));
    AddEventListener(QUIZ_PLAY, Bind<&QuizController::Play>(this));
    AddEventListener(AbstractQuizController::CLOSE_QUIZ, Bind<&QuizController::ShowTypes>(this));
    AddEventListener(CLOSE, Bind(this, [this] { WaysOut::ToOlvane(gameManager); }));
    return chain;
}

std::shared_ptr<Engine::TaskChain> QuizController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(activationData);
    chain->AddFunctionCallTask([this] { LogScreenLoaded(); });
    if (const auto* quiz = activationData.TryAs<QuizControllerArgs>())
        chain->AddFunctionCallTask([this, quiz = *quiz] { ShowQuizzes(dynamic_cast<FactualQuizDefinition*>(quiz.get()), quiz); });
    else
        chain->Add(quizTypeSelection->GetActivationTasks());
    return chain;
}

void QuizController::ShowPage(AbstractController& page, Engine::Data activationData) {
    const auto leave = Bind(&page, [&page](const Engine::Data&) { page.BubbleEventUp(CLOSE); });
    page.GetActivationTasks(std::move(activationData))->Execute({}, leave);
}

void QuizController::ShowTypes() {
    quizSelector->Deactivate();
    quizGame->Deactivate();
    ShowPage(*quizTypeSelection);
}

void QuizController::ShowQuizzes(bool factual, const QuizPointer& quizToLaunch) {
    const GameDefinitions& definitions = *AsGameManager(gameManager).GameDefinitions;
    const auto args = std::make_shared<QuizSelectorArgs>();
    args->QuizToLaunch = quizToLaunch;
    args->Title = factual ? QuizSelectorController::FACTS_TITLE : QuizSelectorController::PROFILE_TITLE;
    const auto take = [&](const auto& quizzes) {
        for (const auto& [id, quiz] : quizzes) args->Quizes.push_back(quiz);
    };
    factual ? take(definitions.FactualQuizes) : take(definitions.ProfilingQuizes);
    quizTypeSelection->Deactivate();
    ShowPage(*quizSelector, args);
}

void QuizController::Play(const QuizPointer& quiz) {
    quizSelector->Deactivate();
    ShowPage(*quizGame, quiz);
}

}  // namespace Game
