// The city: every place is reached, tells what it is for, and can be left again.
#include <atomic>

#include "engine/services/analytics/FaithMetrics.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/characters/CharacterVisuals.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/hud/OlvaneHudController.h"
#include "game/map/OlvaneMapState.h"
#include "game/map/citizens/OlvaneMapCharacterMovement.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/animation/Animator.h"
#include "platform/core/Clock.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"
#include "support/WebServer.h"

using namespace Game;
namespace Hands = Platform::Hands;

class City : public PlayedGame {
protected:
    City() {
        Start();
        profile = &Play();
        profile->CollectableFirebugs.collectedTime = Platform::DateTime::Now();
    }
    ~City() override { Engine::WebConnectivityUtility::Instance().Initialise({}); }

    void Visit() {
        manager->SetNextState<OlvaneMapState>();
        ASSERT_TRUE(Await("OlvaneHudCanvas"));
        Frames(60);
    }
    // False when it doesn't come within ten seconds of the game.
    static bool Shown(const std::string& element) { return Hands::Find(element); }
    bool Await(const std::string& element, bool shown = true) {
        for (int i = 0; i < 600 && Shown(element) != shown; ++i) Frames(1);
        return Shown(element) == shown;
    }
    void Enter(const std::string& area) {
        Hands::Tap(area == "Vuv" ? "OlvaneHudCanvas/SpireButton" : area + "Button");
        ASSERT_TRUE(Await("ContentNavigation")) << area;
        Frames(20);
    }
    void Leave() {
        Hands::Tap("ContentNavigation/CloseButton");
        ASSERT_TRUE(Await("OlvaneHudCanvas/SpireButton"));
        Frames(2);
    }
    static std::string TextOf(const char* element) { return Hands::Describe(*Hands::Find(element)).Text; }
    static float View() { return Platform::Camera::Main()->halfHeight; }

    VornProfile* profile;
};

TEST_F(City, EveryPlaceIsReachedAndLeft) {
    Visit();
    const float wholeCity = View();
    std::set<std::string> told;
    for (const char* area : {"Vuv", "Quiz", "Video", "Prompt", "Profile", "CommunityHub", "Shop", "Talents", "Dezod"}) {
        Enter(area);
        EXPECT_LT(View(), wholeCity) << area;
        told.insert(TextOf("localisedTitle"));
        EXPECT_EQ(TextOf("descriptionText").find("interface."), std::string::npos) << area;
        Leave();
        EXPECT_EQ(View(), wholeCity) << area;
    }
    EXPECT_EQ(told.size(), 9u);
    EXPECT_FALSE(Shown("RegisterButton")) << "accounts need a web service";
}

TEST_F(City, AScreenInPlaceOfTheHudGivesItBack) {
    OlvaneHudController* hud = nullptr;
    Engine::GlobalEventSystem::Get().AddEventListener(Engine::AbstractController::CONTROLLER_ACTIVATED,
                                                      Platform::Bind(manager.Get(), [&hud](Engine::AbstractController* one) {
                                                          if (auto* found = dynamic_cast<OlvaneHudController*>(one)) hud = found;
                                                      }));
    Visit();
    ASSERT_TRUE(hud);
    hud->HandleContentNavigation("Quiz");
    ASSERT_TRUE(Await("ContentNavigation"));
    EXPECT_FALSE(Shown("OlvaneHudCanvas"));
    Frames(20);
    Hands::Tap("ContentNavigation/CloseButton");
    EXPECT_TRUE(Await("OlvaneHudCanvas"));
}

TEST_F(City, TheSpireLeadsToTheStories) {
    Visit();
    Enter("Vuv");
    Leave();
    Enter("Vuv");
    Hands::Tap("ContentNavigation/SpireButton");
    EXPECT_TRUE(Await("VUVSelectorCanvas"));
}

TEST_F(City, TheAvatarAnswersATap) {
    Visit();
    const Platform::Animator* avatar = nullptr;
    for (const auto* person : Platform::Scenes::Get().FindAll<Home::CharacterVisuals>())
        if (person->CharacterID == manager->User->Clothes.BaseAvatar) avatar = person->Owner().GetBelow<Platform::Animator>();
    ASSERT_TRUE(avatar);
    const int before = avatar->CurrentState();
    Hands::Tap("AvatarButton");
    for (int i = 0; i < 30 && avatar->CurrentState() == before; ++i) Frames(1);
    EXPECT_NE(avatar->CurrentState(), before);
}

TEST_F(City, WhoWalksThereIsOnTheWayFromTheStart) {
    manager->SetNextState<OlvaneMapState>();
    ASSERT_TRUE(Await("OlvaneHudCanvas"));
    int walkers = 0;
    for (const auto* walker : Platform::Scenes::Get().FindAll<OlvaneMapCharacterMovement>()) {
        if (walker->movementWaypoints.empty()) continue;
        ++walkers;
        EXPECT_NEAR(walker->Owner().Transform.Position().y, walker->movementWaypoints.front()->Transform.Position().y, 1);
    }
    EXPECT_EQ(walkers, 2);
}

TEST_F(City, TheFirebugsSleepUntilAStoryIsFinished) {
    Visit();
    Enter("Dezod");
    const std::string asleep = TextOf("descriptionText");
    Hands::Tap("DezodStartButton");
    EXPECT_TRUE(Await("OlvaneHudCanvas/SpireButton")) << "the button leads back";

    profile->ShowSpireFireBugs = true;
    Visit();
    EXPECT_TRUE(profile->QuestData.CanPlayDezod);
    EXPECT_FALSE(profile->ShowSpireFireBugs);
    Enter("Dezod");
    EXPECT_NE(TextOf("descriptionText"), asleep);
}

TEST_F(City, WhatIsOwedIsPaidAndQuestsKeepTheirPlaces) {
    profile->OwedXP = 20;
    const int before = profile->RankData.CurrentXP;
    Visit();
    EXPECT_EQ(profile->RankData.CurrentXP, before + 20);
    EXPECT_EQ(profile->OwedXP, 0);

    const auto places = [] {
        std::vector<Platform::Vector3> all;
        for (const auto& element : Hands::Shown())
            if (element.Node->Name == "questButton") all.push_back(element.Node->Transform.Position());
        return all;
    };
    const auto first = places();
    EXPECT_EQ(first.size(), 3u);
    manager->QuestManager->RefreshCallback.Raise();
    Frames(2);
    EXPECT_EQ(places(), first);
    Hands::Tap("Node1/questButton");
    EXPECT_TRUE(Await("QuestCanvas"));
}

// Done yesterday, and still there for who looks at the city at midnight.
TEST_F(City, AGiftThatWasNotFetchedComesAfterMidnight) {
    Platform::Clock::Get().Set(Platform::DateTime(2025, 3, 1, 23, 59, 50));
    manager->QuestManager->RefreshQuests();
    manager->QuestManager->CompleteCurrentQuest(manager->QuestManager->GetActiveQuests().front()->ContentID);
    Visit();
    ASSERT_TRUE(Hands::Find("questCompleteButton"));
    EXPECT_TRUE(Await("satchelButton"));
    EXPECT_FALSE(Hands::Find("questCompleteButton"));
}

TEST_F(City, NobodyIsSentToYesterdaysTask) {
    Platform::Clock::Get().Set(Platform::DateTime(2025, 3, 1, 23, 59, 50));
    manager->QuestManager->RefreshQuests();
    Visit();
    Hands::Tap("Node1/questButton");
    ASSERT_TRUE(Await("QuestCanvas"));
    EXPECT_TRUE(Await("QuestCanvas", false));
}

TEST_F(City, ABagWaitsForWhoIsLedRound) {
    std::shared_ptr<Engine::PhaseControllerArgs> guide;
    manager->TutorialManager->PhaseFactories = {[&guide](TutorialManager&) {
        auto phase = std::make_shared<Engine::PhaseControllerArgs>();
        guide = phase->AddChildPhaseController<Engine::ParallelPhaseController>();
        return phase;
    }};
    profile->TutorialData.Restart();
    manager->TutorialManager->GetActivationTasks()->Execute();
    profile->RankData.AddRewardCache();
    Visit();
    EXPECT_FALSE(Shown("satchelObject"));
    guide->CompletePhase();
    EXPECT_TRUE(Await("satchelButton"));
}

TEST_F(City, AVillagerWithoutWordsSendsStraightToTheTask) {
    Write("Prefabs/UI/Canvas/QuestCanvas.template", "");
    Visit();
    for (const auto& quest : manager->QuestManager->GetActiveQuests()) {
        quest->ContentType = ContentDefines::ContentType::QUIZ;
        quest->ContentID = "jesus_and_the_fishermen_quiz";
    }
    Hands::Tap("Node1/questButton");
    EXPECT_TRUE(Await("QuizCanvas"));
    TakeFaults();
}

TEST_F(City, NewTrophiesComeFirst) {
    profile->TrophyData.UnlockTrophy("sling");
    Visit();
    ASSERT_TRUE(Shown("TrophyUnlockedCanvas"));
    EXPECT_FALSE(Shown("experienceBarContainer"));
    Frames(240);
    profile->TrophyData.UnlockTrophy("bow");  // meanwhile
    Hands::Tap("GoOnButton");
    Frames(3);
    EXPECT_NE(Hands::Describe(*Hands::Find("TrophyDescriptionText")).Text.find("Bow"), std::string::npos);
    Hands::Tap("GoOnButton");
    EXPECT_TRUE(Await("experienceBarContainer"));
    EXPECT_TRUE(profile->TrophyData.RecentlyAwardedTrophies.empty());
}

TEST_F(City, TrophiesComeAfterTheCelebrationOfARank) {
    profile->RankData.OnLevelUp += Platform::Bind<&GameManager::RankUp>(manager.Get());
    profile->TrophyData.UnlockTrophy("sling");
    profile->OwedXP = 1000;
    Visit();
    ASSERT_TRUE(Shown("RankedUpCanvas"));
    while (Shown("RankedUpCanvas")) {
        ASSERT_FALSE(Shown("TrophyUnlockedCanvas"));
        Frames(1);
    }
    EXPECT_TRUE(Await("TrophyUnlockedCanvas"));
}

TEST_F(City, OnlyDistrictsWithACodeAreReported) {
    WebServer server;
    std::atomic<int> reports = 0, ofTheSpire = 0;
    server.Routes().Post(".*/faith_metrics", [&](const httplib::Request& request, httplib::Response&) {
        ++reports;
        if (request.body.find("SPIRE") != std::string::npos) ++ofTheSpire;
    });
    Engine::Properties::Get().WebServiceUrl = server.Address();
    for (const char* district : {"TheMarket", "TheSpire"})
        std::make_shared<Engine::LogFaithMetricEventTask>(Engine::FaithMetricDefines::DistrictEvent(district))->Execute();
    ASSERT_TRUE(FramesUntil([&] { return ofTheSpire == 1; }));
    EXPECT_EQ(reports, 1);
}

TEST_F(City, OpensWhateverTheServiceSaysOfFriends) {
    WebServer server;
    std::string answer = "nonsense";
    server.Routes().Get(".*",
                        [&](const httplib::Request&, httplib::Response& response) { response.set_content(answer, "application/json"); });
    server.Routes().Post(".*", [&](const httplib::Request&, httplib::Response& response) { response.status = 500; });
    Engine::Properties::Get().WebServiceUrl = server.Address();
    auto& monitor = Engine::WebConnectivityUtility::Instance();
    monitor.Initialise(server.Address());
    ASSERT_TRUE(FramesUntil([&] { return monitor.IsOnline; }));
    for (const int caches : {0, 2, 2}) {  // at last the service hasn't heard yet that they have come
        manager->SetNextState<OlvaneMapState>();
        ASSERT_TRUE(FramesUntil([this] { return Hands::Find("OlvaneHudCanvas") && !manager->IsLoading(); }));
        EXPECT_EQ(profile->RankData.AmountRewardCacheAvailable, caches);
        answer = R"({"user": {"items": [{"title": "Samurai"}], "rewards_cache": 2}})";
        manager->SetNextState<EmptyState>();
        ASSERT_TRUE(FramesUntil([this] { return dynamic_cast<EmptyState*>(manager->CurrentGameState.Get()) && !manager->IsLoading(); }));
    }
    TakeFaults();
}
