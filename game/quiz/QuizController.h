#pragma once

#include "game/quiz/QuizGameController.h"

namespace Game {

class QuizSelectorController;
class QuizTypeSelectorController;

using QuizControllerArgs = QuizPointer;  // the quiz that it opens

// The menu of quizzes: two kinds, the quizzes of a kind, one of them, and the game itself. Its pages tell by events where the player wants
// to go. Activated with QuizControllerArgs, it opens that quiz.
class QuizController : public Engine::AbstractCanvasController {
public:
    static constexpr Engine::NamedEvent FACTUAL_QUIZ_TYPE_SELECTED{"FactualQuizTypeSelected"};
    static constexpr Engine::NamedEvent PROFILE_QUIZ_TYPE_SELECTED{"ProfileQuizTypeSelected"};
    static constexpr Engine::NamedEvent BACK_FROM_QUIZ_SELECTOR{"BackQuizSelector"};
    static constexpr Engine::NamedEvent BACK_FROM_QUIZ_SELECTED{"BackQuizSelected"};
    static constexpr Engine::NamedEvent<QuizPointer> QUIZ_PLAY{"PlayQuiz"};
    static constexpr Engine::NamedEvent CLOSE{"Close"};

    using AbstractCanvasController::AbstractCanvasController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    // From then on it is the page to tap on. One that can't be shown leads to the city.
    static void ShowPage(AbstractController& page, Engine::Data activationData = {});

private:
    void ShowTypes();
    void OnFactualQuizTypeSelected(const QuizPointer& quizToLaunch = {});
    void OnProfileQuizTypeSelected(const QuizPointer& quizToLaunch = {});
    void ShowQuizzes(const auto& quizzes, const char* title, const QuizPointer& quizToLaunch);
    void PlayQuiz(const QuizPointer& quiz);
    void OnClose();

    Platform::Ref<QuizTypeSelectorController> quizTypeSelection;
    Platform::Ref<QuizSelectorController> quizSelector;
    Platform::Ref<QuizGameController> quizGame;
};

}  // namespace Game
