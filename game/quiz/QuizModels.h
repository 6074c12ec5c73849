#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/framework/utils/Data.h"
#include "engine/framework/utils/TimerManager.h"
#include "game/data/definitions/QuizDefinitions.h"

namespace Game {

class GameManager;
class QuizInfo;

// One play of a quiz: where the player is, and what was answered. Answers are places in Question::Answers, whatever the order on screen.
class AbstractQuizModel : public Engine::Args {
public:
    static constexpr int NO_ANSWER = -1;

    AbstractQuizModel(GameManager& gameManager, const QuizDefinition& definition);

    const QuizDefinition& Definition;
    std::vector<int> SelectedAnswers;  // one a question, or NO_ANSWER
    int CurrentQuestionIndex = 0;
    int Score = 0;
    bool IsComplete = false;     // the summary has come
    const bool CompletedBefore;  // when this play began; then it pays less

    int QuestionCount() const { return static_cast<int>(Definition.Questions.size()); }
    int QuestionNumber() const { return CurrentQuestionIndex + 1; }  // for the player
    const Question& GetCurrentQuestion() const { return Definition.Questions.at(CurrentQuestionIndex); }
    bool HasNextQuestion() const { return CurrentQuestionIndex < QuestionCount() - 1; }
    virtual void ToNextQuestion();  // the last one stays
    virtual void SelectAnswer(int answerIndex) { SelectedAnswers.at(CurrentQuestionIndex) = answerIndex; }
    int GetCurrentAnswer() const { return SelectedAnswers.at(CurrentQuestionIndex); }
    bool IsAnswered() const { return GetCurrentAnswer() != NO_ANSWER; }
    void CompleteQuiz() { IsComplete = true; }
    virtual void Reset();  // to the first question, with none answered

    virtual int Reward() const;  // firebugs
    void Persist();              // into the profile, so that it is saved with it

protected:
    virtual void Persist(QuizInfo& quizInfo) const;

    GameManager& gameManager;
};

// Against the clock. A right answer counts more the sooner it comes.
class FactualQuizModel : public AbstractQuizModel {
public:
    static constexpr int CORRECT_ANSWER_BONUS = 10;
    static constexpr int QUEST_COMPLETE_THRESHOLD = 200;  // points that complete a quest, and pay more

    FactualQuizModel(GameManager& gameManager, const QuizDefinition& definition);
    ~FactualQuizModel() override { CancelTimer(); }

    int TimeBonus = 0;  // seconds that were left at right answers

    // The current question's countdown. It ends with the next question.
    void Start(Platform::Callback<void()> onExpired);
    void Pause() const;
    void Resume() const;  // not once the question has been answered
    void CancelTimer();
    bool IsCounting() const { return timer != nullptr; }
    int GetTimeRemaining() const;    // whole seconds
    float GetPartRemaining() const;  // from 1 to 0

    void ToNextQuestion() override;
    void SelectAnswer(int answerIndex) override;
    void Reset() override;
    bool IsCorrectAnswerSelected(int questionIndex) const;
    int GetCorrectCount() const;
    bool IsWon() const { return Score >= QUEST_COMPLETE_THRESHOLD; }
    int Reward() const override;

private:
    void Persist(QuizInfo& quizInfo) const override;
    static void PersistFactualInfoScores(QuizInfo& quizInfo, const char* key, int value);

    std::shared_ptr<Engine::Timer> timer;
    float attributeTimeBonus;  // seconds that the player's talent adds to each question
};

// About the player: the trait that most answers speak for is the result.
class ProfilingQuizModel : public AbstractQuizModel {
public:
    ProfilingQuizModel(GameManager& gameManager, const ProfilingQuizDefinition& definition);

    int GetMostSelectedIndex() const;                 // of the traits; the first of equal ones
    const CharacterTrait* GetTrait(int index) const;  // none beyond the list
    const std::string& GetTraitDescription(int index) const { return traits.at(index).TraitDescription; }

private:
    void Persist(QuizInfo& quizInfo) const override;

    const std::vector<CharacterTrait>& traits;
};

}  // namespace Game
