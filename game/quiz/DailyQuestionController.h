#pragma once

#include "engine/framework/game/Screen.h"
#include "game/data/profile/DailyQuestionData.h"
#include "game/quiz/DailyQuestionElements.h"

namespace Game {

// A question without a wrong answer, then the day's gift. Who has seen the question isn't asked again that day, and has the gift in any
// case.
class DailyQuestionController : public Engine::Screen<DailyQuestionCanvasElements> {
public:
    static constexpr const char* DIALOG_CLAIM_LOCALISATION_ID = "interface.DAILY_QUESTION.DIALOG";
    static constexpr const char* DAILY_QUESTION_ID = "WorldDefinition/DailyQuestions/attitudes_and_values_faith_welcome_statements_";
    static constexpr float FADE_TIME = 1;  // seconds, each way

    DailyQuestionController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void ActivateUI() override;
    void ShowQuestion(int number);
    void SelectAnswer(int index);
    void SelectSkip();
    void ToClaimRewardState();
    void ShowRewards();
    void ToOlvaneMap();
    void Give(const DailyRewardData& reward);

    DailyQuestionData& Data() const;

    bool answered = false;
};

}  // namespace Game
