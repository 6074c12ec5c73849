// Along a new player's way one file after the other is damaged. Without a picture, a sound or most screens the player gets on as usual;
// where that can't be, the game says so, and leads to a place where there is something to tap. Nobody is left before a loading screen.
#include "engine/services/localisation/Localisation.h"
#include "game/data/EntryArgs.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/resources/Resources.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

// Damage walks a way once with all files whole, then once for each file the state has loaded, with
// that file emptied. Enter, GetsOn and Leave are its steps, and they tell failure by their result,
// so that Damage can judge whether it is allowed for that kind of file.
class WithoutAFile : public PlayedGame {
protected:
    // With one of these damaged the way must still succeed; failing is accepted for other kinds
    // only.
    inline static const std::set<std::string> SEEN_OR_HEARD = {".png",      ".jpg",     ".ogg",   ".ttf",
                                                               ".material", ".surface", ".clips", ".animator"};

    WithoutAFile() {
        Start();
        Play();
        player = manager->User;
    }

    // `way`: what is tapped there, and which state that leads to.
    void Damage(const std::string& state, const std::vector<std::string>& way, const std::string& next, const Engine::Data& args = {}) {
        Leave();
        // What is loaded before the state is entered isn't damaged below. The binary search relies
        // on this list being in ascending order.
        const std::vector<std::string> before = Platform::Resources::Get().Loaded();
        // If the way fails with whole files, failures with damaged ones would tell nothing. The
        // assertion leaves only this method, not the test that called it.
        ASSERT_TRUE(GetsOn(state, way, next, args));
        Leave();
        // Entered a second time so that the list is read in the state itself and not in the one
        // its way leads to.
        ASSERT_TRUE(Enter(state, args));
        const std::vector<std::string> loaded = Platform::Resources::Get().Loaded();
        for (const std::string& file : loaded) {
            // Files that already lie in the test's own assets folder are skipped too, because the
            // removal at the end of each round would delete them.
            if (std::ranges::binary_search(before, file) || std::filesystem::exists(folder / "assets" / file)) continue;
            // The state is left before the file is emptied, so the damage is met by entering it
            // anew.
            Leave();
            Write(file, "");
            if (!GetsOn(state, way, next, args)) {
                EXPECT_FALSE(SEEN_OR_HEARD.contains(std::filesystem::path(file).extension())) << file;
                // Failing is allowed only with a way out: a standing state has to show a button,
                // and without a state a fault must have been noted.
                EXPECT_TRUE(Until([this] { return !manager->IsLoading() && (manager->CurrentGameState ? HasButton() : IsTold()); }))
                    << file;
            }
            // Taken away again so that the next file is damaged alone.
            std::filesystem::remove(folder / "assets" / file);
            TakeFaults();
        }
        Leave();
    }

    static bool HasButton() {
        return std::ranges::any_of(Hands::Shown(), [](const auto& element) { return element.Kind.ends_with("Button"); });
    }
    bool IsTold() const { return !manager->faults.empty(); }  // by a message whose button starts the game again
    bool IsIn(const std::string& state) {
        return !manager->IsLoading() && manager->CurrentGameState && manager->CurrentGameState->Name() == state;
    }
    // Steps a frame before each look, at most 300 of them, and returns at the first that meets the
    // condition. Running out of frames is no failure by itself; the caller decides.
    bool Until(const std::function<bool()>& met) {
        for (int i = 0; i < 300; ++i) {
            Frames(1);
            if (met()) return true;
        }
        return false;
    }
    // A fault ends the wait early and counts as not having entered, even if the state stands.
    // Faults from before would do the same, so Leave has to come first.
    bool Enter(const std::string& state, const Engine::Data& args) {
        manager->SetNextState(Engine::GameStateNamed(state), args);
        return Until([&] { return IsIn(state) || !manager->faults.empty(); }) && manager->faults.empty();
    }
    // Brings the game back to one starting point, whatever the last way did: no faults, the player
    // signed in again, and the empty state. Without the player, the ways after a visit to the
    // choice of players would start with nobody.
    void Leave() {
        manager->faults.clear();
        if (!manager->User) manager->SetCurrentUser(player);
        manager->SetNextState<EmptyState>();
        Until([&] { return IsIn("EmptyState"); });
        Frames(2);
    }
    // Waits for each button by name before tapping it. Faults count only while entering; later
    // ones don't matter as long as the way goes on. With an empty way it is enough that the state
    // `next` stands.
    bool GetsOn(const std::string& state, const std::vector<std::string>& way, const std::string& next, const Engine::Data& args) {
        if (!Enter(state, args)) return false;
        for (const std::string& button : way) {
            if (!Until([&] { return Hands::Find(button); })) return false;
            Frames(10);
            try {
                Hands::Tap(button);
            } catch (const std::runtime_error&) {
                return false;  // it is only its place that is there
            }
        }
        return Until([&] { return IsIn(next); });
    }

    std::shared_ptr<Engine::User> player;  // who is forgotten where players are chosen
};

TEST_F(WithoutAFile, TheCityStands) {
    Damage("OlvaneMapState", {"OlvaneHudCanvas/SpireButton", "ContentNavigation/SpireButton"}, "DavidUdezuState");
}

TEST_F(WithoutAFile, StoriesCanBeChosen) {
    // The story is opened and left again with the back button, so the way ends in the state it
    // began in.
    Damage("DavidUdezuState", {"jesus_and_the_fishermen_vuv", "VuvSelectorModuleCanvas/backButton"}, "DavidUdezuState");
}

TEST_F(WithoutAFile, PlayersCanBeChosen) {
    Damage("AuthorizationState", {}, "AuthorizationState");
}

TEST_F(WithoutAFile, TheQuestionOfTheDayLetsPass) {
    Damage("DailyQuestionState", {"SkipButton", "ClaimButton"}, "OlvaneMapState");
}

TEST_F(WithoutAFile, AQuizThatCannotBeShownLeadsToTheCity) {
    // The second way is the first with one more tap, because the canvas of the quiz is needed only
    // after PlayButton, while the summary line is needed before it.
    const std::vector<std::string> toQuiz = {"FactualQuiz", "jesus_and_the_fishermen_quiz"}, toPlay = {toQuiz[0], toQuiz[1], "PlayButton"};
    for (const auto& [file, way] :
         {std::pair("Prefabs/UI/Quiz/SummaryLine.template", toQuiz), {"Prefabs/UI/Canvas/QuizCanvas.template", toPlay}}) {
        Leave();
        Write(file, "");
        // Here getting on means being sent away: the way starts in the quiz and has to end on the
        // map.
        EXPECT_TRUE(GetsOn("QuizState", way, "OlvaneMapState", {})) << file;
        std::filesystem::remove(folder / "assets" / file);
    }
    TakeFaults();
}

TEST_F(WithoutAFile, TheFirstLevelCanBePlayed) {
    // The story has to be among the definitions and have a chapter, as both are taken without a
    // check.
    const VUVDefinition& story = **manager->GameDefinitions->BPMs.Find("tutorial_vuv");
    Damage("PlayModuleState", {}, "PlayModuleState", std::make_shared<PlayModuleStateArgs>(story, *story.OrderedChapter.front()));
}

TEST_F(WithoutAFile, NoTextIsNeeded) {
    // The ways below still work because buttons are found by the names of their objects, not by
    // the text on them.
    Engine::Localisation::Get().Clear();
    Leave();
    EXPECT_TRUE(GetsOn("OlvaneMapState", {"OlvaneHudCanvas/SpireButton", "ContentNavigation/SpireButton"}, "DavidUdezuState", {}));
    EXPECT_TRUE(GetsOn("DavidUdezuState", {"jesus_and_the_fishermen_vuv", "vuv_jesus_and_the_fishermen_area1"}, "PlayModuleState", {}));
    EXPECT_TRUE(GetsOn("DailyQuestionState", {"SkipButton", "ClaimButton"}, "OlvaneMapState", {}));
    EXPECT_TRUE(GetsOn("AuthorizationState", {}, "AuthorizationState", {}));
    TakeFaults();
}

// From the guide's first word to the free city, tapping on whatever there is to tap.
TEST_F(WithoutAFile, TheTutorialComesToItsEnd) {
    // The order matters twice: names further up are tried first, and the first four are the ones
    // used while the player is led. A new name put among them changes both.
    const std::vector<std::string> buttons = {"EmptyCanvas/SpireButton",
                                              "EmptyCanvas/jesus_and_the_fishermen_vuv",
                                              "EmptyCanvas/vuv_jesus_and_the_fishermen_area1",
                                              "NpcInteractionCanvas/nextButton",
                                              "continueButton",
                                              "ContentNavigation/SpireButton",
                                              "OlvaneHudCanvas/SpireButton",
                                              "jesus_and_the_fishermen_vuv",
                                              "vuv_jesus_and_the_fishermen_area1",
                                              "touchArea",
                                              "Exit",
                                              "pauseButton"};
    TutorialData& record = manager->Profile().TutorialData;
    const auto tapSomething = [&] {
        const bool isLed = record.PhasesComplete < 6;  // then only what is lit can be tapped
        // Below six completed phases only the first four names are tried, up to and including
        // nextButton; from then on the whole list.
        for (const std::string& name : std::vector(buttons.begin(), isLed ? buttons.begin() + 4 : buttons.end())) {
            const Platform::Object* button = Hands::Find(name);
            const Platform::Vector2 place =
                button ? Hands::Describe(*const_cast<Platform::Object*>(button)).Place.Centre() : Platform::Vector2(0);
            const Platform::Object* top = button ? Hands::TopAt(place) : nullptr;
            // Taps only if what lies on top at the centre belongs to the button; a covered one is
            // passed over for the next name. The return keeps it to one tap a round.
            if (top && top->IsBelow(*button)) return Hands::TapAt(place);
        }
    };
    for (const char* canvas : {"BlockCanvas", "DimmerCanvas", "EmptyCanvas", "NpcInteractionCanvas", "TutorialPhaseSpireCanvas",
                               "TutorialPhase4Canvas", "TutorialPhase5Canvas", "TutorialPhase6Canvas", "TutorialPhaseFirebugCanvas",
                               "TutorialPhaseVigilorsCanvas", "TutorialPhaseMultipleCanvas", "TutorialPhaseOptionsCanvas"}) {
        Leave();
        const std::string file = std::string("Prefabs/UI/Canvas/") + canvas + ".template";
        Write(file, "");
        // Each canvas is tried with a tutorial begun anew, since the round before has brought the
        // record to its end.
        record.PhasesComplete = 1;
        manager->TutorialManager->GetActivationTasks()->Execute();
        // At most 400 rounds of 15 frames, 6000 in all, so a tutorial that hangs fails below
        // instead of running on.
        for (int i = 0; i < 400 && (record.IsTutorialActive() || manager->TutorialManager->CurrentTutorial()); ++i) {
            tapSomething();
            Frames(15);
        }
        EXPECT_FALSE(record.IsTutorialActive()) << canvas;
        // The end has to leave the player free: something to tap, and no blocker left above the
        // city.
        EXPECT_TRUE(Until([] { return HasButton() && !Hands::Find("BlockCanvas"); })) << canvas;
        std::filesystem::remove(folder / "assets" / file);
        TakeFaults();
    }
    Leave();
}
