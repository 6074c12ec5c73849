// Screens: when their functions are called, and what arguments they take.
#include "engine/framework/game/Screen.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/ui/dialogs/DialogCanvases.h"
#include "engine/ui/dialogs/LayerCountWarningController.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Hands.h"
#include "platform/screen/OpacityGroup.h"
#include "support/TinyGame.h"

using namespace Engine;

namespace {

struct Greeting : Args {
    explicit Greeting(std::string text) : Text(std::move(text)) {}
    std::string Text;
};

// A screen on a real canvas of the game, with the type of its arguments left open. It counts how
// often its canvas is set up and how often it is activated, which are different things when a
// canvas is reused.
template <class TArgs>
struct TestScreen : Screen<LayerCountWarningElements, TArgs> {
    TestScreen(AbstractGameManager& manager, AbstractController* parent)
        : Screen<LayerCountWarningElements, TArgs>(manager, parent, DialogCanvases::LayerCountWarningCanvas) {}
    using Screen<LayerCountWarningElements, TArgs>::args;

    Platform::Event<> closed;
    int setUp = 0, activated = 0;

    void SetupUI() override { ++setUp; }
    void ActivateUI() override {
        ++activated;
        // A tap on the button closes the screen and then raises `closed`, where the tests listen.
        this->AddButtonListener(this->elements->CloseButton, this->CloseWith(closed));
    }
};

struct BareScreen : AbstractCanvasController {
    BareScreen(AbstractGameManager& manager, AbstractController* parent) : AbstractCanvasController(manager, parent) {}
};

class Screens : public TinyGame {
protected:
    Screens() {
        // Each id serves as its own text.
        for (const char* id : {"interface.HUB.LAYER_COUNT_WARNING", "interface.GENERIC.OK"})
            Localisation::Get().AddLocalisedData(Language::Welsh, id, id, "Main");
    }
    // The texts live in a singleton and would otherwise stay for the next test.
    ~Screens() override { Localisation::Get().Clear(); }

    template <class T>
    T& Make() {
        // Goes through Start, so each call also lets 30 frames pass.
        return Start<QuietState>().template CreateController<T>();
    }
};

}  // namespace

TEST_F(Screens, ACanvasIsLaidOutUnseenAndThenAsVisibleAsItWasMade) {
    auto& state = Start<QuietState>();
    const AssetID canvas = DialogCanvases::LayerCountWarningCanvas;
    // Once with a canvas that has no opacity group and once with one that brings its own, which
    // must keep its 0.5 and not end at 1.
    for (const bool bringsGroup : {false, true}) {
        auto& screen = state.CreateController<BareScreen>();
        screen.CreateLoadAssetsTask({canvas})->Execute();
        // Put into the loaded template before the canvas is made from it, so the copy is born with
        // the group.
        if (bringsGroup) screen.GetLoadedObject<Platform::Template>(canvas)->Root().Add<Platform::OpacityGroup>().alpha = 0.5f;
        screen.GetInstantiateCanvasTask(canvas, true)->Execute();
        Frames(1);
        const auto alpha = [&] { return Platform::OpacityGroup::AlphaAbove(screen.RootTransform->Owner()); };
        // One frame later the canvas exists but is still hidden; after three more it has its final
        // opacity.
        EXPECT_EQ(alpha(), 0);
        Frames(3);
        EXPECT_EQ(alpha(), bringsGroup ? 0.5f : 1);
    }
}

TEST_F(Screens, ACanvasThatWasClosedForGoodIsMadeAgain) {
    auto& screen = Make<TestScreen<void>>();
    int closed = 0;
    screen.closed += [&] { ++closed; };
    screen.Initialise();
    Frames(2);
    EXPECT_EQ(Platform::Hands::Find("CloseButton"), nullptr) << "shown only when it is active";
    // In each round the screen is activated twice on one canvas, then closed by its button. So
    // setUp goes 1, 2 while activated goes 2, 4: a plain Deactivate keeps the canvas, the button
    // does away with it.
    for (int time = 1; time <= 2; ++time) {
        screen.Activate();
        Frames(2);
        EXPECT_EQ(screen.setUp, time);
        screen.Deactivate();
        screen.Activate();
        Frames(2);
        EXPECT_EQ(screen.setUp, time) << "the canvas is still the same";
        EXPECT_EQ(screen.activated, 2 * time);
        // Works because the canvas is shown now; before the first activation the button couldn't
        // be found.
        Platform::Hands::Tap("CloseButton");
        Frames(2);
        EXPECT_EQ(closed, time);
    }
}

TEST_F(Screens, ArgumentsComeTypedWithEitherChain) {
    auto& greeting = Make<TestScreen<Greeting>>();
    greeting.Initialise();
    // A screen with a declared argument type can't be activated before it has been given one, and
    // a value of another type counts as none.
    EXPECT_THROW(greeting.GetActivationTasks(), std::invalid_argument) << "none were given";
    EXPECT_THROW(greeting.GetActivationTasks(3), std::invalid_argument) << "nor is this one";
    greeting.Activate({}, std::make_shared<Greeting>("Hello"));
    EXPECT_EQ(greeting.args->Text, "Hello");
    greeting.Deactivate();
    // The 3 isn't a Greeting, but this time there is an earlier one to fall back on, so nothing is
    // thrown.
    greeting.Activate({}, 3);
    EXPECT_EQ(greeting.args->Text, "Hello") << "the last ones count";

    auto& number = Make<TestScreen<int>>();
    number.Initialise();
    // A plain number starts at its default value, before any activation has passed one.
    EXPECT_EQ(*number.args, 0);
    number.Activate({}, 3);
    EXPECT_EQ(*number.args, 3);
}
