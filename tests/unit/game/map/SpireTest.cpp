// From a finished story to the map: the spire gets its light, and the firebugs are caught. And a visit, on which one looks round.
#include "engine/framework/utils/NodeUtils.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/WaysOut.h"
#include "game/map/citizens/DistrictQuestPointController.h"
#include "game/map/citizens/QuestController.h"
#include "game/map/spire/FirebugSwirlSpawner.h"
#include "game/map/spire/NotificationTooltipController.h"
#include "game/map/spire/SpireDistrictMapState.h"
#include "game/map/spire/SpireLightBeamController.h"
#include "platform/core/Clock.h"
#include "platform/input/Input.h"
#include "platform/physics/CapsuleCollider.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Input;
using Platform::Scenes;
using Platform::Vector2;
using Platform::Vector3;
using Phase = Platform::Touch::Phase;
namespace Hands = Platform::Hands;

class Spire : public PlayedGame {
protected:
    Spire() {
        Start();
        profile = &Play();
    }

    // As a story does that was just finished.
    void FinishStory() {
        const VUVDefinition& story = *manager->GameDefinitions->BPMs.begin()->second;
        profile->ShowSpireFireBugs = true;
        WaysOut::ToSpireDistrict(*manager, profile->VUVData.StartNewPlaythrough(story, *story.OrderedChapter.back()));
    }

    // For somebody who last lit it so many hours ago.
    void Visit(double hours = 0) {
        profile->SpireLightData.TimeUserLastLitTheSpire = Platform::DateTime::Now() - hours * Platform::DateTime::DAY / 24;
        WaysOut::ToSpireDistrict(*manager);
        WaitFor("DistrictVisitCanvas");
        Frames(180);
    }

    void WaitUntil(const std::function<bool()>& met) {
        for (int i = 0; i < 1800 && !met(); ++i) Frames(1);
        ASSERT_TRUE(met()) << (manager->faults.empty() ? "it takes too long" : manager->faults.front());
    }
    void WaitFor(const std::string& element) {
        SCOPED_TRACE(element);
        WaitUntil([&] { return Hands::Find(element); });
    }

    static Platform::Camera& Camera() { return *Platform::Camera::Main(); }
    static Vector2 OnScreen(Vector3 place) { return Vector2(Camera().WorldToScreen(place)); }

    // One step of somebody who taps whatever there is to tap, and follows the firebugs with a finger.
    void PlayOn() {
        for (const char* button : {"NpcInteractionCanvas/nextButton", "FirebugCollectionTutorialCanvas/button"})
            if (Platform::Object* shown = Hands::Find(button)) return Tap(*shown);
        const auto* spawner = Scenes::Get().FindFirst<FirebugSwirlSpawner>();
        const bool bugs = spawner && !spawner->SpawnedFirebugs().empty();
        const Vector2 place = bugs ? OnScreen(spawner->SpawnedFirebugs().front()->Transform.Position()) : Vector2(0);
        Input::Get().FeedTouch(0, !bugs ? Phase::Ended : touching ? Phase::Moved : Phase::Began, place);
        touching = bugs;
        Frames(1);
    }
    void Tap(Platform::Object& button) {
        Input::Get().FeedTouch(0, Phase::Ended, {0, 0});
        touching = false;
        Frames(2);
        if (button.Shown()) Hands::Tap(button);  // letting go may have been a tap already
        Frames(10);
    }

    VornProfile* profile = nullptr;
    bool touching = false;
};

// --- A finished story ---

TEST_F(Spire, AFinishedStoryLightsItAndOpensTheGameOfPegs) {
    FinishStory();
    WaitFor("nextButton");
    EXPECT_EQ(SpireLightBeamController::Beams(*Scenes::Get().FindFirst<Engine::World>()).back()->Transform.LocalScale().y, 0);
    EXPECT_EQ(Hands::Find("DarknessOverlayCanvas")->Get<Platform::OpacityGroup>()->alpha, 1) << "it was never lit";
    WaitFor("tooltipText");
    EXPECT_TRUE(profile->ShowSpireFireBugs) << "who closes the game here lights it next time";
    Hands::Tap("nextButton");
    WaitFor("TapToContinue");
    EXPECT_FALSE(profile->ShowSpireFireBugs);
    EXPECT_LT(profile->SpireLightData.SpireDarkness(), 0.01f);
    EXPECT_EQ(Hands::Find("DarknessOverlayCanvas")->Get<Platform::OpacityGroup>()->alpha, 0);

    const auto& firebugs = Scenes::Get().FindFirst<FirebugSwirlSpawner>()->SpawnedFirebugs();
    const std::size_t all = firebugs.size();
    EXPECT_GT(all, 1u);
    Input::Get().FeedTouch(0, Phase::Began, OnScreen(firebugs.front()->Transform.Position()));
    Frames(3);
    EXPECT_EQ(firebugs.size(), all) << "none is caught behind the hint";

    for (int i = 0; i < 1800 && !Hands::Find("OlvaneMapCanvas"); ++i) PlayOn();
    ASSERT_NE(Hands::Find("OlvaneMapCanvas"), nullptr);
    EXPECT_TRUE(profile->QuestData.CanPlayDezod);
    EXPECT_TRUE(profile->TutorialData.FireBugCollectionTutorialComplete);
    EXPECT_TRUE(manager->faults.empty());
}

// Whenever the game ends, the mini-game is there at the next start, or the map knows that it has to be.
TEST_F(Spire, NothingIsLostWhoeverQuitsInTheMiddle) {
    FinishStory();
    for (int i = 0; i < 1800 && !Hands::Find("OlvaneMapCanvas"); ++i) {
        PlayOn();
        if (i % 30) continue;
        manager->SaveLocally();
        Engine::User stored(std::make_shared<VornProfile>(manager->GameDefinitions), manager->User->Descriptor);
        stored.Load();
        const auto& kept = dynamic_cast<const VornProfile&>(*stored.Profile);
        ASSERT_TRUE(kept.ShowSpireFireBugs || kept.QuestData.CanPlayDezod) << "after " << i << " frames";
    }
    EXPECT_NE(Hands::Find("OlvaneMapCanvas"), nullptr);
}

TEST_F(Spire, WhoClosedTheGameAtTheEndOfAStoryLightsItNextTime) {
    profile->ShowSpireFireBugs = true;
    WaysOut::BackToOlvane(*manager);
    for (int i = 0; i < 1800 && !Hands::Find("OlvaneMapCanvas"); ++i) PlayOn();
    EXPECT_LT(profile->SpireLightData.SpireDarkness(), 0.01f);
    WaysOut::BackToOlvane(*manager);
    Frames(60);
    WaitFor("OlvaneMapCanvas");
}

TEST_F(Spire, WhereNobodySpeaksTheWordsAreRead) {
    Engine::Localisation::Get().SetLanguage(Engine::Language::Welsh);
    FinishStory();
    for (int i = 0; i < 1800 && !Hands::Find("OlvaneMapCanvas"); ++i) PlayOn();
    EXPECT_TRUE(Hands::Find("OlvaneMapCanvas"));
    EXPECT_EQ(TakeFaults(), std::vector<std::string>());
}

// Broken files are like missing ones.
TEST_F(Spire, WhateverIsMissingTheMapReturns) {
    for (const char* file :
         {"Audio/SoundFX/Olvane/firebug_collect.ogg", "Audio/Tutorial/English/razuza_olvane_1_9.ogg",
          "Audio/Tutorial/English/razuza_olvane_1_7.ogg", "Audio/SoundFX/Olvane/light_the_spire.ogg", "Textures/UI/firebug.png",
          "Textures/Effects/Beam.png", "Scenes/TheSpire.scene", "Olvane/Background.template", "Prefabs/Districts/SwirlingFirebug.template",
          "Prefabs/Districts/Citizens/GenerousCitizen.template", "Prefabs/Districts/Citizens/SpeechBubble.template",
          "Characters/Citizens/Man/Prefab.template", "Prefabs/UI/Canvas/NpcInteractionCanvas.template",
          "Prefabs/UI/Canvas/BlockCanvas.template", "Prefabs/UI/Canvas/FirebugCollectionTutorialCanvas.template",
          "Prefabs/UI/Canvas/DarknessOverlayCanvas.template", "Prefabs/UI/Canvas/CameraFeedbackCanvas.template"}) {
        SCOPED_TRACE(file);
        Write(file, "?");
        profile->QuestData.CanPlayDezod = profile->TutorialData.FireBugCollectionTutorialComplete = false;
        FinishStory();
        Frames(30);
        for (int i = 0; i < 1800 && !Hands::Find("OlvaneMapCanvas"); ++i) PlayOn();
        EXPECT_NE(Hands::Find("OlvaneMapCanvas"), nullptr);
        EXPECT_TRUE(profile->ShowSpireFireBugs || profile->QuestData.CanPlayDezod);
        std::filesystem::remove(folder / "assets" / file);
    }
    TakeFaults();
}

TEST_F(Spire, EveryFirebugFindsItsOrbitHoweverSmallItIs) {
    Platform::Object& place = Platform::Object::Make("Spawner");
    place.Add<Platform::CapsuleCollider>().Radius = 0;
    auto& spawner = place.Add<FirebugSwirlSpawner>();
    spawner.firebug = &Platform::Object::Make("Firebug");
    int arrived = 0;
    spawner.OnAllFirebugsArrivedInOrbit += [&] { ++arrived; };
    spawner.Begin(20);
    Frames(100, 0.1);  // on a slow machine
    EXPECT_EQ(arrived, 1);
}

// --- A visit ---

TEST_F(Spire, DarknessGrowsWithTheHours) {
    Visit(12);
    EXPECT_NEAR(Hands::Find("DarknessOverlayCanvas")->Get<Platform::OpacityGroup>()->alpha, 0.5f, 0.01f);
    for (const Platform::Object* beam : SpireLightBeamController::Beams(*Scenes::Get().FindFirst<Engine::World>()))
        EXPECT_NEAR(beam->Transform.LocalScale().y, 0.5f, 0.01f);
    Hands::Tap("BackButton");
    WaitFor("OlvaneMapCanvas");
}

TEST_F(Spire, TheViewFollowsTheFingersAndTheWheel) {
    Visit();
    Input& input = Input::Get();
    const float widest = Camera().halfHeight;
    input.FeedScroll(3);
    Frames(30);
    EXPECT_LT(Camera().halfHeight, widest);

    // What lies under a finger stays there.
    const Vector3 place = Camera().ScreenToWorld({900, 500, 0});
    input.FeedTouch(0, Phase::Began, {900, 500});
    Frames(2);
    for (int i = 1; i <= 10; ++i) {
        input.FeedTouch(0, Phase::Moved, {900 + i * 10, 500 - i * 6});
        Frames(1);
    }
    Frames(60);
    EXPECT_LT(glm::distance(OnScreen(place), Vector2(1000, 440)), 3);

    // And under two.
    input.FeedTouch(1, Phase::Began, {1200, 440});
    Frames(4);
    const Vector3 first = Camera().ScreenToWorld({1000, 440, 0}), second = Camera().ScreenToWorld({1200, 440, 0});
    const float before = Camera().halfHeight;
    input.FeedTouch(0, Phase::Moved, {950, 460});
    input.FeedTouch(1, Phase::Moved, {1230, 460});
    Frames(4);
    EXPECT_LT(Camera().halfHeight, before);
    EXPECT_LT(glm::distance(OnScreen(first), Vector2(950, 460)), 3);
    EXPECT_LT(glm::distance(OnScreen(second), Vector2(1230, 460)), 3);
    input.FeedTouch(0, Phase::Ended, {950, 460});
    input.FeedTouch(1, Phase::Ended, {1230, 460});

    input.FeedScroll(100);
    Frames(30);
    EXPECT_EQ(Camera().halfHeight, 9);
    input.FeedScroll(-100);
    Frames(30);
    EXPECT_EQ(Camera().halfHeight, widest);
}

TEST_F(Spire, AnEdgeThatIsPushedGlows) {
    Visit();
    Input& input = Input::Get();
    input.FeedScroll(2);
    input.FeedTouch(0, Phase::Began, {300, 500});
    Frames(2);
    for (int i = 1; i <= 60; ++i) {
        input.FeedTouch(0, Phase::Moved, {300 + i * 25, 500});
        Frames(1);
    }
    const auto glow = [](const char* side) { return Hands::Find("CameraFeedbackCanvas")->Child(side)->Get<Platform::Image>()->color.A; };
    EXPECT_GT(glow("left"), 0.9f);
    EXPECT_EQ(glow("right"), 0);
    EXPECT_EQ(glow("top"), 0);
    input.FeedTouch(0, Phase::Ended, {1800, 500});
    Frames(90);
    EXPECT_EQ(glow("left"), 0);
}

TEST_F(Spire, ANewStoryHasASignThere) {
    profile->NotificationData.Notifications.clear();
    Visit();
    EXPECT_FALSE(Scenes::Get().Find("NewsSign"));
    profile->NotificationData.AddNotification(std::make_shared<Notification>("", "", NotificationType::Vuv, "story"));
    EXPECT_TRUE(Scenes::Get().Find("NewsSign"));
}

TEST_F(Spire, IsNotDrawnBehindAScreenThatCoversIt) {
    Visit();
    auto& state = dynamic_cast<SpireDistrictMapState&>(*manager->CurrentGameState);
    const Platform::Camera& view = Camera();
    auto& screen = state.CreateController<QuestController>();
    state.SetupWorldToggle(screen);
    screen.Activate();
    EXPECT_FALSE(view.Enabled());
    screen.Deactivate();
    EXPECT_TRUE(view.Enabled());
}

TEST_F(Spire, AQuestHasAMarkerWhereItIsGiven) {
    DistrictDefinition definition("TheSpire", {});
    definition.MainQuestsCount = 2;
    DistrictInfo& district = **profile->DistrictData.Districts.Find("TheSpire");
    district.Definition = &definition;
    district.MainQuest = {Quest("Quiz", "one")};
    Platform::Object& place = Platform::Object::Make("World");
    auto& holder = place.Add<QuestPointsHolder>();
    for (int i = 0; i < 2; ++i) {
        QuestPoint& point = Platform::Object::Make("Point", &place).Add<QuestPoint>();
        point.QuestMarker = &Platform::Object::Make("Marker", &point.Owner()).Add<Platform::Button>();
        holder.mainPoints.emplace_back(&point);
    }
    const auto marked = [&](int i) { return holder.mainPoints[i]->QuestMarker->Owner().Active(); };
    Engine::AbstractController& state = *manager->CurrentGameState;
    std::string clicked;
    auto& points = state.CreateController<DistrictQuestPointController>();
    points.Initialise(
        {}, std::make_shared<DistrictQuestPointControllerArgs>(district, state.CreateController<QuestController>(),
                                                               [&](QuestPoint&, const Quest& quest) { clicked += quest.ContentID; }));
    points.Activate({}, &place.Add<Engine::World>());
    EXPECT_TRUE(marked(0) && !marked(1));
    holder.mainPoints[0]->QuestMarker->Clicked.Raise();
    EXPECT_EQ(clicked, "one");
    district.MainQuest.emplace_back("Quiz", "two");
    points.BubbleEventUp(DistrictQuestPointController::UPDATE_QUEST_POINTS_EVENT);
    EXPECT_TRUE(marked(1));
}

TEST_F(Spire, SignsShowNewsOfTheirKind) {
    profile->NotificationData.Notifications.clear();
    Platform::Object& root = Platform::Object::Make("Signs");
    const auto sign = [&](bool hideIfAcknowledged) -> Platform::Object& {
        Platform::Object& made = Platform::Object::Make("Sign", &root);
        auto& tooltip = made.Add<NotificationTooltip>();
        tooltip.notificationType = NotificationType::Quiz;
        tooltip.hideIfAcknowledged = hideIfAcknowledged;
        return made;
    };
    const Platform::Object &news = sign(false), &unseen = sign(true);
    auto& tooltips = manager->CurrentGameState->CreateController<NotificationTooltipController>();
    tooltips.Activate({}, &root);
    EXPECT_FALSE(news.Active() || unseen.Active());
    const auto quiz = std::make_shared<Notification>("", "", NotificationType::Quiz, "one");
    profile->NotificationData.AddNotification(quiz);
    EXPECT_TRUE(news.Active() && unseen.Active());
    quiz->Acknowledge();
    profile->NotificationData.AddNotification(std::make_shared<Notification>("", "", NotificationType::Video, "film"));
    EXPECT_TRUE(unseen.Active()) << "news of another kind say nothing of this one";
    const auto second = std::make_shared<Notification>("", "", NotificationType::Quiz, "two");
    second->Acknowledge();
    profile->NotificationData.AddNotification(second);
    EXPECT_TRUE(news.Active());
    EXPECT_FALSE(unseen.Active());
    tooltips.Deactivate();
    profile->NotificationData.RemoveNotificationsOfType(NotificationType::Quiz);
    EXPECT_TRUE(news.Active()) << "nobody looks after them any more";
}
