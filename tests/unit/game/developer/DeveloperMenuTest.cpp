// The menus for developers and testers.
#include "engine/services/config/Releases.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/developer/CheatMenu.h"
#include "game/developer/DebugMenuController.h"
#include "game/developer/TestState.h"
#include "game/dezod/launcher/FirebugLauncherController.h"
#include "game/players/creation/CreateAvatarElements.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

// The constructor has the game started and in play before a test's body runs, so a test may use
// manager->CurrentGameState at once.
class DeveloperMenu : public PlayedGame {
protected:
    DeveloperMenu() {
        Start();
        Play();
    }
    // Creates the controller in whichever state is current at the call, so after a change of state
    // it opens there. Its tasks are executed here by hand, and ten frames then pass before the
    // caller looks for anything on the screen.
    template <class T>
    T& Open() {
        auto& screen = manager->CurrentGameState->CreateController<T>();
        screen.GetInitialiseAndActivateTasks()->Execute();
        Frames(10);
        return screen;
    }
    // Whether it lies in sight or not.
    void Press(const char* command) {
        // Clicks the button component itself instead of tapping a place on the screen. The menu
        // must be open and the name must match exactly, for what Find returns is used at once.
        Hands::Find("DebugMenuCanvas")->Find(command)->Get<Platform::Button>()->Click();
        Frames(2);
    }
};

TEST_F(DeveloperMenu, CommandsChangeThePlayer) {
    Open<DebugMenuController>();
    const int firebugs = manager->User->Wallet.Currency();
    Press("Make it Rain!");
    EXPECT_EQ(manager->User->Wallet.Currency(), firebugs + 500);
    // The number of presses belongs to the values the button steps through: after exactly 29 of
    // them it has to read "00".
    for (int i = 0; i < 29; ++i) Press("Toggle Dezod Level");
    EXPECT_EQ(Hands::Find("DebugMenuCanvas")->Find("Toggle Dezod Level")->Get<DebugMenuButtonElements>()->toggleValue->text, "00");
    Press("Give me everything");
    // A copy of the player after the first gift. Only the inventory is compared with it later, so
    // other parts of the player may change with the second.
    const auto owned = manager->User->ToJson();
    Press("Give me everything");
    EXPECT_EQ(manager->User->ToJson()["Inventory"], owned["Inventory"]) << "nothing twice";
}

TEST_F(DeveloperMenu, TheAvatarScreenTakesItsPlace) {
    // The reference is kept because the controller is still used after its canvas has gone.
    auto& menu = Open<DebugMenuController>();
    Press("Select Avatar Screen");
    Frames(30);
    EXPECT_EQ(Hands::Find("DebugMenuCanvas"), nullptr);
    EXPECT_NE(Hands::Find("CreateAvatarCanvas"), nullptr);
    // No frame passes between Deactivate and the check, so the avatar screen has to go within that
    // call.
    menu.Activate();
    menu.Deactivate();
    EXPECT_EQ(Hands::Find("CreateAvatarCanvas"), nullptr) << "it goes with the menu";
}

TEST_F(DeveloperMenu, ThePlayerBecomesWhoIsChosen) {
    // The second round starts with a player who is "m", so it proves a real change even if the
    // first one changed nothing.
    for (const char* gender : {"m", "f"}) {
        Open<DebugMenuController>();
        Press("Select Avatar Screen");
        Frames(30);
        // Buttons are picked by their gender field and not by name, so the test does not depend on
        // how many characters there are or what they are called.
        for (const auto* button : Hands::Find("CreateAvatarCanvas")->GetAllBelow<CharacterButton>())
            if (button->gender == gender) button->Owner().Get<Platform::Button>()->Click();
        Hands::Tap("nextButton");
        Frames(60);
        EXPECT_EQ(Hands::Find("CreateAvatarCanvas"), nullptr);
        EXPECT_EQ(manager->User->Gender(), gender);
    }
}

// Each is there, and goes again when it is told to.
TEST_F(DeveloperMenu, ScreensThatNothingOpensCanBeSeen) {
    // The story's key is also the name of the button to tap among the story cards. There must be
    // at least one story, since begin() is read unchecked.
    const std::string story = manager->GameDefinitions->BPMs.begin()->first;
    // Each row holds the command, the canvas it must bring and the taps that lead out again, in
    // order. "Tour" names the same button four times because it takes four taps, and "Intro" names
    // none because it has to end by itself.
    const std::vector<std::tuple<const char*, const char*, std::vector<std::string>>> screens = {
        {"Quiz Card", "QuizSelectedCanvas", {"CloseButton"}},
        {"Personality Card", "QuizSelectedCanvas", {"BackButton"}},
        {"Story Cards", "HorizontalContentSelectorCanvas", {story, "BiblePlayModuleLauncher/CloseButton"}},
        {"Tour", "HudTutorialCanvas", {"NextButtonCanvas", "NextButtonCanvas", "NextButtonCanvas", "NextButtonCanvas"}},
        {"Talent", "AttributeInformationCanvas", {"AttributeInformationCanvas/closeButton"}},
        {"Prompt Card", "StoryResponseCanvas", {"StoryResponseCanvas/CloseButton"}},
        {"Intro", "NarrativeIntroScreen", {}}};
    auto& menu = Open<DebugMenuController>();
    for (const auto& [command, canvas, taps] : screens) {
        // One menu serves all the rows. A screen may have left it inactive or not, so it is woken
        // only when it needs it.
        if (!menu.IsActive) menu.Activate();
        Frames(5);
        Press(command);
        Frames(40);
        EXPECT_TRUE(Hands::Find(canvas)) << command;
        for (const std::string& button : taps) {
            Hands::Tap(button);
            Frames(90);
        }
        // Waits for up to 1200 frames but stops as soon as the canvas has gone. "Intro" depends on
        // this, having no button to tap; if the frames run out, the check below fails.
        for (int i = 0; i < 1200 && Hands::Find(canvas); ++i) Frames(1);
        EXPECT_FALSE(Hands::Find(canvas)) << command;
    }
}

TEST_F(DeveloperMenu, ShowsTheScreensThatNothingElseOpens) {
    // Only the first entry names std::pair. That settles the type of the list, which bare braces
    // alone could not do, and the others convert to it.
    for (const auto& [command, canvas] : {std::pair("Action Menu", "ActionMenuCanvas"),
                                          {"Notification Panel", "NotificationPanelCanvas"},
                                          {"Content Icons", "ContentSelectorIconsCanvas"},
                                          {"Quest Timer", "QuestTimerCanvas"},
                                          {"Colour Picker", "ColourPicker"},
                                          {"Plain Quest", "QuestCanvas"},
                                          {"Mission Rewards", "DezodRewardsCanvas"},
                                          {"Claim Firebugs", "RewardCacheCanvas"},
                                          {"New Version", "UpdateClientCanvas"},
                                          {"White Screen", "WhiteCanvas"},
                                          {"Settings Alone", "SettingsCanvas"},
                                          {"Profile Picture", "SelectProfilePictureCanvas"},
                                          {"Bring Account", "SyncUserCanvas"},
                                          {"Profile Summary", "ProfileSummaryCanvas"},
                                          {"Talent Points", "AttributePointsCanvas"},
                                          {"Small Things", "SmallThingsCanvas"}}) {
        // A new menu for each command, because the one before must have gone with the press, as
        // the last check of the round demands.
        Open<DebugMenuController>();
        Press(command);
        Frames(60);
        EXPECT_TRUE(Hands::Find(canvas)) << command;
        EXPECT_FALSE(Hands::Find("DebugMenuCanvas")) << command;
    }
}

// Whoever is in the city is taken to a level first.
TEST_F(DeveloperMenu, ALevelShowsItsFrameAndFireworks) {
    Open<DebugMenuController>();
    Press("Level Frame");
    // Loading takes an unknown number of frames, so this looks after each one and gives up after
    // 600.
    for (int i = 0; i < 600 && !Platform::Scenes::Get().Find("DebugLineRenderer"); ++i) Frames(1);
    EXPECT_TRUE(Platform::Scenes::Get().Find("DebugLineRenderer"));
    // Fetched only now, because the current state has to be that of the level. The launcher must
    // be the first child of the state's first child; in any other order the cast to a reference
    // throws std::bad_cast and the test fails.
    const auto& launcher =
        dynamic_cast<Dezod::FirebugLauncherController&>(*manager->CurrentGameState->Children().front()->Children().front());
    EXPECT_GT(launcher.RemainingFirebugs(), 0);
    // This menu opens in the state of the level, so the command meets the launcher found above,
    // which must shoot until nothing remains.
    Open<DebugMenuController>();
    Press("Fireworks");
    for (int i = 0; i < 600 && launcher.RemainingFirebugs() > 0; ++i) Frames(1);
    EXPECT_EQ(launcher.RemainingFirebugs(), 0);
}

TEST_F(DeveloperMenu, AGiverGivesWhatThePlayerLacks) {
    Open<DebugMenuController>();
    // The number is copied before the gift, since the list itself will grow.
    const std::size_t owned = manager->User->Inventory.Items.size();
    Press("Content Giver");
    Frames(60);
    Hands::Tap("AcceptContentButton");
    Frames(10);
    EXPECT_FALSE(Hands::Find("ContentGiverCanvas"));
    const auto& items = manager->User->Inventory.Items;
    EXPECT_GT(items.size(), owned);
    // Looks at every item and not just the new ones, so something the player had before must not
    // be counted up to 2 either.
    EXPECT_TRUE(std::ranges::all_of(items, [](const auto& entry) { return entry->Qty == 1; })) << "nothing twice";
}

TEST_F(DeveloperMenu, TheTestersMenuOpensOnlyInTheRightOrder) {
    Open<CheatMenuAccessorCanvasController>();
    // These taps end in First, Second, Third and still must not open the menu. The second First
    // comes when Third is due: it spoils the attempt and does not begin a new one.
    for (const char* corner : {"First", "Second", "First", "Second", "Third"}) {
        Hands::Tap(corner);
        Frames(5);
    }
    EXPECT_EQ(Hands::Find("DebugMenuCanvas"), nullptr);
    // The same controller gets the right order now, so a spoilt attempt must leave nothing behind
    // that hinders the next.
    for (const char* corner : {"First", "Second", "Third"}) {
        Hands::Tap(corner);
        Frames(5);
    }
    Frames(60);
    EXPECT_NE(Hands::Find("DebugMenuCanvas"), nullptr);
}

TEST_F(DeveloperMenu, AStorysResultsAreShownWithWhatWasReached) {
    Open<DebugMenuController>();
    Press("Story Complete Screen");
    Frames(60 * 7);
    const auto shows = [](const std::string& element) { return Hands::Find("VUVCompleteCanvas/" + element) != nullptr; };
    EXPECT_TRUE(Hands::FindText("3 of 3"));
    // Both stars are looked for each time, so a goal that shows the two together, or neither,
    // fails as well.
    for (const char* reached : {"MissionComplete", "Scrolls"}) {
        EXPECT_TRUE(shows(reached + std::string("/Star"))) << reached;
        EXPECT_FALSE(shows(reached + std::string("/InactiveStar"))) << reached;
    }
    // The one goal that was not reached, so the two stars change places.
    EXPECT_FALSE(shows("StoryObjectives/Star"));
    EXPECT_TRUE(shows("StoryObjectives/InactiveStar"));
    Hands::Tap("ContinueButton");
    Frames(10);
    EXPECT_EQ(Hands::Find("VUVCompleteCanvas"), nullptr);
}

TEST_F(DeveloperMenu, ABareScreenComesAndGoes) {
    manager->SetNextState<TestState>();
    Frames(60);
    EXPECT_NE(Hands::Find("TestCanvas"), nullptr);
    // The next state serves only to leave the bare one, whose canvas must go with it.
    manager->SetNextState<CheatMenuState>();
    Frames(60);
    EXPECT_EQ(Hands::Find("TestCanvas"), nullptr);
}

TEST(Releases, NameTheirVersion) {
    Engine::ReleaseInfo release;
    release.VersionID.Major = 1;
    release.VersionID.Minor = 4;
    release.VersionID.Bug = 12;
    release.Updates = "Faster";
    // The commas belong to the search: they make sure that 1, 4 and 12 give exactly 1.4.12, and
    // not a part of 11.4.12 or 1.4.120.
    EXPECT_NE(release.GetReleaseNotes().find(", 1.4.12, "), std::string::npos);
    EXPECT_NE(release.GetReleaseNotes().find("Updates:\n\nFaster"), std::string::npos);
    // No fixes were set, so their heading must be left out altogether.
    EXPECT_EQ(release.GetReleaseNotes().find("Bug Fixes:"), std::string::npos);
}
