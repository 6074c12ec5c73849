#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/quiz/QuizElements.h"
#include "game/quiz/QuizModels.h"

namespace Game {

class QuitPopupController;

// Plays the quiz that it is initialised with: one question after the other, then a summary, which pays firebugs when it opens. What differs
// between quizzes with and without right answers stands in the classes that derive from it.
//
// A question slides in, waits for its answer, shows it for a moment and fades. Who wants to stop is asked at once, but the question rests
// only when it would wait: then its answers are hidden, so that nobody thinks on while the clock stands still.
class AbstractQuizController : public Engine::Screen<QuizCanvasElements, AbstractQuizModel> {
public:
    static constexpr Engine::NamedEvent CLOSE_QUIZ{"CloseQuiz"};
    static constexpr float QUESTION_FADE_TIME = 0.75f, ANSWER_TRANSITION_TIME = 0.75f;  // seconds
    static constexpr float ANSWER_SHOWN_TIME = 1.25f;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

protected:
    // What is told of a play; see FaithMetricDefines and AnalyticEvents.
    struct Reports {
        const std::string &Started, &QuestionAnswered, &Complete, &Quit;
        const char *StartEvent, *CompleteEvent;
        const char* QuizType;  // a name that reports have always had
    };
    AbstractQuizController(Engine::AbstractGameManager& gameManager, AbstractController* parent, const Reports& reports);

    virtual void OnQuestionAppears() {}
    virtual void OnShowQuestionAnimationComplete() {}  // it waits for its answer
    virtual void OnQuitClicked() {}                    // it rests, at once or when it would wait
    virtual void OnQuitCancelled() {}                  // it goes on
    virtual void FadeQuestionOut() {}
    virtual bool TakesAnswers() const { return true; }
    virtual void OnAnswerSelected(const QuizAnswerElements& chosen) = 0;
    virtual QuizSummaryElements& CreateSummary() = 0;
    virtual void OnCompleted() = 0;  // the result is in the profile
    virtual Engine::AnalyticsPairs::value_type ResultForAnalytics() const = 0;

    void ActivateUI() override;
    void TransitionToNextQuestion();  // it goes when its answer has been seen
    enum class Answered { Correct, Incorrect, Selected };
    void HighlightAnswer(const QuizAnswerElements& answer, Answered answered) const;
    template <class TElements>
    TElements& Make(const Platform::Template& source, Platform::Object* parent) {
        return *InstantiateObject(source.Root(), parent).template Get<TElements>();
    }

    std::vector<Platform::Ref<QuizAnswerElements>> answers;  // ordered as in the question, not as on the screen

private:
    enum class QuestionState { Appears, Waits, IsAnswered };

    void ShowQuestion();
    void MakeAnswer(int index, int place);
    void SelectAnswer(int index);
    void ToNextQuestion();

    void ExitClicked();
    void PauseQuiz();
    void QuitCancelled();
    void QuitQuiz();
    void FadeAnswers(float opacity);

    void ToSummary();
    void OnContinueClicked(const QuizSummaryElements& summary);
    void OnFirebugsArrived();
    void EndQuiz();

    const Reports reports;
    QuestionState state = QuestionState::Appears;
    bool wantsToStop = false;  // is being asked
    Platform::Ref<QuitPopupController> quitPopup;
    Engine::AnimationPointer answersFade, summaryFade;
};

}  // namespace Game
