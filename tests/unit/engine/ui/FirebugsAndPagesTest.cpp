// Flying firebugs, tutorial pages and the update prompt, with their real canvases.
#include "engine/ui/firebugs/FlyingFirebugController.h"
#include "engine/ui/pages/SwipePanelController.h"
#include "engine/ui/pages/TutorialCanvasController.h"
#include "engine/ui/pages/UpdateClientCanvasController.h"
#include "platform/resources/Resources.h"
#include "platform/screen/Hands.h"
#include "support/TinyGame.h"

using namespace Engine;
namespace Hands = Platform::Hands;

namespace {

// Adds nothing to its base but a public constructor, so that CreateController can build a bare
// screen on which the panel test hangs its own objects.
struct PlainScreen : AbstractCanvasController {
    PlainScreen(AbstractGameManager& gameManager, AbstractController* parent) : AbstractCanvasController(gameManager, parent) {}
};

// The controller under test is driven by hand through GameUpdate, while Frames lets the rest of
// the tiny game go on. The three counters live in the fixture because the event handlers must
// outlive the helper that attaches them.
class FirebugsAndPages : public TinyGame {
protected:
    FirebugsAndPages() {
        // Bytes of an existing picture are written under the firebug's path before a test builds
        // its controller.
        Write("Textures/UI/firebug.png", *Platform::Resources::Get().ReadBytes("Textures/UI/Kit.png"));
        state = &Start<QuietState>();
    }

    // Not part of the state's tree, so only the test advances it.
    FlyingFirebugController& Firebugs(float duration) {
        auto& controller = AbstractController::CreateController<FlyingFirebugController>(*manager, nullptr);
        // These handlers are attached before the tests add their own. The tests' handlers compare
        // the counters and rely on the current event being counted already.
        controller.OnFirebugSpawned += [this] { ++spawned; };
        controller.OnFirebugArrived += [this] { ++arrived; };
        controller.OnSpawnQueueDepleted += [this] { ++depleted; };
        Activate(controller, duration);
        return controller;
    }
    // Kept apart from Firebugs because ASSERT_TRUE leaves with a plain return, which a function
    // that returns a reference does not allow. A failure here ends the helper, not the test that
    // called it.
    void Activate(FlyingFirebugController& controller, float duration) {
        controller
            .GetInitialiseAndActivateTasks({}, std::make_shared<FlyingFirebugControllerArgs>(nullptr, Platform::Vector3(100, 100, 0),
                                                                                             Platform::Vector3(900, 500, 0), duration))
            ->Execute();
        Frames(3);
        ASSERT_TRUE(controller.IsActive);
    }
    std::size_t Screens() const { return manager->GlobalEntities->CanvasParent->Children().size(); }
    // Goes by what is shown on the screen, so a firebug that is kept hidden for later use does not
    // appear in the list.
    static std::vector<Platform::Vector3> Places() {
        std::vector<Platform::Vector3> places;
        for (const Hands::Element& element : Hands::Shown())
            if (element.Node->Name == "Firebug") places.push_back(element.Node->Transform.Position());
        return places;
    }

    AbstractGameState* state;
    int spawned = 0, arrived = 0, depleted = 0;
};

}  // namespace

TEST_F(FirebugsAndPages, AQueueCarriesWhatIsLeftOfAStep) {
    // A flight of ten seconds keeps arrivals out of a test that is about spawning.
    FlyingFirebugController& controller = Firebugs(10);
    controller.QueueFirebugsToSpawn(3, 0.1f);
    // At one per 0.1 s, a step of 0.25 s spawns two and leaves 0.05 s. The next 0.06 s makes that
    // 0.11 s, enough for the third, which empties the queue.
    controller.GameUpdate(0.25f);
    EXPECT_EQ(spawned, 2);
    EXPECT_EQ(depleted, 0);
    controller.GameUpdate(0.06f);
    EXPECT_EQ(spawned, 3);
    EXPECT_EQ(depleted, 1);
    // Queues a fifth firebug from inside the event of the fourth. The queue must therefore be
    // looked at after the handlers have run, or it would be reported as depleted too early.
    controller.OnFirebugSpawned += [&] {
        if (spawned == 4) controller.QueueFirebugsToSpawn(1, 0.1f);
    };
    controller.QueueFirebugsToSpawn(1, 0.1f);
    controller.GameUpdate(0.15f);
    EXPECT_EQ(depleted, 1) << "another one has joined the queue";
    controller.GameUpdate(0.15f);
    EXPECT_EQ(depleted, 2);
    controller.Destroy();
}

TEST_F(FirebugsAndPages, FirebugsFlyFromStartToEndAndAreUsedAgain) {
    FlyingFirebugController& controller = Firebugs(1.5f);
    for (int round = 0; round < 2; ++round) {
        for (int i = 0; i < 10; ++i) controller.SpawnFirebug();
        // An assertion rather than an expectation, because the next line reads the first place and
        // must not do so from an empty list.
        ASSERT_EQ(Places().size(), 10u);
        EXPECT_EQ(Places()[0], Platform::Vector3(100, 100, 0));
        // The flight takes 1.5 s: after 1.4 s nobody has arrived, and the last 0.1 s brings in all
        // ten. The total goes from 0 to 10 in the first round and from 10 to 20 in the second.
        controller.GameUpdate(1.4f);
        EXPECT_EQ(arrived, 10 * round);
        controller.GameUpdate(0.1f);
        EXPECT_EQ(arrived, 10 * round + 10);
        EXPECT_TRUE(Places().empty());
    }
    // Twenty flights have been made by ten objects, so the second round took back those of the
    // first.
    EXPECT_EQ(controller.RootTransform->Owner().Children().size(), 10u);
    controller.Destroy();
}

TEST_F(FirebugsAndPages, ASecondActivationLeavesNoFrozenFirebugs) {
    FlyingFirebugController& controller = Firebugs(1);
    controller.SpawnFirebug();
    // The firebug is still under way here, with most of its flight ahead of it.
    controller.Deactivate();
    Activate(controller, 1);
    EXPECT_TRUE(Places().empty());
    // One screen, not two: activating again must not leave a second canvas beside the first.
    EXPECT_EQ(Screens(), 1u);
    controller.Destroy();
    EXPECT_EQ(Screens(), 0u);
}

TEST_F(FirebugsAndPages, WhoeverHearsOfAFirebugMaySendMoreOrEndItAll) {
    // With a duration of zero, a firebug arrives in the next update.
    FlyingFirebugController& controller = Firebugs(0);
    // Arrivals one to four each send another firebug and the fifth does not. The loop below makes
    // six updates, one to spare, to show that the chain has ended.
    controller.OnFirebugArrived += [&] {
        if (arrived < 5) controller.SpawnFirebug();
    };
    controller.SpawnFirebug();
    for (int i = 0; i < 6; ++i) controller.GameUpdate(0.02f);
    EXPECT_EQ(arrived, 5);
    // Four are in the air when the first arrival purges them all, so the count goes from 5 to 6
    // and not to 9. The list shrinks while the controller is still working through its arrivals.
    controller.OnFirebugArrived += [&] { controller.PurgeFirebugs(); };
    for (int i = 0; i < 4; ++i) controller.SpawnFirebug();
    controller.GameUpdate(0.02f);
    EXPECT_EQ(arrived, 6);
    EXPECT_EQ(controller.ActiveFirebugCount(), 0);
    // With an interval of zero all five are due in one update, but the first destroys the
    // controller. The update must stop there, and the test must not touch the controller
    // afterwards.
    controller.OnFirebugSpawned += [&] { controller.Destroy(); };
    controller.QueueFirebugsToSpawn(5, 0);
    controller.GameUpdate(0.02f);
    EXPECT_EQ(Screens(), 0u);
}

TEST_F(FirebugsAndPages, APageShowsOneTextATapAndClosesAfterTheLast) {
    auto& texts = Localisation::Get();
    texts.AddLocalisedData(Language::Welsh, "interface.TIMELINE.TUTORIAL_1", "One", "Main");
    texts.AddLocalisedData(Language::Welsh, "interface.TIMELINE.TUTORIAL_2", "Two", "Main");
    auto& page = state->CreateController<TutorialCanvasController>();
    int completed = 0;
    // Destroying the page inside its own event checks that the page can be ended while it is still
    // telling its listeners.
    page.OnComplete += [&] {
        ++completed;
        EXPECT_TRUE(page.IsActive) << "told before it closes";
        page.Destroy();
    };
    page.GetInitialiseAndActivateTasks(Engine::AssetID("Prefabs/UI/Canvas/TimelineTutorialCanvas"))->Execute();
    Frames(3);
    // Each text is looked for before the tap that takes it away, so the second tap is the one that
    // completes the page.
    for (const char* text : {"One", "Two"}) {
        EXPECT_NE(Hands::FindText(text), nullptr) << text;
        EXPECT_EQ(completed, 0);
        Hands::Tap("canvasButton");
        Frames(3);
    }
    EXPECT_EQ(completed, 1);
    EXPECT_EQ(Screens(), 0u);
    // Localisation is shared by the whole process, so texts left behind would be seen by later
    // tests.
    texts.Clear();
}

TEST_F(FirebugsAndPages, TheUpdatePromptFadesAwayAndTellsItsParents) {
    int told = 0;
    // The listener sits on the parent state, not on the prompt, so the event has to travel up the
    // tree to be counted.
    state->AddEventListener(UpdateClientCanvasController::EXIT_UPDATE_WARNING, [&] { ++told; });
    auto& prompt = state->CreateController<UpdateClientCanvasController>();
    prompt.GetInitialiseAndActivateTasks()->Execute();
    Frames(20);
    TakeFaults();  // no texts here
    Hands::Tap("CloseButton");
    // Five frames after the tap the prompt is still fading and must count as active; twenty more
    // are enough to finish.
    Frames(5);
    EXPECT_TRUE(prompt.IsActive);
    Frames(20);
    EXPECT_FALSE(prompt.IsActive);
    EXPECT_EQ(told, 1);
}

TEST_F(FirebugsAndPages, APanelMovesByWholeWindows) {
    auto& screen = state->CreateController<PlainScreen>();
    auto& panel = Platform::Object::MakeElement("SelectionPanel", &screen.CreateEmptyRootElement("Screen").Owner());
    // The window is 300 high and the items 1200, which gives the expected step of 300 / 1200 =
    // 0.25.
    panel.Rect()->SetSize({400, 300});
    auto& view = panel.Add<Platform::ScrollView>();
    auto& items = Platform::Object::MakeElement("Items", &panel);
    items.Rect()->SetSize({400, 1200});
    view.content = items.Rect();
    view.SetPosition(1, 0);
    auto& controller = screen.CreateController<SwipePanelController>();
    controller.Initialise();
    Frames(2);
    // One touch begins and ends inside the panel, and the view is moved by hand in between, as a
    // drag would do. The hundred updates then give the panel two seconds to settle before its
    // position is read.
    const auto swipe = [&](float to) {
        InputState input;
        const Platform::Vector2 inside = panel.Rect()->WorldRect().Centre();
        input.GameTouches.CreateObj().Initialise(GameTouchState::Began, inside, 1);
        controller.ProcessInput(input);
        view.SetPosition(1, to);
        input.GameTouches[0].Initialise(GameTouchState::Ended, inside, 1);
        controller.ProcessInput(input);
        for (int i = 0; i < 100; ++i) controller.GameUpdate(0.02f);
        return view.Position(1);
    };
    // The swipes build on each other: 0 to 0.05 falls back to 0, 0 to 0.1 goes on to 0.25, and
    // from there back to 0.1 goes on to 0.
    EXPECT_NEAR(swipe(0.05f), 0, 1e-4) << "too short";
    EXPECT_NEAR(swipe(0.1f), 0.25f, 1e-4);
    EXPECT_NEAR(swipe(0.1f), 0, 1e-4);
    EXPECT_NEAR(swipe(-0.1f), 0, 1e-4) << "there is nothing below the first";
}
