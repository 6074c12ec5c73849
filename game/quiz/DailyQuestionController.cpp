#include "game/quiz/DailyQuestionController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/data/definitions/ContentJson.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/FirebugTasks.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "platform/core/Guard.h"
#include "platform/core/Random.h"
#include "platform/resources/Resources.h"

namespace Game::UICanvasNames {
const Engine::AssetID DailyQuestionCanvas = "Prefabs/UI/Canvas/DailyQuestionCanvas";
}

using namespace Engine;

namespace Game {

static constexpr const char* PICTURES = "WorldDefinition/DailyQuestionPictures";  // of the answers to each question

DailyQuestionController::DailyQuestionController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::DailyQuestionCanvas) {}

DailyQuestionData& DailyQuestionController::Data() const {
    return AsGameManager(gameManager).Profile().DailyQuestionData;
}

// --- The question ---

// Today's gift is the player's from here on, also when the game is closed: the question doesn't come again today.
void DailyQuestionController::ActivateUI() {
    Give(Data().ClaimReward(Platform::DateTime::Now().Midnight()));
    ShowQuestion(Data().QuestionIndex);
    AddButtonListener(elements->SkipButton, [this] { SelectSkip(); });
    AddButtonListener(elements->ClaimButton, [this] { ToOlvaneMap(); });
    elements->AnsweredState->Owner().SetActive(false);

    LogScreenLoaded();
    gameManager.RezodAvorivo.TrackEvent(FaithMetricDefines::DAILY_QUESTION_DISPLAYED, elements->Dialog->text);
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::DAILY_QUESTION_STARTED, {{"question", elements->Dialog->text}});
}

void DailyQuestionController::ShowQuestion(int number) {
    const std::string group = DAILY_QUESTION_ID + std::to_string(number) + "_Content";
    elements->Dialog->SetLocalisedTextIDAndGroup("Question", group);
    std::vector<int> answers = {1, 2, 3, 4};
    Platform::Random::Get().Shuffle(answers);
    for (int i = 0; i < static_cast<int>(answers.size()); ++i) {
        const QuizAnswerElements& answer = *elements->Answers.at(i);
        answer.AnswerText->SetLocalisedTextIDAndGroup("Answer_" + std::to_string(answers[i]), group);
        AddButtonListener(answer.AnswerBackground, [this, i] { SelectAnswer(i); });
    }
    Platform::Guard("The pictures of the answers", [&] {
        const auto pictures = ContentJson::ReadFile<std::vector<std::vector<std::string>>>(PICTURES).at(number - 1);
        for (int i = 0; i < static_cast<int>(answers.size()); ++i) {
            Platform::Image& picture = *elements->Answers[i]->AnswerPicture;
            picture.Sprite = Platform::Resources::Get().Load<Platform::Sprite>(pictures.at(answers[i] - 1));
            picture.Owner().SetActive(picture.Sprite != nullptr);
        }
    });
}

void DailyQuestionController::SelectAnswer(int index) {
    if (answered) return;
    const QuizAnswerElements& chosen = *elements->Answers[index];
    chosen.Highlight(elements->green);
    const std::string number = std::to_string(index + 1);
    gameManager.RezodAvorivo.TrackEvent(FaithMetricDefines::DAILY_QUESTION_X, number);
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::DAILY_QUESTION_ANSWERED,
                                   {{"question", elements->Dialog->text}, {"answer", chosen.AnswerText->text}});
    AnalyticsHelper::IndentifyAnalytics(
        AnalyticEvents::UPDATE_OPERATION_ADD,
        {{AnalyticPeopleProperties::DAILY_QUESTIONS_ANSWERED, "1"}, {AnalyticPeopleProperties::DAILY_QUESTION_ANSWER_SKIP + number, "1"}});
    ToClaimRewardState();
}

void DailyQuestionController::SelectSkip() {
    if (answered) return;
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::DAILY_QUESTION_SKIPPED);
    AnalyticsHelper::IndentifyAnalytics(AnalyticEvents::UPDATE_OPERATION_ADD,
                                        {{AnalyticPeopleProperties::DAILY_QUESTION_ANSWER_SKIP, "1"}});
    ToClaimRewardState();
}

// --- The gift ---

void DailyQuestionController::ToClaimRewardState() {
    answered = true;
    Data().AnswerSelected();
    ShowRewards();
    Platform::Object &question = elements->QuestionState->Owner(), &gifts = elements->AnsweredState->Owner();
    elements->AnsweredState->alpha = 0;
    CreateAndRegisterAnimationSequence()
        .Fade(&question, FADE_TIME, 1, 0)
        .Call([this] { elements->Dialog->SetLocalisedTextIDAndGroup(DIALOG_CLAIM_LOCALISATION_ID, ""); })
        .Activate(&question, false)
        .Activate(&gifts, true)
        .Fade(&gifts, FADE_TIME, 0, 1)
        .Play();
}

void DailyQuestionController::ShowRewards() {
    const std::vector<DailyRewardData>& days = Data().GetAllRewardData();
    const auto isLocked = [&](std::size_t day) { return day >= days.size() || days[day].Status == DailyRewardStatus::Locked; };
    for (std::size_t day = 0; day < days.size(); ++day) {
        const DailyQuestionRewardBox& box = *elements->rewardBoxes.at(day);
        if (box.firebugDisplay) box.firebugDisplay->text = std::to_string(days[day].Amount);
        box.locked->SetActive(isLocked(day));
        box.current->SetActive(!isLocked(day) && isLocked(day + 1));
        box.claimed->SetActive(!isLocked(day) && !isLocked(day + 1));
    }
}

void DailyQuestionController::ToOlvaneMap() {
    elements->ClaimButton->interactable = false;
    WaysOut::BackToOlvane(AsGameManager(gameManager));
}

void DailyQuestionController::Give(const DailyRewardData& reward) {
    if (reward.RewardType == DailyRewardType::FireBugs)
        std::make_shared<ReceiveFirebugsTransactionTask>("DailyQuestion", reward.Amount)->Execute();
    else
        AsGameManager(gameManager).Profile().RankData.AddRewardCache();
    AsGameManager(gameManager).Save();
}

}  // namespace Game
