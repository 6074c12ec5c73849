// The choice of a story and a chapter, made with real taps.
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/level/screens/DavidUdezuState.h"
#include "game/level/screens/VuvSelectorController.h"
#include "game/manager/WaysOut.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Image.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

namespace {

// One text serves as the story's id, as its key among the loaded definitions and as the name of
// the element that is tapped.
constexpr const char* STORY = "jesus_and_the_fishermen_vuv";

// Keeps the last stars it was given, from left to right. Without a call Shown stays empty, which
// equals none of the expected vectors.
struct Stars : IStarsView {
    std::vector<bool> Shown;
    void SetStars(bool left, bool middle, bool right) override { Shown = {left, middle, right}; }
};

}  // namespace

// What of a story can be played, and what has been reached in it.
class StoryProgress : public TinyWorld {
protected:
    // The chapters differ where the rules look: "one" has two orbs and needs 1 objective, "two"
    // has no orb and needs 2, "three" has one orb and needs 1.
    StoryProgress() {
        // The pieces go into the JSON as they are, so orbs must bring its own quotes and count
        // must be a bare number.
        const auto chapter = [](const std::string& scene, const std::string& orbs, const std::string& count) {
            return R"({"experienceReward": 1, "music": "x", "thumbnail": "x", "sceneName": ")" + scene + R"(", "orbs": [)" + orbs +
                   R"(], "objective": {"id": "find_rope", "requiredCount": )" + count + "}}";
        };
        story.ParseConfig(Platform::JsonNode::Parse(R"({"difficulty": "Easy", "thumbnail": "x", "chapters": [)" +
                                                    chapter("one", R"("a", "b")", "1") + "," + chapter("two", "", "2") + "," +
                                                    chapter("three", R"("a")", "1") + "]}"));
    }
    // Asking is enough to begin a playthrough, and asking again gives the same one, so a test can
    // set its parts in separate calls.
    VUVPlaythroughState& Play(int chapter) { return *state.GetPlaythrough(*story.OrderedChapter[chapter]); }
    bool IsUnlocked(int chapter) const {
        return VuvSelectorController::IsUnlocked(chapter > 0 ? story.OrderedChapter[chapter - 1].get() : nullptr, chapter, &state);
    }
    std::vector<bool> StarsOf(int chapter) const {
        Stars stars;
        VuvSelectorController::SetStars(*story.OrderedChapter[chapter], state.GetChapter(story.OrderedChapter[chapter]->Id()), stars);
        return stars.Shown;
    }

    const Platform::Runtime& running = Runtime();  // tells the time
    // Must stand before state, which is made from it. The chapters are parsed only afterwards, in
    // the constructor's body.
    VUVDefinition story{STORY, ""};
    VUVState state{story};
};

TEST_F(StoryProgress, AChapterOpensWhenTheOneBeforeItIsComplete) {
    EXPECT_TRUE(IsUnlocked(0));
    EXPECT_FALSE(IsUnlocked(1));
    Play(0).MissionComplete = true;
    EXPECT_TRUE(IsUnlocked(1));
    Play(1).Objective = {true, true};
    EXPECT_FALSE(IsUnlocked(2)) << "all found, but never at its end";
    EXPECT_TRUE(VuvSelectorController::IsUnlocked(nullptr, 0, nullptr)) << "never played";
}

TEST_F(StoryProgress, StarsStandForTheMissionTheOrbsAndTheObjectives) {
    // A chapter that was never begun gets no middle star either, though it has no orb that could
    // be missed.
    EXPECT_EQ(StarsOf(1), (std::vector<bool>{false, false, false}));
    Play(1);
    EXPECT_EQ(StarsOf(1), (std::vector<bool>{false, true, false})) << "there is no orb to find";
    // One orb of two is not enough for the middle star; the mission alone lights the left one.
    Play(0).OrbsCollected["a"] = true;
    Play(0).MissionComplete = true;
    EXPECT_EQ(StarsOf(0), (std::vector<bool>{true, false, false}));
    Play(0).OrbsCollected["b"] = true;
    Play(0).Objective = {true};
    EXPECT_EQ(StarsOf(0), (std::vector<bool>{true, true, true}));
}

class StorySelector : public PlayedGame {
protected:
    StorySelector() {
        Start();
        profile = &Play();
    }
    // What the profile should hold has to be set before this call. A failed ASSERT leaves only
    // this function, and the calling test goes on.
    void Open() {
        manager->SetNextState<DavidUdezuState>();
        Frames(60);
        ASSERT_TRUE(manager->faults.empty()) << manager->faults.front();
        ASSERT_NE(Hands::Find("VUVSelectorCanvas"), nullptr);
    }
    void Tap(const std::string& element) {
        Hands::Tap(element);
        Frames(10);
    }

    VornProfile* profile;
};

TEST_F(StorySelector, ShowsTheStoriesButNotTheTutorial) {
    Open();
    EXPECT_NE(Hands::Find(STORY), nullptr);
    EXPECT_EQ(Hands::Find("tutorial_vuv"), nullptr);
    EXPECT_NE(Hands::FindText("Jesus and the Fishermen"), nullptr) << "the story in the middle names the page";
}

TEST_F(StorySelector, EachStoryCanComeToTheMiddleAndNamesThePage) {
    Open();
    auto& row = *Hands::Find("VUVSelectorCanvas/scrollRect")->Get<Platform::ScrollView>();
    for (const auto* item : row.Owner().GetAllBelow<VUVItemScaling>()) {
        // Index and count give the scroll position that centres this item; the two frames after it
        // let the page follow.
        row.SetPosition(0, VUVItemScaling::CalculateNormalizedHorizontalPosition(item->Index, item->ItemCount));
        Frames(2);
        EXPECT_NEAR(item->Owner().Rect()->WorldRect().Centre().x, 960, 2);
        const std::string& name = (*manager->GameDefinitions->BPMs.Find(item->Owner().Name))->Name.Value();
        EXPECT_EQ(Hands::Describe(*Hands::Find("VUVSelectorCanvas/title")).Text, name);
    }
}

TEST_F(StorySelector, WhoHasPlayedAStoryToItsEndFindsTheNextInTheMiddle) {
    const VUVDefinition& story = **manager->GameDefinitions->BPMs.Find(STORY);
    const auto isInTheMiddle = [] { return std::abs(Hands::Find(STORY)->Rect()->WorldRect().Centre().x - 960) < 2; };
    // A running tutorial holds this story in the middle whatever has been played, as the end of
    // the test shows, so it must be out of the way first.
    profile->TutorialData.Skip();
    for (const auto& chapter : story.OrderedChapter) {
        Open();
        EXPECT_TRUE(isInTheMiddle()) << chapter->Id() << " is to be played";
        profile->VUVData.StartNewPlaythrough(story, *chapter)->MissionComplete = true;
        // The page is left and opened again after each chapter, so that it chooses its middle from
        // the changed profile.
        WaysOut::ToOlvane(*manager);
        Frames(60);
    }
    Open();
    EXPECT_FALSE(isInTheMiddle());
    profile->TutorialData.Restart();
    WaysOut::ToOlvane(*manager);
    Frames(60);
    Open();
    EXPECT_TRUE(isInTheMiddle()) << "the tutorial's hand points there";
}

TEST_F(StorySelector, AStoryLeadsToItsChaptersAndBack) {
    const VUVDefinition& story = **manager->GameDefinitions->BPMs.Find(STORY);
    const VUVChapterDefinition& first = *story.OrderedChapter.front();
    // One orb is collected before the page opens, so the chapter has to show "1/" and its number
    // of orbs.
    profile->VUVData.StartNewPlaythrough(story, first)->OrbsCollected["orb_2"] = true;
    Open();
    // The second visit proves that the way back leaves a page whose story can be tapped again.
    for (int visit = 0; visit < 2; ++visit) {
        Tap(STORY);
        EXPECT_EQ(Hands::Find("VUVSelectorCanvas"), nullptr);
        EXPECT_NE(Hands::Find(first.Id()), nullptr);
        EXPECT_NE(Hands::FindText("1/" + std::to_string(first.Orbs.size())), nullptr);
        Tap("backButton");
        EXPECT_EQ(Hands::Find("VuvSelectorModuleCanvas"), nullptr);
    }
}

TEST_F(StorySelector, BothPagesLeadBackToTheMap) {
    for (const char* close : {"CloseButton", "closeButton"}) {
        Open();
        // The two names differ only in their first letter. The small one is on the chapter page,
        // so a story has to be tapped first; std::string makes this compare the letters and not
        // the pointers.
        if (close == std::string("closeButton")) Tap(STORY);
        Tap(close);
        Frames(60);
        EXPECT_NE(Hands::Find("OlvaneMapCanvas"), nullptr);
    }
}
