// A chapter from the choice to the celebration, in a level of a few steps, with a real player in it.
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/level/actions/InteractableObjectsTSA.h"
#include "game/level/fixtures/gifts/InteractiveFeedingAnimal.h"
#include "game/level/fixtures/platforms/LeverConsole.h"
#include "game/level/fixtures/platforms/MovingPlatform.h"
#include "game/level/goals/EndGameArea.h"
#include "game/level/goals/Objective.h"
#include "game/level/pickups/Collectable.h"
#include "game/level/pickups/TrophyPickup.h"
#include "game/level/player/PlayerAudio.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/OlvaneVuvBridge.h"
#include "game/level/runtime/PlayModuleController.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/VuvHudController.h"
#include "game/level/telling/CutsceneTrigger.h"
#include "game/level/telling/NarrativeManager.h"
#include "game/manager/WaysOut.h"
#include "game/rewards/FirebugCollectableController.h"
#include "game/ui/OnboardingCanvas.h"
#include "platform/core/Files.h"
#include "platform/input/Input.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/sound/SoundSource.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Scenes;
namespace Hands = Platform::Hands;

class PlayedStory : public PlayedGame {
protected:
    static constexpr const char* STORY = "jesus_and_the_fishermen_vuv";

    // Two chapters with the same music; the first one has two areas.
    PlayedStory() {
        Write("WorldDefinition/VUV/jesus_and_the_fishermen_vuv_Config.json", R"({"difficulty": "Easy",
            "thumbnail": "Textures/VUV/Thumbnails/jesus_and_the_fishermen_vuv", "rewards": ["jesus_and_the_fishermen_main_text", "gone"], "chapters": [
            {"sceneName": "one", "experienceReward": 120, "music": "LakeOfGalilee", "orbs": ["orb_1", "orb_2"],
             "thumbnail": "Textures/VUV/Thumbnails/vuv_jesus_and_the_fishermen_area1", "objective": {"id": "find_scroll", "requiredCount": 1}},
            {"sceneName": "two", "experienceReward": 150, "music": "LakeOfGalilee", "orbs": ["orb_1"],
             "thumbnail": "Textures/VUV/Thumbnails/vuv_jesus_and_the_fishermen_area1", "objective": {"id": "find_scroll", "requiredCount": 1}}]})");
        WriteLevel("one", "one_b");
        WriteLevel("one_b", "");
        WriteLevel("two", "");
        Start();
        profile = &Play();
    }

    // A floor with two orbs, an objective that somebody asks for, and the end of the area; beyond it a door, a line that makes steps, a
    // seedbed, a lamb to find, and a horn that calls one.
    void WriteLevel(const std::string& name, const std::string& nextScene) {
        Write("Scenes/" + name + ".scene", R"({"objects": [{"template": "VUV/Level"},
            {"name": "Ground", "position": [0, 1, 0], "legend": {"=": "VUV/Tiles/Floor", "#": "VUV/Tiles/Block"}, "rows": ["==========#"]},
            {"template": "VUV/Fixtures/Orb1", "position": [6, 0, 0]}, {"template": "VUV/Fixtures/Orb2", "position": [9, 0, 0]},
            {"template": "VUV/Fixtures/Scroll", "position": [12, 0, 0]}, {"template": "VUV/Fixtures/DoorToKnock", "position": [18, 1, 0]},
            {"template": "VUV/Fixtures/Seedbed", "position": [20, 1, 0]}, {"name": "Request", "components": ["AsksFor"]},
            {"template": "VUV/Fixtures/Horn", "position": [16, 1, 0]}, {"template": "VUV/Fixtures/LostLamb", "position": [18, 1, 0]},
            {"name": "Steps", "components": [{"type": "CutsceneTimeline", "length": 1}]},
            {"template": "VUV/Fixtures/Line", "position": [18, 1, 0], "set": {"ParticlePickup.taken": ["#Steps.Play"]}},
            {"name": "End", "position": [15, 1, 0], "components": [{"type": "BoxCollider", "isTrigger": true, "size": [1, 2, 2]}, "StaticSensor",
                                                                     {"type": "EndGameArea", "nextScene": ")" +
                                               nextScene + R"("}]}]})");
    }

    const VUVDefinition& Story() const { return **manager->GameDefinitions->BPMs.Find(STORY); }
    const VUVPlaythroughState& Stored(int chapter = 0) const {
        return *profile->VUVData.Get(STORY)->GetChapter(Story().OrderedChapter[chapter]->Id())->PlaythroughState;
    }
    PlayModuleState& State() const { return dynamic_cast<PlayModuleState&>(*manager->CurrentGameState); }
    PlayerController& Player() const { return *VUVManager::Instance()->Player; }

    void Wait(float seconds) { Frames(static_cast<int>(seconds * 60)); }
    template <class Condition>
    void WaitUntil(Condition met, float seconds = 30) {
        for (int frame = 0; frame < seconds * 60 && !met(); ++frame) Frames(1);
        ASSERT_TRUE(met());
    }
    void WaitFor(const std::string& element, float seconds = 30) {
        WaitUntil([&] { return Hands::Find(element) != nullptr; }, seconds);
    }

    // To the card, and beyond it into play.
    void Begin(int chapter = 0) {
        manager->SetNextState<PlayModuleState>(std::make_shared<PlayModuleStateArgs>(Story(), *Story().OrderedChapter[chapter]));
        Frames(2);
        PlayOn();
    }
    void PlayOn() {
        WaitFor("VUVObjectiveCanvas");
        Wait(5);
        Hands::Tap("touchArea");
        Wait(6);
        EXPECT_TRUE(manager->faults.empty()) << manager->faults.front();
    }
    void Run(const char* direction, float seconds) {
        Platform::Input::Get().FeedKey(direction, true);
        Wait(seconds);
        Platform::Input::Get().FeedKey(direction, false);
    }
    void Celebrate() {
        WaitFor("ChapterCompleteCanvas");
        Wait(1.5f);
        Hands::Tap("skipArea");
        WaitUntil(
            [] { return Hands::Find("nextChapterButton") && Hands::Find("nextChapterButton")->Get<Platform::Button>()->IsInteractable(); });
        Wait(1.5f);
    }

    VornProfile* profile;
};

TEST_F(PlayedStory, WhatIsFoundIsStoredAtOnce) {
    Begin();
    EXPECT_NE(Scenes::Get().Find("Request"), nullptr);
    Run("Right", 2.5f);
    EXPECT_EQ(Stored().NumOrbsCollected(), 2);
    EXPECT_EQ(Stored().NumObjectivesCompleted(), 1);
    EXPECT_EQ(Scenes::Get().Find("Request"), nullptr) << "nobody asks for what is done";
    using Tools = ContentDefines::PlayerInventoryItemTypes;
    Player().PickupItem(Tools::AnimalFeed);
    EXPECT_TRUE(Player().PlayerOwnsInventoryItem(Tools::AnimalFeed));
    Play(manager->User->Descriptor);  // as after a crash: only the file is left
    profile = &manager->Profile();
    EXPECT_EQ(Stored().NumOrbsCollected(), 2);
    EXPECT_EQ(Stored().NumObjectivesCompleted(), 1);
}

TEST_F(PlayedStory, APlayedChapterHidesWhatWasFound) {
    const auto before = profile->VUVData.StartNewPlaythrough(Story(), *Story().OrderedChapter[0]);
    before->OrbsCollected["orb_2"] = true;
    before->Objective[0] = true;
    Begin();
    EXPECT_FALSE(Scenes::Get().FindFirst<InteractableObjectsTSA>()->ManualButtonDisable) << "doors open again";
    EXPECT_NE(Scenes::Get().Find("Line"), nullptr) << "the way goes on with it";
    EXPECT_FALSE(Scenes::Get().Find("Horn")->Get<InteractableObjectsTSA>()->ManualButtonDisable) << "lambs come when they are called";
    EXPECT_NE(Scenes::Get().Find("Found"), nullptr) << "and when they are found";
    EXPECT_EQ(Scenes::Get().Find("Request"), nullptr) << "nobody asks for what is done";
    EXPECT_NE(Scenes::Get().Find("Sown"), nullptr) << "the seeds are in the earth";
    EXPECT_NE(Scenes::Get().Find("Orb1"), nullptr);
    EXPECT_EQ(Scenes::Get().Find("Orb2"), nullptr);
    EXPECT_EQ(Hands::Describe(*Hands::Find("orbCountText")).Text, "1");
}

TEST_F(PlayedStory, WhereverPiecesOfATrophyAreFoundTheyComeInOrder) {
    const auto coin = Platform::Resources::Get().Load<Platform::Template>("VUV/Fixtures/Trophies/Coin");
    std::size_t pieces = 1;
    for (std::size_t next = 0; next < pieces; ++next) {
        const auto parts = coin->Instantiate().Get<TrophyPickup>()->parts;
        pieces = parts.size();
        Frames(1);
        std::vector<std::size_t> shown;
        for (std::size_t i = 0; i < pieces; ++i)
            if (parts[i] && parts[i]->Active()) shown.push_back(i);
        EXPECT_EQ(shown, std::vector{next});
        profile->TrophyData.UnlockMultiPartTrophy("coins", 100 + static_cast<int>(next));
    }
}

TEST_F(PlayedStory, TheNextAreaIsPlayedLikeTheFirst) {
    Begin();
    manager->Profile().AttributeData.AssignAttributePoint(AttributeType::Speedy);
    Run("Right", 4);
    WaitUntil([] { return Scenes::Get().CurrentName() == "one_b"; });
    EXPECT_FALSE(Stored().MissionComplete);
    Wait(8);
    EXPECT_TRUE(State().PlayHudController()->IsActive);
    EXPECT_NE(Hands::Find("pauseButton"), nullptr);
    EXPECT_EQ(Player().AttributeData, &profile->AttributeData) << "talents come along";
    EXPECT_EQ(Scenes::Get().Find("Orb1"), nullptr) << "it was taken in the first area";
    Run("Right", 4);
    Celebrate();
    EXPECT_TRUE(Stored().MissionComplete);
}

TEST_F(PlayedStory, AGiftPaysItsOwnAmountWhateverTheNextOneIs) {
    Begin();
    const int before = manager->User->Wallet.Currency();
    Platform::Object::Make("Sheep").Add<InteractiveFeedingAnimal>().OnComplete();
    VUVManager::Instance()->FirebugCollectableController->FirebugAwardAmount = 5;
    Wait(6);
    EXPECT_EQ(manager->User->Wallet.Currency(), before + InteractiveFeedingAnimal::REWARD);
}

TEST_F(PlayedStory, AChapterIsCompletedAndPaidOnce) {
    const auto quest = std::make_shared<Quest>("Vuv", STORY);
    profile->QuestData.SetNewQuests({quest});
    Begin(1);
    const int owed = profile->OwedXP;
    auto& end = *Scenes::Get().FindFirst<EndGameArea>();
    end.GoNextLevel();
    Wait(0.3f);
    end.GoNextLevel();
    const float place = Player().Owner().Transform.Position().x;
    Run("Right", 0.5f);
    EXPECT_NEAR(Player().Owner().Transform.Position().x, place, 0.01f) << "nobody runs on behind the celebration";
    Celebrate();
    EXPECT_EQ(profile->OwedXP, owed + 150);
    EXPECT_TRUE(quest->QuestComplete);
    EXPECT_EQ(profile->VUVData.Get(STORY)->GetChapter("two")->CompletedCount, 1);
}

TEST_F(PlayedStory, TheLastChapterGivesWhatThePlayerLacks) {
    profile->VUVData.StartNewPlaythrough(Story(), *Story().OrderedChapter[0])->MissionComplete = true;
    Begin(1);
    EXPECT_EQ(manager->User->Inventory.GetItemByID("jesus_and_the_fishermen_main_text"), nullptr);
    profile->NotificationData.Notifications.clear();
    Scenes::Get().FindFirst<EndGameArea>()->GoNextLevel();
    Celebrate();
    EXPECT_NE(manager->User->Inventory.GetItemByID("jesus_and_the_fishermen_main_text"), nullptr);
    EXPECT_EQ(profile->NotificationData.Notifications.size(), 1u);
    EXPECT_TRUE(profile->ShowSpireFireBugs);
    EXPECT_EQ(Hands::Find("exitChapterButton"), nullptr);
    EXPECT_NE(Hands::FindText("Back to the city"), nullptr);
    EXPECT_TRUE(profile->TrophyData.RecentlyAwardedTrophies.empty());
    Hands::Tap("nextChapterButton");
    WaitFor("DarknessOverlayCanvas");
    EXPECT_EQ(Scenes::Get().CurrentName(), "TheSpire");
    EXPECT_FALSE(profile->TrophyData.RecentlyAwardedTrophies.empty());
}

TEST_F(PlayedStory, TheTutorialBeginsAndEndsWithoutScreens) {
    profile->TutorialData.Restart();
    const int owed = profile->OwedXP;
    bool told = false;
    Engine::GlobalEventSystem::Get().AddEventListener(OlvaneVuvBridge::VUV_CHAPTER_COMPLETE_EVENT,
                                                      Platform::Bind(profile, [&] { told = true; }));
    manager->SetNextState<PlayModuleState>(std::make_shared<PlayModuleStateArgs>(Story(), *Story().OrderedChapter[1]));
    WaitFor("pauseButton");
    Wait(8);
    EXPECT_EQ(Hands::Find("VUVObjectiveCanvas"), nullptr);
    Run("Right", 4);
    WaitFor("OlvaneMapCanvas");
    EXPECT_TRUE(told);
    EXPECT_TRUE(Stored(1).MissionComplete);
    EXPECT_EQ(profile->RankData.CurrentXP + profile->OwedXP, owed);
}

TEST_F(PlayedStory, ASelfieIsKeptWhenTheGuestsAccountComesMeanwhile) {
    Begin();
    State().PlayHudController()->RequestSelfieCam(false);
    WaitFor("takeSelfieButton");
    Wait(0.5f);
    manager->UserList->ConvertToGuestUser(*manager->User, Platform::JsonNode::Parse(R"({"id": 900, "password": "key"})"));
    Hands::Tap("takeSelfieButton");
    const auto picture = folder / "data/900/Selfies" / (std::string(STORY) + ".jpg");
    WaitUntil([&] { return std::filesystem::exists(picture); }, 2);
}

TEST_F(PlayedStory, NeitherAPauseNorTheCameraComesBetweenTheTellingAndItsChild) {
    Begin();
    Player().DisableControls();  // by a hint
    Wait(1);
    const auto* buttons = Hands::Find("RightButton")->GetAbove<Platform::OpacityGroup>();
    for (const auto& [in, out] : {std::pair("pauseButton", "Resume"), std::pair("cameraButton", "SelfieCanvas/closeButton")}) {
        Hands::Tap(in);
        Wait(0.2f);
        Hands::Tap(out);
        Wait(1);
        EXPECT_EQ(buttons->alpha, 0) << in;
    }
    Player().EnableControls();
    Wait(1);
    EXPECT_EQ(buttons->alpha, 1);

    State().PlayHudController()->RequestSelfieCam(true);  // in a fall
    State().PlayHudController()->HandleHideHUD();         // into a cutscene
    Wait(0.5f);
    EXPECT_EQ(Hands::Find("takeSelfieButton"), nullptr);
}

TEST_F(PlayedStory, NothingTicksOrCreaksInAPauseNorAfterANewBeginning) {
    Begin();
    const auto loops = [] {
        const auto sources = Scenes::Get().FindAll<Platform::SoundSource>();
        return std::ranges::count_if(sources, [](const auto* source) { return source->loop && source->Playing(); });
    };
    const auto music = loops();
    Player().PlayerAudio->TimerStart();
    auto& lever = *Platform::Template::InstantiateFrom("VUV/Fixtures/Lever").Get<LeverConsole>();
    lever.MovingPlatforms = {{Platform::Template::InstantiateFrom("VUV/Tiles/Raft").Get<MovingPlatform>(), {0, 90, 0}, {0, -90, 0}, 1}};
    lever.Operate();
    for (const auto& [button, sounds] :
         {std::pair("pauseButton", 0), std::pair("Resume", 2), std::pair("pauseButton", 0), std::pair("Restart", 0)}) {
        Hands::Tap(button);
        Wait(1);
        EXPECT_EQ(loops(), music + sounds) << button;
    }
}

TEST_F(PlayedStory, NothingLiesOverTheCameraAndAllIsBackAfterwards) {
    Begin();
    auto& hint = Platform::Template::InstantiateFrom("Prefabs/UI/Canvas/OnboardingCanvas");
    hint.Get<OnboardingCanvas>()->Display(OnboardingTypes::secret_area, Platform::Vector3(900, 500, 0));
    VUVManager::Instance()->NarrativeManager->AddNarrative({{.text = "Look!", .time = 9}});
    Wait(1.5f);
    const auto expect = [](bool shown) {
        for (const char* element : {"OnboardingCanvas", "NarrativeCanvas", "OrbPickupCanvas"})
            EXPECT_EQ(Hands::Find(element) != nullptr, shown) << element;
    };
    expect(true);
    State().PlayHudController()->RequestSelfieCam(true);
    WaitFor("takeSelfieButton");
    expect(false);
    hint.Get<OnboardingCanvas>()->Close();
    hint.Get<OnboardingCanvas>()->Display(OnboardingTypes::secret_area, Platform::Vector3(900, 500, 0));
    Wait(0.5f);
    expect(false);
    Hands::Tap("takeSelfieButton");
    Wait(1);
    expect(false);
    Wait(3);
    expect(true);
}

TEST_F(PlayedStory, NothingLiesOverASceneThatFollowsCloselyOnAnother) {
    Write("Scenes/two.scene", R"({"objects": [{"template": "VUV/Level"},
        {"name": "Ground", "position": [0, 1, 0], "legend": {"=": "VUV/Tiles/Floor"}, "rows": ["============"]},
        {"template": "VUV/Fixtures/Cutscene", "position": [6, 0, 0], "set": {"CutsceneTimeline.length": 1}},
        {"template": "VUV/Fixtures/Cutscene", "name": "Second", "position": [12, 0, 0], "set": {"CutsceneTimeline.length": 4}}]})");
    Begin(1);
    const auto& second = *Scenes::Get().Find("Second")->Get<CutsceneTrigger>();
    Platform::Input::Get().FeedKey("Right", true);
    WaitUntil([&] { return second.IsPlaying(); });
    Platform::Input::Get().FeedKey("Right", false);
    Wait(3);
    EXPECT_TRUE(second.IsPlaying());
    EXPECT_EQ(Hands::Find("pauseButton"), nullptr);
    WaitUntil([&] { return !second.IsPlaying(); });
    Wait(2.5f);
    EXPECT_NE(Hands::Find("pauseButton"), nullptr);
}

TEST_F(PlayedStory, WhoseSelfieCannotBeKeptIsTold) {
    Begin();
    State().PlayHudController()->RequestSelfieCam(false);
    WaitFor("takeSelfieButton");
    Wait(0.5f);
    Platform::Files::Write(manager->User->Descriptor->CacheDirectory() / "Selfies", "a file where the folder belongs");
    Hands::Tap("takeSelfieButton");
    WaitFor("DisplayMessageCanvas");
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(PlayedStory, TheWaysOnAfterAChapter) {
    WriteLevel("one", "");
    const auto finish = [&] {
        Scenes::Get().FindFirst<EndGameArea>()->GoNextLevel();
        Celebrate();
    };
    Begin();
    finish();
    Hands::Tap("retryButton");
    Wait(1);
    PlayOn();
    EXPECT_EQ(Scenes::Get().CurrentName(), "one");
    finish();
    const auto music = Scenes::Get().Find("LakeOfGalilee");
    Hands::Tap("nextChapterButton");
    Wait(1);
    PlayOn();
    EXPECT_EQ(Scenes::Get().CurrentName(), "two");
    EXPECT_EQ(music, Scenes::Get().Find("LakeOfGalilee")) << "the same music plays on";
    manager->SetNextState<PlayModuleState>(std::make_shared<PlayModuleStateArgs>(Story(), *Story().OrderedChapter[0]));
    Wait(1);
    PlayOn();
    finish();
    Hands::Tap("exitChapterButton");
    WaitFor("OlvaneMapCanvas");
}

TEST_F(PlayedStory, AnAreaThatIsMissingLeadsBackToTheMap) {
    Begin();
    Scenes::Get().FindFirst<EndGameArea>()->HandleAreaComplete("nowhere");
    WaitFor("OlvaneMapCanvas");
    EXPECT_EQ(TakeFaults().size(), 2u);
}

TEST_F(PlayedStory, AQuestLeadsToTheFirstChapterThatIsNotDone) {
    profile->VUVData.StartNewPlaythrough(Story(), *Story().OrderedChapter[0])->MissionComplete = true;
    EXPECT_TRUE(ContentDefines::HandleMoveToContentType(*manager, "Vuv", STORY));
    WaitFor("VUVObjectiveCanvas");
    EXPECT_EQ(Scenes::Get().CurrentName(), "two");
}
