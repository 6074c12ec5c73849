/*
 * Keeps the state of one play, works out points and reward, and writes the result into the
 * profile. The base holds the place and the answers; the factual model adds a countdown and
 * points, the profiling one counts answers for each trait. The public Persist finds the quiz's
 * record and hands it to the virtual one, whose overrides call the base first. IsComplete has to
 * be set before that, or no new trait is stored.
 */
#include "game/quiz/QuizModels.h"

#include <algorithm>
#include <array>

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"

namespace Game {

// --- Every quiz ---

AbstractQuizModel::AbstractQuizModel(GameManager& gameManager, const QuizDefinition& definition)
    : Definition(definition),
      CompletedBefore(gameManager.Profile().QuizData.GetQuizInfoById(definition.ID).Completed),
      gameManager(gameManager) {
    // Named with its class, since a derived Reset can't run while the base is being built.
    AbstractQuizModel::Reset();
}

void AbstractQuizModel::Reset() {
    SelectedAnswers.assign(Definition.Questions.size(), NO_ANSWER);
    CurrentQuestionIndex = 0;
    IsComplete = false;
}

void AbstractQuizModel::ToNextQuestion() {
    if (HasNextQuestion()) ++CurrentQuestionIndex;
}

int AbstractQuizModel::Reward() const {
    // CompletedBefore is fixed when the play begins, so completing this play doesn't lower its own
    // reward.
    return (CompletedBefore ? GameConfig::RewardValues.QuizRepeat : GameConfig::RewardValues.Quiz).Firebugs;
}

void AbstractQuizModel::Persist() {
    Persist(gameManager.Profile().QuizData.GetQuizInfoById(Definition.ID));
}

void AbstractQuizModel::Persist(QuizInfo& quizInfo) const {
    quizInfo.Selections = SelectedAnswers;
    quizInfo.Score = Score;
    // Once completed, a quiz stays so even if a later play is broken off.
    quizInfo.Completed = CompletedBefore || IsComplete;
}

// --- With right and wrong answers ---

FactualQuizModel::FactualQuizModel(GameManager& gameManager, const QuizDefinition& definition)
    : AbstractQuizModel(gameManager, definition),
      attributeTimeBonus(gameManager.Profile().AttributeData.GetStatIncrease(AttributeType::QuickQuizzer)) {}

void FactualQuizModel::Start(Platform::Callback<void()> onExpired) {
    CancelTimer();
    // A limit of 20 seconds and a talent of 5 give 25.
    timer = gameManager.TimerManager.RequestTimer(GetCurrentQuestion().TimeLimit + attributeTimeBonus, std::move(onExpired));
}

void FactualQuizModel::Pause() const {
    if (timer) timer->Pause();
}
void FactualQuizModel::Resume() const {
    // An answered question stays paused, so its clock doesn't run on after scoring.
    if (timer && !IsAnswered()) timer->Play();
}
void FactualQuizModel::CancelTimer() {
    // The member is emptied before the call, so IsCounting is already false during it.
    gameManager.TimerManager.CancelTimer(std::exchange(timer, nullptr));
}

int FactualQuizModel::GetTimeRemaining() const {
    // The cast drops the fraction: 7.9 seconds left count as 7.
    return timer ? static_cast<int>(timer->Duration - timer->Elapsed) : 0;
}
float FactualQuizModel::GetPartRemaining() const {
    return timer ? std::clamp(1 - timer->Elapsed / timer->Duration, 0.0f, 1.0f) : 0;
}

void FactualQuizModel::ToNextQuestion() {
    // Also at the last question, where the index stays but the countdown still ends.
    CancelTimer();
    AbstractQuizModel::ToNextQuestion();
}

void FactualQuizModel::Reset() {
    CancelTimer();
    AbstractQuizModel::Reset();
    Score = TimeBonus = 0;
}

void FactualQuizModel::SelectAnswer(int answerIndex) {
    // The answer is stored first because the check below reads it, and the clock is paused before
    // the time is counted. Points add up with each call, so call it once a question.
    AbstractQuizModel::SelectAnswer(answerIndex);
    Pause();
    if (!IsCorrectAnswerSelected(CurrentQuestionIndex)) return;
    // With 12.6 seconds left, a right answer brings 10 + 12 = 22 points and 12 to TimeBonus.
    Score += CORRECT_ANSWER_BONUS + GetTimeRemaining();
    TimeBonus += GetTimeRemaining();
}

bool FactualQuizModel::IsCorrectAnswerSelected(int questionIndex) const {
    return SelectedAnswers.at(questionIndex) == Definition.Questions.at(questionIndex).CorrectAnswerIndex;
}

int FactualQuizModel::GetCorrectCount() const {
    int count = 0;
    for (int question = 0; question < QuestionCount(); ++question) count += IsCorrectAnswerSelected(question);
    return count;
}

int FactualQuizModel::Reward() const {
    // Eight right answers with 15 seconds left each make 8 * 25 = 200 points, just enough for the
    // extra.
    return AbstractQuizModel::Reward() + (IsWon() ? GameConfig::RewardValues.ExtraQuizReward.Firebugs : 0);
}

void FactualQuizModel::Persist(QuizInfo& quizInfo) const {
    AbstractQuizModel::Persist(quizInfo);
    PersistFactualInfoScores(quizInfo, "Score", Score);
    PersistFactualInfoScores(quizInfo, "TimeBonus", TimeBonus);
    PersistFactualInfoScores(quizInfo, "CorrectAnswers", GetCorrectCount());
}

// Each best value stands for itself.
void FactualQuizModel::PersistFactualInfoScores(QuizInfo& quizInfo, const char* key, int value) {
    // A reference into the record, so the result is stored at once: a best of 120 survives a 90
    // and gives way to a 150.
    int& best = quizInfo.FactualInfo[key];
    best = std::max(best, value);
}

// --- About the player ---

ProfilingQuizModel::ProfilingQuizModel(GameManager& gameManager, const ProfilingQuizDefinition& definition)
    : AbstractQuizModel(gameManager, definition), traits(definition.Traits) {}

int ProfilingQuizModel::GetMostSelectedIndex() const {
    // An answer's index is also the index of the trait it speaks for. Answers 2, 0, 2, 1 over
    // three traits count 1, 1, 2 and give 2; an answer beyond the traits throws.
    std::vector<int> counts(traits.size());
    for (const int answer : SelectedAnswers)
        if (answer != NO_ANSWER) ++counts.at(answer);
    return static_cast<int>(std::max_element(counts.begin(), counts.end()) - counts.begin());
}

const CharacterTrait* ProfilingQuizModel::GetTrait(int index) const {
    return index >= 0 && index < std::ssize(traits) ? &traits[index] : nullptr;
}

void ProfilingQuizModel::Persist(QuizInfo& quizInfo) const {
    AbstractQuizModel::Persist(quizInfo);
    // A play that is broken off leaves the trait of an earlier one in place.
    if (!IsComplete) return;
    quizInfo.Trait = GetTrait(GetMostSelectedIndex())->Trait;
    quizInfo.TraitDescription = GetTraitDescription(GetMostSelectedIndex());
}

}  // namespace Game
