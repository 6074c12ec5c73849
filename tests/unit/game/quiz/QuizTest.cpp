// Quizzes, played with real taps from the menu to the firebugs.
#include <random>
#include <set>

#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/commerce/CommerceManager.h"
#include "game/data/EntryArgs.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/quests/QuestManager.h"
#include "game/manager/GameConfig.h"
#include "game/manager/WaysOut.h"
#include "game/quiz/QuizModels.h"
#include "game/unopened/DailyQuestionModel.h"
#include "game/unopened/QuizSelectedController.h"
#include "platform/core/Clock.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;
using Platform::DateTime;

namespace {

constexpr const char *FACTUAL = "jesus_and_the_fishermen_quiz", *PERSONALITY = "profiling_jesus_and_the_fishermen_quiz";

class Quizzes : public PlayedGame {
protected:
    Quizzes() {
        Start();
        Play();
    }
    int Firebugs() const { return manager->User->Wallet.Currency(); }
    QuizInfo& Info(const char* quiz) const { return manager->Profile().QuizData.GetQuizInfoById(quiz); }

    // False when it doesn't come within a minute of the game.
    bool Await(const std::string& element) {
        for (int i = 0; i < 3600 && !Hands::Find(element); ++i) Frames(1);
        return Hands::Find(element);
    }
    void Tap(const std::string& element) {
        ASSERT_TRUE(Await(element)) << element;
        Hands::Tap(element);
        Frames(3);
    }
    // False when nothing leads there within a minute.
    bool AwaitState(const std::string& state) {
        for (int i = 0; i < 3600 && !IsIn(state); ++i) Frames(1);
        return IsIn(state);
    }
    bool IsIn(const std::string& state) const { return manager->CurrentGameState && manager->CurrentGameState->Name() == state; }
    void Enter(const char* state, Engine::Data data = {}) {
        manager->SetNextState(Engine::GameStateNamed(state), std::move(data));
        Frames(3);
        ASSERT_TRUE(AwaitState(state));
        Frames(30);
    }
    void Begin(const char* quiz) {
        Tap(quiz == std::string(FACTUAL) ? "FactualQuiz" : "ProfileQuiz");
        Tap(quiz);
        Tap("PlayButton");
    }
    // The nth answer as it was written; the first one is right.
    void Answer(int question, int answer) {
        const std::string button = "Question_" + std::to_string(question) + "_Answer_" + std::to_string(answer);
        ASSERT_TRUE(Await(button));
        Frames(50);
        Tap(button);
    }
    // From the summary, which shows all of itself first.
    void GoOn() {
        ASSERT_TRUE(Await("ContinueButton"));
        const Platform::Button& button = *Hands::Find("ContinueButton")->Get<Platform::Button>();
        for (int i = 0; i < 600 && !button.IsInteractable(); ++i) Frames(1);
        Tap("ContinueButton");
    }
    void PlayFactual(int rightAnswers) {
        for (int question = 1; question <= 10; ++question) Answer(question, question <= rightAnswers ? 1 : 2);
        ASSERT_TRUE(Await("ContinueButton"));
    }
};

}  // namespace

TEST_F(Quizzes, AQuizPaysWhenItEndsAndKeepsTheBest) {
    const auto task = std::make_shared<Quest>(ContentDefines::ContentType::QUIZ, FACTUAL);
    manager->Profile().QuestData.Quests = {task};
    const RewardValues& rewards = GameConfig::RewardValues;
    const int before = Firebugs();
    Enter("QuizState");
    Begin(FACTUAL);
    PlayFactual(10);
    const int first = rewards.Quiz.Firebugs + rewards.ExtraQuizReward.Firebugs;
    const auto closedNow = manager->CreateUser(manager->User->Descriptor);
    closedNow->Load();
    EXPECT_EQ(closedNow->Wallet.Currency(), before + first) << "also for who closes the game at the summary";
    EXPECT_TRUE(Info(FACTUAL).Completed);
    EXPECT_TRUE(task->QuestComplete);
    Frames(360);
    GoOn();
    ASSERT_TRUE(Await("CurrencyText"));
    EXPECT_EQ(Hands::Describe(*Hands::Find("CurrencyText")).Text, std::to_string(before)) << "they are still flying";
    ASSERT_TRUE(Await("QuizTypeSelectorCanvas"));
    EXPECT_EQ(Firebugs(), before + first);
    const int best = Info(FACTUAL).GetBest("Score");
    EXPECT_GE(best, 300);
    EXPECT_EQ(Info(FACTUAL).GetBest("CorrectAnswers"), 10);

    Begin(FACTUAL);
    PlayFactual(2);
    Tap("ContinueButton");  // a finger that is still where the answers were
    Frames(60);
    EXPECT_FALSE(Hands::Find("CurrencyText")) << "nothing flies before the summary has been seen";
    GoOn();
    ASSERT_TRUE(Await("QuizTypeSelectorCanvas"));
    EXPECT_EQ(Firebugs(), before + first + rewards.QuizRepeat.Firebugs);
    EXPECT_EQ(Info(FACTUAL).GetBest("Score"), best);
    EXPECT_LT(Info(FACTUAL).Score, 70);

    Begin(FACTUAL);
    Answer(1, 2);
    ASSERT_TRUE(Await("Question_2_Answer_1"));
    EXPECT_TRUE(Info(FACTUAL).Completed) << "another play takes nothing back";
}

TEST_F(Quizzes, AQuizCanBeginAnew) {
    FactualQuizModel model(*manager, **manager->GameDefinitions->FactualQuizes.Find(FACTUAL));
    model.SelectAnswer(model.GetCurrentQuestion().CorrectAnswerIndex);
    model.ToNextQuestion();
    EXPECT_EQ(model.QuestionNumber(), 2);
    EXPECT_GT(model.Score, 0);
    model.Reset();
    EXPECT_EQ(model.QuestionNumber(), 1);
    EXPECT_EQ(model.GetCurrentAnswer(), FactualQuizModel::NO_ANSWER);
    EXPECT_EQ(model.Score, 0);
}

// Whoever reads them knows the kinds of quizzes by these names.
TEST_F(Quizzes, ReportsNameTheMenuAndTheKind) {
    struct Listener : Engine::IAnalyticsService {
        Engine::TaskPointer InitializeAsync() override { return nullptr; }
        void SetSuperProperty(const Engine::AnalyticsParameters&) override {}
        void LogEvent(const std::string& event, const Engine::AnalyticsParameters& parameters) override { heard[event] = parameters; }
        std::map<std::string, Engine::AnalyticsParameters> heard;
    };
    const auto listener = std::make_shared<Listener>();
    auto& services = Engine::AnalyticsClient::Instance().Services;
    services.push_back(listener);
    Enter("QuizState");
    EXPECT_TRUE(listener->heard.contains("Screen:Game::QuizController"));
    Begin(FACTUAL);
    PlayFactual(0);
    EXPECT_EQ(listener->heard["QuizComplete"]["QuizType"], "Assets.Scripts.Game.Quiz.FactualQuizModel");
    services.pop_back();
}

TEST_F(Quizzes, WhoDoesNothingIsShownTheAnswersToTheEnd) {
    ContentDefines::HandleMoveToContentType(*manager, ContentDefines::ContentType::QUIZ, FACTUAL);  // as a task of the day does
    for (int question = 1; question <= 10; ++question) {
        ASSERT_TRUE(Await("Question_" + std::to_string(question) + "_Answer_1"));
        if (question == 1) {
            Frames(60 * 22 + 20);  // half a second is left
            Tap("Question_1_Answer_1");
        }
    }
    GoOn();
    EXPECT_TRUE(AwaitState("OlvaneMapState"));
    EXPECT_EQ(Info(FACTUAL).Selections, std::vector<int>(10, -1)) << "in its last second a question takes no answer";
    EXPECT_EQ(Info(FACTUAL).Score, 0);
}

TEST_F(Quizzes, ATickShowsTheRightAnswerAfterAWrongOneAndWhenTimeIsUp) {
    Enter("QuizState");
    Begin(FACTUAL);
    Answer(1, 2);
    EXPECT_TRUE(Hands::Find("Question_1_Answer_1/CorrectNotification"));
    EXPECT_TRUE(Await("Question_2_Answer_1/CorrectNotification"));
}

TEST_F(Quizzes, TheTraitThatMostAnswersSpeakForIsFound) {
    Enter("QuizState");
    manager->User->Inventory.AddItem(manager->CommerceManager->GetProductByID(PERSONALITY), 1);
    Begin(PERSONALITY);
    EXPECT_FALSE(Hands::Find("ScoreContainer"));
    const int answers[] = {2, 4, 2, 4, 1};
    for (int question = 1; question <= 5; ++question) Answer(question, answers[question - 1]);
    GoOn();
    ASSERT_TRUE(Await("QuizTypeSelectorCanvas"));
    EXPECT_EQ(Info(PERSONALITY).Trait, "Trait_2_Name") << "of two the first one";
    Tap("ProfileQuiz");
    EXPECT_TRUE(Hands::FindText("A brave heart"));
}

TEST_F(Quizzes, TheCardOfAQuizKnowsItsKindAndWhetherItIsNew) {
    Info(FACTUAL).FactualInfo["Score"] = 140;
    Info(PERSONALITY).Completed = true;
    Info(PERSONALITY).Trait = "Trait_2_Name";
    Info(PERSONALITY).TraitDescription = "Trait_2_Description";
    const GameDefinitions& definitions = *manager->GameDefinitions;
    const auto show = [&](const QuizPointer& quiz) {
        auto& card = manager->CurrentGameState->CreateController<QuizSelectedController>();
        card.GetInitialiseAndActivateTasks({}, quiz)->Execute();
        Frames(2);
        const auto& elements = *Hands::Find("QuizSelectedCanvas")->Get<SelectedQuizElements>();
        const bool isNew = elements.background->material.Shared() == elements.blueMaterial;
        EXPECT_EQ(elements.FactualContainer->Active(), quiz->ID == FACTUAL);
        const std::string score = elements.score->text;
        card.Destroy();
        return std::pair(score, isNew);
    };
    EXPECT_EQ(show(*definitions.FactualQuizes.Find(FACTUAL)), std::pair(std::string("140"), true));
    EXPECT_EQ(show(*definitions.FactualQuizes.Find(FACTUAL)), std::pair(std::string("140"), false)) << "it has been seen";
    EXPECT_EQ(show(*definitions.ProfilingQuizes.Find(PERSONALITY)), std::pair(std::string("A brave heart"), true));
}

// A child taps anywhere at any moment, and then only watches: the quiz must always come to its end, and pay once.
TEST_F(Quizzes, NoTapAtAnyMomentStopsAQuiz) {
    std::mt19937 chance(5);
    const std::vector<std::string> buttons = {"ExitButton", "ExitButton", "Cancel", "Cancel", "QuitExitButton", "Answer", "ContinueButton"};
    for (int play = 0; play < 4; ++play) {
        Enter("InstantQuizState", std::make_shared<InstantQuizStateArgs>(play % 2 ? FACTUAL : PERSONALITY));
        const int before = Firebugs();
        const int reward =
            (Info(play % 2 ? FACTUAL : PERSONALITY).Completed ? GameConfig::RewardValues.QuizRepeat : GameConfig::RewardValues.Quiz)
                .Firebugs;
        int frame = 0;
        for (; frame < 60 * 60 * 6 && !IsIn("OlvaneMapState"); ++frame) {
            Frames(1);
            if (chance() % 20 > 0) continue;
            std::string button = buttons[chance() % buttons.size()];
            if (button == "Answer")
                button = "Question_" + std::to_string(1 + chance() % 10) + "_Answer_" + std::to_string(2 + chance() % 3);
            Platform::Object* found = Hands::Find(button);
            if (!found || !Hands::TopAt(Hands::Describe(*found).Place.Centre())) continue;
            Hands::TapAt(Hands::Describe(*found).Place.Centre());
        }
        ASSERT_TRUE(IsIn("OlvaneMapState")) << "play " << play;
        EXPECT_EQ(Firebugs(), before + reward) << "play " << play;
    }
    EXPECT_TRUE(manager->faults.empty());
}

TEST_F(Quizzes, TheClockStandsOnlyWhileThePlayerIsAsked) {
    Enter("QuizState");
    Begin(FACTUAL);
    Frames(120);
    Tap("ExitButton");
    Frames(60 * 60);
    EXPECT_TRUE(Hands::Find("Question_1_Answer_1"));
    for (const char* button : {"Cancel", "ExitButton", "Cancel"}) Tap(button);  // faster than the answers come back
    Frames(60 * 15);
    EXPECT_TRUE(Hands::Find("Question_1_Answer_1"));
    Frames(60 * 10);
    EXPECT_TRUE(Hands::Find("Question_2_Answer_1"));
}

TEST_F(Quizzes, WhoLeavesGetsNothingAndMayComeAgain) {
    Enter("QuizState");
    const int before = Firebugs();
    for (const int frames : {5, 60, 80}) {  // while the answers slide in, while they wait, after one was chosen
        Begin(FACTUAL);
        Frames(frames);
        if (frames == 80) Tap("Question_1_Answer_1");
        Tap("ExitButton");
        Tap("Confirm");
        ASSERT_TRUE(Hands::Find("QuizTypeSelectorCanvas"));
        Frames(240);
        EXPECT_FALSE(Hands::Find("QuitPopupCanvas"));
        EXPECT_FALSE(Hands::Find("QuizCanvas"));
    }
    EXPECT_EQ(Firebugs(), before);
    EXPECT_FALSE(Info(FACTUAL).Completed);
}

// --- The question of the day ---

// On the way to the map nobody may be stopped by it.
TEST_F(Quizzes, EachDayBringsOneQuestionAndALargerGift) {
    const DateTime start(2020, 6, 15, 18);
    DailyQuestionData& daily = manager->Profile().DailyQuestionData;
    daily.QuestionIndex = 20;  // the last one is among them
    int given = 0;
    for (int day = 0; day < 9; ++day) {
        const int missed = day >= 8 ? 1 : 0;
        Platform::Clock::Get().Set(start + (day + missed) * DateTime::DAY);
        ASSERT_TRUE(daily.CanShowQuestion());
        const int before = Firebugs(), question = daily.QuestionIndex, bags = manager->Profile().RankData.AmountRewardCacheAvailable;
        Enter("DailyQuestionState");
        EXPECT_NE(Hands::Describe(*Hands::Find("Dialog")).Text.back(), '.') << "a question";
        EXPECT_GT(Firebugs() + manager->Profile().RankData.AmountRewardCacheAvailable, before + bags) << "lost with the game";
        Tap(day % 3 ? "Answer" + std::to_string(1 + day % 4) : "SkipButton");
        EXPECT_FALSE(daily.CanShowQuestion());
        EXPECT_EQ(daily.QuestionIndex, question % 24 + 1);
        Tap("ClaimButton");
        ASSERT_TRUE(AwaitState("OlvaneMapState"));
        given = Firebugs() - before;
        const int dayOfStreak = day % 7 + 1 - (day >= 8 ? 1 : 0);
        EXPECT_EQ(given, dayOfStreak == 7 ? 0 : dayOfStreak * 50) << "day " << day;
        EXPECT_EQ(manager->Profile().RankData.AmountRewardCacheAvailable, bags + (dayOfStreak == 7));
    }
}

TEST_F(Quizzes, TheQuestionComesAtTheFirstSignInOfADay) {
    manager->Profile().TutorialData.Skip();
    manager->Save();
    for (const char* next : {"DailyQuestionState", "OlvaneMapState"}) {
        Enter("AuthorizationState");
        Tap("playButton");
        EXPECT_TRUE(AwaitState(next));
    }
}

TEST_F(Quizzes, NoTapStopsTheQuestionOfTheDay) {
    std::mt19937 chance(7);
    const std::vector<std::string> buttons = {"Answer1", "Answer2", "Answer3", "Answer4", "SkipButton", "ClaimButton"};
    for (int day = 0; day < 5; ++day) {
        Platform::Clock::Get().Set(DateTime(2020, 6, 15, 23, 59, 58) + day * DateTime::DAY);  // midnight comes in between
        const int question = manager->Profile().DailyQuestionData.QuestionIndex;
        Enter("DailyQuestionState");
        for (int frame = 0; frame < 1800 && !IsIn("OlvaneMapState"); ++frame) {
            Frames(1);
            Platform::Object* button = Hands::Find(buttons[chance() % buttons.size()]);
            if (button && chance() % 4 == 0) Hands::TapAt(Hands::Describe(*button).Place.Centre());
        }
        ASSERT_TRUE(IsIn("OlvaneMapState")) << day;
        EXPECT_EQ(manager->Profile().DailyQuestionData.QuestionIndex, question + 1);
    }
    EXPECT_TRUE(manager->faults.empty());
}

TEST_F(Quizzes, WhoPlaysOnAfterMidnightFindsTheNewDaysQuestion) {
    const auto goHome = [this](int day) {
        Platform::Clock::Get().Set(DateTime(2020, 6, day, 0, 10, 0));
        WaysOut::ToOlvane(*manager);
        for (int i = 0; i < 3 || manager->IsLoading(); ++i) Frames(1);
        return manager->CurrentGameState->Name();
    };
    manager->Profile().InstallDate = DateTime(2020, 6, 14);
    EXPECT_EQ(goHome(14), "OlvaneMapState") << "none on the first day";
    Enter("RevivurShopState");
    EXPECT_EQ(goHome(15), "DailyQuestionState");
    EXPECT_EQ(Platform::Scenes::Get().CurrentName(), ContentDefines::SceneNames::OLVANE_MAP) << "nothing of the shop is left";
    Tap("SkipButton");
    Tap("ClaimButton");
    ASSERT_TRUE(AwaitState("OlvaneMapState"));
    EXPECT_EQ(goHome(15), "OlvaneMapState") << "one a day";
}

TEST_F(Quizzes, ADailyQuestionHasFourRightAnswersAndAnyOfThemLeadsToTheNext) {
    const DailyQuestionDefinition definition("kindness", "DailyQuestions/kindness");
    const DailyQuestionModel model(*manager, definition);
    std::set<std::string> answers;
    for (const auto& answer : model.GetQuestion().Answers) {
        EXPECT_TRUE(answer.IsCorrect);
        answers.insert(answer.Text);
    }
    EXPECT_EQ(answers, (std::set<std::string>{"Answer_1", "Answer_2", "Answer_3", "Answer_4"}));

    int& turn = manager->Profile().DailyQuestionData.QuestionIndex;
    turn = 23;
    model.SelectAnswer();
    EXPECT_EQ(turn, 24);
    model.SelectAnswer();
    EXPECT_EQ(turn, 1);
}

// --- Prompts ---

TEST_F(Quizzes, APromptIsReadAndLeftAgain) {
    for (const auto& [id, prompt] : manager->GameDefinitions->Prompts) {
        Enter("PromptState", id);
        EXPECT_TRUE(Hands::FindText(prompt->Question.Value())) << id;
        EXPECT_EQ(Hands::Find("Background") != nullptr, prompt->Background.has_value()) << id;
        Tap("CloseButton");
        ASSERT_TRUE(AwaitState("OlvaneMapState"));
    }
}
