#pragma once

#include "game/quiz/QuizGameController.h"
#include "game/ui/ContentSelectorItem.h"

namespace Game {

class HorizontalContentSelectorController;
class QuizLauncher;

// A quiz on the list.
class QuizContentSelectorItem : public ContentSelectorItem {
public:
    Platform::Ref<Platform::Object> scoreContainer;
    Platform::Ref<Platform::Text> score;

    void SetScore(int best);
    void SetPersonality(const std::string& personality);  // none yet: empty

    COMPONENT(QuizContentSelectorItem, ContentSelectorItem, scoreContainer, score)
};

struct QuizSelectorArgs : Engine::Args {
    std::string Title;  // a text id
    std::vector<QuizPointer> Quizes;
    QuizPointer QuizToLaunch;  // is opened at once
};

// All quizzes of a kind; who owns one can open it, and play it from there.
class QuizSelectorController : public Engine::AbstractController {
public:
    static constexpr const char* FACTS_TITLE = "interface.QUIZ_TYPE_SELECTOR.FACTUAL_TITLE";
    static constexpr const char* PROFILE_TITLE = "interface.QUIZ_TYPE_SELECTOR.PROFILE_TITLE";

    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    void SortByAcquisition(std::vector<QuizPointer>& quizzes) const;
    void OnContentItemCreated(const QuizPointer& quiz, QuizContentSelectorItem& item, int number);
    void Launch(const QuizPointer& quiz);
    void BackToList();

    Platform::Ref<QuizLauncher> factualQuizLauncher, profileQuizLauncher;
    Platform::Ref<HorizontalContentSelectorController> contentSelector;
};

}  // namespace Game
