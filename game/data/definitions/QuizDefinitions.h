#pragma once

#include <string>
#include <vector>

#include "game/data/definitions/ContentItemDefinition.h"

namespace Game {

// Texts are ids in the quiz's group of content texts.
struct Answer {
    std::string Text;
    bool IsCorrect = false;
};

struct Question {
    // Answers come in any order; CorrectAnswerIndex follows.
    Question(std::string text, std::vector<Answer> answers, float timeLimit, bool shuffle = true);

    std::string Text;
    std::vector<Answer> Answers;
    float TimeLimit = 0;  // seconds; 0: as long as one likes
    int CorrectAnswerIndex = 0;

    void ShuffleAnswers();
};

struct CharacterTrait {
    std::string Trait, TraitDescription;
};

class QuizDefinition : public AbstractContentItemDefinition {
public:
    using AbstractContentItemDefinition::AbstractContentItemDefinition;

    std::vector<Question> Questions;

    static std::string GetQuestionLocalisationID(int questionIndex) { return "Question_" + std::to_string(questionIndex + 1); }
    static std::string GetAnswerLocalisationID(int questionIndex, int answerIndex) {
        return GetQuestionLocalisationID(questionIndex) + "_Answer_" + std::to_string(answerIndex + 1);
    }
    std::string ContentType() const override;
    Engine::TaskPointer GetLoadConfigTask() override { return GetLoadAndParseConfigTask(); }

protected:
    void ParseQuestions(const Platform::JsonNode& node, bool firstIsCorrect, float timeLimit, bool shuffle);
};

// Against the clock, with one right answer to each question.
class FactualQuizDefinition : public QuizDefinition {
public:
    static constexpr float TIME_LIMIT = 22.5f;  // seconds a question
    using QuizDefinition::QuizDefinition;
    void ParseConfig(const Platform::JsonNode& node) override;
};

// Without right or wrong: its result is one of four traits. Answer n of a question speaks for trait n, so answers keep their order here;
// the screen shuffles what it shows.
class ProfilingQuizDefinition : public QuizDefinition {
public:
    ProfilingQuizDefinition(std::string id, const std::string& path);
    std::vector<CharacterTrait> Traits;
    void ParseConfig(const Platform::JsonNode& node) override;
};

}  // namespace Game
