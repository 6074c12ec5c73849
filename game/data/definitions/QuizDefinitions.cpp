/*
 * Builds quiz questions from little more than a count: the config says how many there are, and the
 * ids of their texts follow from their numbers. Both kinds of quiz go through ParseQuestions and
 * differ in what they pass for right answer, time limit and shuffling.
 */
#include "game/data/definitions/QuizDefinitions.h"

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentJson.h"
#include "platform/core/Random.h"

namespace Game {
namespace {

struct QuizConfig : ContentConfig {
    std::optional<int> QuestionCount;
    BOOST_DESCRIBE_CLASS(QuizConfig, (ContentConfig), (QuestionCount), (), ())
};

}  // namespace

Question::Question(std::string text, std::vector<Answer> answers, float timeLimit, bool shuffle)
    : Text(std::move(text)), Answers(std::move(answers)), TimeLimit(timeLimit) {
    if (shuffle) ShuffleAnswers();
}

// Swaps two different random places as often as there are answers, so four answers get four swaps.
// Fewer than two are left alone, because the search for a different place would never end.
void Question::ShuffleAnswers() {
    const int count = static_cast<int>(Answers.size());
    for (int swaps = 0; swaps < count && count > 1; ++swaps) {
        const int one = Platform::Random::Get().Index(count);
        int other = one;
        while (other == one) other = Platform::Random::Get().Index(count);
        std::swap(Answers[one], Answers[other]);
    }
    const auto correct = std::find_if(Answers.begin(), Answers.end(), [](const Answer& answer) { return answer.IsCorrect; });
    // Found anew after the swaps; 0 also when no answer is right.
    CorrectAnswerIndex = correct == Answers.end() ? 0 : static_cast<int>(correct - Answers.begin());
}

std::string QuizDefinition::ContentType() const {
    return ContentDefines::ContentType::QUIZ;
}

// The first of two questions gets the text "Question_1" and the answers "Question_1_Answer_1" to
// "Question_1_Answer_4". With firstIsCorrect the first is marked before the shuffle, and the mark
// moves with it. Without a QuestionCount the quiz stays empty.
void QuizDefinition::ParseQuestions(const Platform::JsonNode& node, bool firstIsCorrect, float timeLimit, bool shuffle) {
    constexpr int ANSWERS = 4;
    const auto config = ContentJson::Read<QuizConfig>(node);
    Take(config);
    for (int question = 0; question < config.QuestionCount.value_or(0); ++question) {
        std::vector<Answer> answers;
        for (int answer = 0; answer < ANSWERS; ++answer)
            answers.push_back({GetAnswerLocalisationID(question, answer), firstIsCorrect && answer == 0});
        Questions.emplace_back(GetQuestionLocalisationID(question), std::move(answers), timeLimit, shuffle);
    }
}

void FactualQuizDefinition::ParseConfig(const Platform::JsonNode& node) {
    ParseQuestions(node, true, TIME_LIMIT, true);
}

ProfilingQuizDefinition::ProfilingQuizDefinition(std::string id, const std::string& path) : QuizDefinition(std::move(id), path) {
    for (const char* number : {"1", "2", "3", "4"})
        Traits.push_back({std::string("Trait_") + number + "_Name", std::string("Trait_") + number + "_Description"});
}

void ProfilingQuizDefinition::ParseConfig(const Platform::JsonNode& node) {
    ParseQuestions(node, false, 0, false);
}

}  // namespace Game
