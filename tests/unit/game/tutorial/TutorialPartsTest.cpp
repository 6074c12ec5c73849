// What the tutorial's phases show: one button that can be pressed, and hints.
#include "game/theatre/TheaterController.h"
#include "game/tutorial/ComponentFocusController.h"
#include "game/tutorial/SimpleTutorialSequenceController.h"
#include "game/tutorial/TutorialHandCanvasController.h"
#include "game/ui/BlockCanvasController.h"
#include "game/ui/VUVItemScaling.h"
#include "game/unopened/PointyArrowCanvasController.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputReceiver.h"
#include "platform/screen/LayoutGroup.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;
using Platform::Object;

// Starts the game, lays out the row and raises the blocker before each test body. The tests then
// light a button by name, tap it through Hands and read what the callbacks left in pressed and
// lost.
class TutorialParts : public PlayedGame {
protected:
    // A row of three buttons on somebody's screen, with a blocker above it.
    TutorialParts() {
        Start();
        Play();
        Object& canvas = Object::MakeElement("RowCanvas(Clone)", manager->GlobalEntities->CanvasParent.Get());
        canvas.Add<Platform::Canvas>();
        canvas.Add<Platform::InputReceiver>();
        row = &Object::MakeElement("Row", &canvas);
        row->Rect()->SetSize({900, 300});
        // The group gives its children their places, so a button simply taken out of the row would
        // let the others close up. That is why the first test also compares the place of a
        // neighbour.
        row->Add<Platform::HorizontalGroup>();
        for (const char* name : {"First", "Second", "Third"}) {
            Object& button = Object::MakeElement(name, row.Get());
            button.Rect()->SetSize({200, 100});
            button.Add<Platform::Image>();
            // The name is appended, not assigned, so a second press would show as "SecondSecond".
            // The captured pointer stays valid after the loop because it points to a string
            // literal.
            button.Add<Platform::Button>().Clicked += [this, name] { pressed += name; };
            button.Add<VUVItemScaling>().SetEnabled(false);
        }
        // Raised after the row, so that a tap on a button of the row throws until that button is
        // lit.
        manager->CurrentGameState->CreateController<BlockCanvasController>().GetInitialiseAndActivateTasks()->Execute();
    }
    // Looks for the button by the names of its canvas and itself, so it may be asked for one that
    // isn't there. The last argument is what the controller calls when it has no button to light;
    // each call adds one to lost. The controller is returned so that a test can end the light
    // itself.
    ComponentFocusController& Light(const char* name, bool waitForCamera = false) {
        auto& light = manager->CurrentGameState->CreateController<ComponentFocusController>();
        const auto grabber = std::make_shared<ComponentGrabber<Platform::Button>>("RowCanvas", name);
        light
            .GetInitialiseAndActivateTasks(std::make_shared<FocusControllerArgs>(std::vector<FocusControllerArgs::Grabber>{grabber},
                                                                                 waitForCamera, [this] { ++lost; }))
            ->Execute();
        return light;
    }
    // Searches by name anew at each call and measures in world coordinates, so places can be
    // compared even when the button hangs under another parent in the meantime. The object has to
    // exist, as the result of the search isn't checked.
    Platform::Rect Place(const char* name) { return Platform::Scenes::Get().Find(name)->Rect()->WorldRect(); }

    Platform::Ref<Object> row;
    std::string pressed;
    int lost = 0;
};

TEST_F(TutorialParts, OnlyTheLitButtonCanBePressed) {
    Frames(2);
    // Measured before the light comes on, while the row still has its own layout; the later
    // comparisons rest on these two places.
    const auto before = Place("Second"), neighbour = Place("Third");
    EXPECT_ANY_THROW(Hands::Tap("Second"));
    ComponentFocusController& light = Light("Second");
    Frames(4);
    Hands::Tap("Second");
    Frames(10);
    EXPECT_EQ(pressed, "Second");
    EXPECT_ANY_THROW(Hands::Tap("Third"));
    EXPECT_EQ(Place("Second").Min, before.Min);
    EXPECT_EQ(Place("Third").Min, neighbour.Min) << "the others stay where they are";

    // The lit button has to follow its row: 200 up for the row means before.Min plus (0, 200) for
    // the button.
    row->Rect()->SetAnchoredPosition({0, 200});  // as a popup that still slides in
    Frames(2);
    EXPECT_EQ(Place("Second").Min, before.Min + Platform::Vector2(0, 200));

    // Ending the light has to leave the row as it was: three children, "Second" again at index 1
    // between its neighbours. Its place is still 200 higher, since the row was never moved back.
    light.Destroy();
    Frames(2);
    ASSERT_EQ(row->Children().size(), 3u);
    EXPECT_EQ(row->Children()[1]->Name, "Second");
    EXPECT_EQ(Place("Second").Min, before.Min + Platform::Vector2(0, 200));
}

TEST_F(TutorialParts, AButtonBehindTheCameraIsLitWhenTheCameraIsThere) {
    Light("First", true);
    // With waitForCamera the light comes late: after 50 frames the tap still throws, and 20 frames
    // on it has to succeed.
    Frames(50);
    EXPECT_ANY_THROW(Hands::Tap("First"));
    Frames(20);
    Hands::Tap("First");
    Frames(10);
    EXPECT_EQ(pressed, "First");
}

TEST_F(TutorialParts, AButtonThatDoesntComeOrGoesAwayIsTold) {
    // The row has no "Fourth". The controller keeps looking for a while: nothing is told after 120
    // frames, but something must be by frame 420.
    ComponentFocusController& light = Light("Fourth");
    Frames(120);
    EXPECT_EQ(lost, 0) << "it may still come";
    Frames(300);
    EXPECT_GT(lost, 0);
    light.Destroy();

    // The first half has raised the counter, so it starts again from zero for a button that is
    // there and is then destroyed while lit. Here four frames are enough to be told.
    lost = 0;
    Light("Third");
    Frames(10);
    EXPECT_EQ(lost, 0);
    Platform::Scenes::Get().Find("Third")->Destroy();
    Frames(4);
    EXPECT_GT(lost, 0);
}

TEST_F(TutorialParts, AnArrowBouncesBesideWhatItPointsAt) {
    auto& screen = manager->CurrentGameState->CreateController<PointyArrowCanvasController>();
    const auto second = std::make_shared<ComponentGrabber<Platform::Button>>("RowCanvas", "Second");
    const auto left = std::make_shared<PointyArrowArgs>(second, 0.1f, 90.0f);
    screen.GetInitialiseAndActivateTasks(left, left)->Execute();
    Frames(4);
    // Both limits start beyond what is measured, so the first frame replaces them.
    float nearest = 1e6f, farthest = 0;
    for (int i = 0; i < 130; ++i) {
        // Points from the arrow to the button: a positive x means that the arrow stands to the
        // left, and a y near zero that both are level. Over the 130 frames x has to run between
        // about 108 and 324, a swing of 216.
        const Platform::Vector2 way = Place("Second").Centre() - Place("Arrow").Centre();
        EXPECT_NEAR(way.y, 0, 0.1f);
        nearest = std::min(nearest, way.x);
        farthest = std::max(farthest, way.x);
        Frames(1);
    }
    EXPECT_NEAR(nearest, 108, 2);
    EXPECT_NEAR(farthest, 324, 2);
}

TEST_F(TutorialParts, AHintCanBeReadBeforeItsButtonWakesUp) {
    int done = 0;
    auto& hint = manager->CurrentGameState->CreateController<TutorialHandCanvasController>();
    hint.GetInitialiseAndActivateTasks(std::make_shared<TutorialHandCanvasControllerArgs>(7, "Tap", [&] { ++done; }))->Execute();
    // The button is already found and tapped here, but the tap has no effect. After 10 and 30 more
    // frames, 130 in all, the same tap ends the hint.
    Frames(90);
    Hands::Tap("continueButton");
    Frames(10);
    EXPECT_EQ(done, 0);
    Frames(30);
    Hands::Tap("continueButton");
    Frames(10);
    EXPECT_EQ(done, 1);
}

TEST_F(TutorialParts, AFingerThatFollowsTheHandOfAHintGoesOnToo) {
    int done = 0;
    const auto second = std::make_shared<ComponentGrabber<Platform::Button>>("RowCanvas", "Second");
    auto& hint = manager->CurrentGameState->CreateController<TutorialHandCanvasController>();
    // Unlike the hint above, this one is given a button for its hand to point at, and a tap on
    // that place has to end it as continueButton does.
    hint.GetInitialiseAndActivateTasks(std::make_shared<TutorialHandCanvasControllerArgs>(
                                           7, "Tap", [&] { ++done; }, second))
        ->Execute();
    for (const int expected : {0, 1}) {
        // The expected count also chooses the wait: 60 frames before the tap that comes too early,
        // then 130 more before the one that counts.
        Frames(expected ? 130 : 60);
        Hands::TapAt(Place("Second").Centre());
        Frames(10);
        EXPECT_EQ(done, expected);
    }
}

TEST_F(TutorialParts, PagesFollowEachOtherUpToTheLastText) {
    // The blocker of the fixture would lie among the pages, so it goes first.
    Platform::Scenes::Get().Find("BlockCanvas(Clone)")->Destroy();
    auto& pages = manager->CurrentGameState->CreateController<SimpleTutorialSequenceController>();
    int done = 0;
    pages.OnTutorialCompleted += [&] { ++done; };
    // The middle page has no prefab. It has to be passed over without ending the sequence, so the
    // tap on the first page leads to the last one.
    pages
        .GetInitialiseAndActivateTasks(
            std::vector<Engine::AssetID>{UICanvasNames::TOTSTutorialCanvas_1, "Prefabs/Missing", UICanvasNames::TOTSTutorialCanvas_2})
        ->Execute();
    for (const char* page : {"TOTSTutorialCanvas_1", "TOTSTutorialCanvas_2"}) {
        Frames(3);
        // Checked before each tap, so the end isn't told until the last page has been tapped away.
        EXPECT_EQ(done, 0);
        Hands::Tap(std::string(page) + "/canvasButton");
        Frames(3);
        EXPECT_FALSE(Hands::Find(page));
    }
    EXPECT_EQ(done, 1);
    TakeFaults();
    pages.GetInitialiseAndActivateTasks(std::vector<Engine::AssetID>())->Execute();
    EXPECT_EQ(done, 1) << "without pages there is no end";
}
