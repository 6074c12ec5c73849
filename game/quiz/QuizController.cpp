/*
 * Switches between three pages: the kinds of quiz, the quizzes of one kind, and the game. The
 * pages bubble events up, and the listeners set at initialisation deactivate the page that is left
 * and show the next one through ShowPage. Both the way back from the selector and the end of a
 * quiz lead to the kinds; CLOSE leaves the menu.
 */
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
    // The type of the member decides which controller is created.
    const auto add = [&]<class T>(Platform::Ref<T>& page) {
        page = &CreateController<T>();
        chain->Add(page->GetInitialisationTasks());
    };
    add(quizTypeSelection);
    add(quizSelector);
    add(quizGame);

    // The lambda lets quizToLaunch take its default, an empty pointer, so the list comes up with
    // no quiz named to launch.
    AddEventListener(FACTUAL_QUIZ_TYPE_SELECTED, Bind(this, [this] { OnFactualQuizTypeSelected(); }));
    AddEventListener(PROFILE_QUIZ_TYPE_SELECTED, Bind(this, [this] { OnProfileQuizTypeSelected(); }));
    AddEventListener(BACK_FROM_QUIZ_SELECTOR, Bind<&QuizController::ShowTypes>(this));
    AddEventListener(QUIZ_PLAY, Bind<&QuizController::PlayQuiz>(this));
    AddEventListener(AbstractQuizController::CLOSE_QUIZ, Bind<&QuizController::ShowTypes>(this));
    AddEventListener(CLOSE, Bind<&QuizController::OnClose>(this));
    return chain;
}

std::shared_ptr<Engine::TaskChain> QuizController::GetActivationTasks(Engine::Data activationData) {
    // Copied rather than moved, because TryAs below still reads it.
    auto chain = AbstractCanvasController::GetActivationTasks(activationData);
    chain->AddFunctionCallTask([this] { LogScreenLoaded(); });
    // The task keeps its own copy of the pointer, since activationData is gone when the chain
    // runs. The type of the definition then picks the list in which the quiz is opened.
    if (const auto* quiz = activationData.TryAs<QuizControllerArgs>())
        chain->AddFunctionCallTask([this, quiz = *quiz] {
            dynamic_cast<FactualQuizDefinition*>(quiz.get()) ? OnFactualQuizTypeSelected(quiz) : OnProfileQuizTypeSelected(quiz);
        });
    else
        chain->Add(quizTypeSelection->GetActivationTasks());
    return chain;
}

void QuizController::ShowPage(AbstractController& page, Engine::Data activationData) {
    // ShowPage is static and can't call OnClose, so the page itself bubbles CLOSE up to the
    // listener.
    const auto leave = Bind(&page, [&page](const Engine::Data&) { page.BubbleEventUp(CLOSE); });
    page.GetActivationTasks(std::move(activationData))->Execute({}, leave);
}

void QuizController::ShowTypes() {
    // The event can come from the selector or from the game, so both are deactivated; the game
    // returns at once when it isn't active.
    quizSelector->Deactivate();
    quizGame->Deactivate();
    ShowPage(*quizTypeSelection);
}

void QuizController::OnFactualQuizTypeSelected(const QuizPointer& quizToLaunch) {
    ShowQuizzes(AsGameManager(gameManager).GameDefinitions->FactualQuizes, QuizSelectorController::FACTS_TITLE, quizToLaunch);
}

void QuizController::OnProfileQuizTypeSelected(const QuizPointer& quizToLaunch) {
    ShowQuizzes(AsGameManager(gameManager).GameDefinitions->ProfilingQuizes, QuizSelectorController::PROFILE_TITLE, quizToLaunch);
}

// The type of quizzes is deduced, so either collection fits if its entries unpack into an id and a
// pointer that converts to QuizPointer.
void QuizController::ShowQuizzes(const auto& quizzes, const char* title, const QuizPointer& quizToLaunch) {
    const auto args = std::make_shared<QuizSelectorArgs>();
    args->Title = title;
    for (const auto& [id, quiz] : quizzes) args->Quizes.push_back(quiz);
    args->QuizToLaunch = quizToLaunch;
    quizTypeSelection->Deactivate();
    ShowPage(*quizSelector, args);
}

void QuizController::PlayQuiz(const QuizPointer& quiz) {
    quizSelector->Deactivate();
    ShowPage(*quizGame, quiz);
}

void QuizController::OnClose() {
    WaysOut::ToOlvane(gameManager);
}

}  // namespace Game
