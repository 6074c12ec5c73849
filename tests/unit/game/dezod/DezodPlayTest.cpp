// Whole games, through the real screens and the real finger.
#include <algorithm>
#include <filesystem>

#include "PlayedDezod.h"
#include "game/manager/WaysOut.h"
#include "platform/screen/OpacityGroup.h"
#include "support/Folders.h"

using namespace Game::Dezod;
namespace Hands = Platform::Hands;

// Plays whole levels by repeating aim, shot and flight until one of the two end screens shows.
// Winning relies on FindAim, which passes over the angles gathered in inVain; losing relies on an
// angle outside its search.
class DezodPlay : public PlayedDezod {
protected:
    // Whatever the level asks for: what it counts goes first, then what stands in the way.
    void ShootAtWhatCounts() {
        // A living peg with an ObjectiveEventDispatcher counts only while that is Active; one
        // without it counts if it has a LevelEventDispatcher.
        const auto counts = [](const Platform::Object& peg) {
            const auto* health = peg.Get<PegHealth>();
            if (!health || !health->IsAlive()) return false;
            if (const auto* orange = peg.Get<ObjectiveEventDispatcher>()) return orange->Active;
            return peg.Get<LevelEventDispatcher>() != nullptr;
        };
        const auto breaks = [](const Platform::Object& peg) { return peg.Get<PegHealth>() != nullptr; };
        auto aim = FindAim(counts);
        if (!aim) aim = FindAim(breaks);
        // With no peg in reach of a straight shot, a random angle keeps the game moving towards
        // its end.
        Aim(aim ? *aim : Platform::Random::Get().Range(-45, 45));
        const int before = PegsLeft();
        Shoot();
        Watch();
        // Life points are summed rather than pegs, so a hit that only weakens a peg is progress
        // too. Otherwise the angle really reached is noted, and FindAim then avoids its
        // neighbourhood.
        if (PegsLeft() == before) inVain.push_back(Angle());
    }
    static int PegsLeft() {
        int lives = 0;
        for (const auto* health : Platform::Scenes::Get().FindAll<PegHealth>()) lives += health->LifePoints();
        return lives;
    }
    void PlayOn(const std::function<void()>& shoot) {
        constexpr int PATIENCE = 60;
        for (int shots = 0; !Over(); ++shots) {
            // A failed ASSERT leaves only this method, not the test; that is why Win asks for
            // HasFatalFailure.
            ASSERT_LT(shots, PATIENCE) << DezodState::LevelName << " has no end";
            shoot();
        }
    }
    // A shot may miss what it was meant for, so a lost game is retried, up to 20 games in all. A
    // fatal failure ends the loop early and also arrives at FAIL, which names the level.
    void Win() {
        constexpr int GAMES = 20;
        for (int games = 1; games <= GAMES && !HasFatalFailure(); ++games) {
            PlayOn([this] { ShootAtWhatCounts(); });
            if (Shows(WON)) return;
            Press("RetryButton");
            Begin();
            // The level starts anew, so an angle that led to nothing before may be worth a shot
            // again.
            inVain.clear();
        }
        FAIL() << "never won: " << DezodState::LevelName;
    }
    void LoseByShootingPast() {
        // FindAim searches up to 49 degrees, so 50 is never one of its choices. One aim is enough
        // for all shots, because Shoot lifts the finger where it came down.
        Aim(50);
        PlayOn([this] {
            Shoot();
            Watch();
        });
    }
    int Caches() const { return profile->RankData.AmountRewardCacheAvailable; }
    // After a game that is closed now.
    int CachesAfterARestart() const {
        // A second user with the same descriptor loads what has been stored, so a reward that
        // exists only in the running profile isn't counted. The cast to a reference throws if the
        // profile is of another type.
        const auto stored = manager->CreateUser(manager->User->Descriptor);
        stored->Load();
        return dynamic_cast<Game::VornProfile&>(*stored->Profile).RankData.AmountRewardCacheAvailable;
    }
};

TEST_F(DezodPlay, TheTutorialLeadsThroughItsSevenLevelsAndPaysOnce) {
    profile->DezodTutorialData.Restart();
    profile->QuestData.ActivateFirebugs(true);
    Open("dezod_tutorial_01");
    for (int phase = 1; phase <= 7; ++phase) {
        EXPECT_EQ(DezodState::LevelName, "dezod_tutorial_0" + std::to_string(phase));
        Win();
        EXPECT_EQ(Caches(), 0);
        Press("continueButton");
        // Each phase but the seventh leads straight to the next briefing.
        if (phase < 7) Begin();
    }
    EXPECT_TRUE(Shows(WON));  // a second press leads back
    // The reward is already stored while the celebration still shows, so closing the game here
    // wouldn't lose it. The count of 1 after the second press shows that it isn't paid twice.
    EXPECT_EQ(CachesAfterARestart(), 1);
    Press("continueButton");
    EXPECT_TRUE(Until([this] { return State() == "OlvaneMapState" && !manager->IsLoading(); }));
    EXPECT_EQ(Caches(), 1);
    EXPECT_EQ(profile->FireBugGamesPlayed, 1);
    EXPECT_FALSE(profile->QuestData.CanPlayDezod);
}

TEST_F(DezodPlay, TheFirstHintStaysUntilThePlayerAims) {
    // The fixture has marked this phase as completed, so it must be reopened before the level
    // starts.
    profile->DezodTutorialData.InstructionalPhaseCompleted = false;
    Open("dezod_level_01");
    ASSERT_TRUE(Until([] { return Shows("DezodTutorialOneCanvas/IndicatorContainer"); }));
    Wait(1);
    for (const char* button : {"restartButton", "ResumeButton"}) {
        Platform::Hands::Tap(button);
        Wait(1);
    }
    // A reference, not a copy: the same name reads the opacity before the aiming and after it.
    const auto& hint = Platform::Hands::Find("IndicatorContainer")->Get<Platform::OpacityGroup>()->alpha;
    EXPECT_EQ(hint, 1);
    Aim(5);
    Wait(1);
    EXPECT_EQ(hint, 0);
}

TEST_F(DezodPlay, ALostGameCanBeTriedAgainAndChangesNothing) {
    profile->QuestData.ActivateFirebugs(true);
    Open("dezod_tutorial_01");
    LoseByShootingPast();
    ASSERT_TRUE(Shows(FAILED));
    EXPECT_TRUE(Hands::FindText("All your firebugs have flown. Shall we try again?"));
    Press("RetryButton");
    Begin();
    EXPECT_TRUE(Hands::FindText("8"));
    LoseByShootingPast();
    Press("CancelButton");
    EXPECT_TRUE(Until([this] { return State() == "OlvaneMapState"; }));
    EXPECT_EQ(Caches(), 0);
    EXPECT_TRUE(profile->QuestData.CanPlayDezod);
}

TEST_F(DezodPlay, TheCityLeadsInOnceAfterEachFinishedStory) {
    profile->ShowSpireFireBugs = true;
    Game::WaysOut::ToOlvane(*manager);
    ASSERT_TRUE(Until([] { return Shows("OlvaneHudCanvas"); }));
    Press("OlvaneHudCanvas/DezodButton");
    Press("DezodStartButton");
    Begin();
    // The city picks the level itself, so only the beginning of its name can be checked.
    EXPECT_TRUE(DezodState::LevelName.starts_with("dezod_level_")) << DezodState::LevelName;
    Win();
    Press("continueButton");
    ASSERT_TRUE(Until([] { return Shows("OlvaneHudCanvas"); }));
    EXPECT_EQ(profile->FireBugGamesPlayed, 1);
    EXPECT_FALSE(profile->QuestData.CanPlayDezod);
}

// --- Every level that the city can ask for ---

class DezodLevels : public DezodPlay, public testing::WithParamInterface<std::string> {};

TEST_P(DezodLevels, CanBeLostAndWon) {
    Open(GetParam());
    LoseByShootingPast();
    ASSERT_TRUE(Shows(FAILED));
    Press("RetryButton");
    Begin();
    Win();
    // A fatal failure inside Win returns from Win alone; without this line the test would go on to
    // look for a reward.
    if (HasFatalFailure()) return;
    EXPECT_EQ(CachesAfterARestart(), 1);
    Press("continueButton");
    EXPECT_TRUE(Until([this] { return State() == "OlvaneMapState"; }));
    EXPECT_EQ(Caches(), 1);
}

// Runs when the tests are registered, before any of them starts. The stem drops the extension and
// becomes the test's name, so it must be unique and hold only letters, digits and underscores.
static std::vector<std::string> AllLevels() {
    std::vector<std::string> levels;
    for (const auto& file : std::filesystem::directory_iterator(TestsFolder() + "/../assets/Scenes"))
        if (const std::string name = file.path().stem(); name.starts_with("dezod_level_")) levels.push_back(name);
    // A directory is listed in no particular order; sorting keeps the order of the tests the same
    // everywhere.
    std::ranges::sort(levels);
    return levels;
}
INSTANTIATE_TEST_SUITE_P(All, DezodLevels, testing::ValuesIn(AllLevels()), [](const auto& test) { return test.param; });
