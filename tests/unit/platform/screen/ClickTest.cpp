// What a finger does to controls, and which of them hears of it.
#include <deque>

#include "platform/physics/BoxCollider.h"
#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Pointer.h"
#include "platform/screen/PointerDispatcher.h"
#include "support/ScreenWorld.h"

using namespace Platform;

namespace {

using Kind = PointerEvent::Kind;
using Lines = std::vector<std::string>;

// Taps and drags are fed in as touches, and the tests check which button, listener, drag target or
// collider answers. Most tests build buttons, touch them by screen position and compare click
// counts or the lines that listeners wrote into a shared log. Reading the log empties it, so a
// later check sees what came after the last one. The component here counts its own presses and
// clicks, which lets the last test watch a collider in the world instead of an element on the
// screen. Later siblings lie on top, so the order in which a test makes its elements matters.
class Crate : public Component {
public:
    int pressed = 0, clicked = 0;
    void OnPressed() override { ++pressed; }
    void OnClicked() override { ++clicked; }
    COMPONENT(Crate, Component)
};
REGISTER_COMPONENT(Crate)

class ClickTest : public ScreenWorld {
protected:
    // The count comes back as a reference, so a test takes it once and sees it rise with later
    // taps. The listener holds the same reference, which is why the counter must live in the
    // fixture and not on the stack of this method.
    const int& CountClicks(Button& button) {
        int& count = counts.emplace_back(0);
        button.Clicked += [&count] { ++count; };
        return count;
    }
    // Writes every event that it gets into `log`.
    void Listen(Object& object, std::initializer_list<std::pair<Kind, const char*>> kinds) {
        // Reuses a dispatcher that the object already has. The name is copied into the listener,
        // so the line stays the same even if the object is hidden or renamed before the event
        // comes.
        auto& dispatcher = object.GetOrAdd<PointerDispatcher>();
        for (const auto& [kind, name] : kinds)
            dispatcher.Add(kind, [this, what = object.Name + " " + name](const PointerEvent&) { log.push_back(what); });
    }
    Lines Take() { return std::exchange(log, {}); }

    // A deque keeps its elements in place when more are added at its end. With a vector, a second
    // CountClicks could move the first counter and leave its listener and its caller with dangling
    // references.
    std::deque<int> counts;
    Lines log;
};

}  // namespace

// A click runs the listeners that were there when it began. Clearing the list, adding to it and
// hiding the button from within the first listener change nothing for the running click: "third"
// still comes, and "late" waits for the next one.
TEST_F(ClickTest, RunsTheListenersOfItsBeginning) {
    Button& button = MakeButton("Button", {100, 100}, {200, 100});
    button.Clicked += [&] {
        log.push_back("first");
        button.Clicked.Clear();
        button.Clicked += [&] { log.push_back("late"); };
        button.Owner().SetActive(false);
    };
    // The exception is kept as a fault and doesn't stop the listener after it.
    button.Clicked += [&] { throw std::runtime_error("ouch"); };
    button.Clicked += [&] { log.push_back("third"); };
    Tap({150, 150});
    EXPECT_EQ(Take(), (Lines{"first", "third"}));
    EXPECT_EQ(TakeFaults().size(), 1u) << "the fault of the second";
    // The first listener switched the button off, so it has to be shown again before a second tap
    // can reach it.
    button.Owner().SetActive(true);
    Tap({150, 150});
    EXPECT_EQ(Take(), (Lines{"late"}));
}

// The screen, with the button on it, is destroyed in the middle of the button's own click. The
// list must outlive that, because the listeners after the first are still to be gone through.
TEST_F(ClickTest, AButtonMayDestroyItsScreen) {
    Button& button = MakeButton("Button", {100, 100}, {200, 100});
    Object& other = Object::Make("other");
    button.Clicked += [&] {
        screen->Destroy();
        other.Destroy();
    };
    // Bind ties a listener to an owner, and the listener is skipped once that owner is destroyed.
    // The last listener has no owner, so it runs although the button itself is gone.
    button.Clicked += Bind(&button, [&] { log.push_back("of the button"); });
    button.Clicked += Bind(&other, [&] { log.push_back("of another"); });
    button.Clicked += [&] { log.push_back("free"); };
    Tap({150, 150});
    EXPECT_EQ(Take(), (Lines{"free"})) << "those of gone owners are silent";
}

TEST_F(ClickTest, NeedsPressAndReleaseOnTheSameButton) {
    Button& left = MakeButton("Left", {0, 0}, {100, 100});
    Button& right = MakeButton("Right", {200, 0}, {100, 100});
    const int &l = CountClicks(left), &r = CountClicks(right);
    Press({50, 50});
    EXPECT_TRUE(left.IsPressed());
    // The press still belongs to the left button, so the right one gets no click when the finger
    // is lifted over it.
    Move({250, 50});
    EXPECT_FALSE(left.IsPressed()) << "the finger has left it";
    Release({250, 50});
    EXPECT_EQ(l + r, 0);
    Press({50, 50});
    // Nothing lies at this point. The press isn't lost by that: the button counts as pressed again
    // as soon as the finger is back on it.
    Move({400, 400});
    Move({60, 60});
    EXPECT_TRUE(left.IsPressed());
    Release({60, 60});
    EXPECT_EQ(l, 1) << "it may wander where nothing takes drags";
    Press({50, 50});
    // A canceled touch ends the press without a click, even though the finger is still on the
    // button.
    Feed(Touch::Phase::Canceled, {50, 50}, 0);
    EXPECT_EQ(l, 1);
    EXPECT_FALSE(left.IsPressed());
}

// This guards against a tap that was meant for a button which has just been replaced by another in
// the same place. Both buttons cover the same square, and one of them is shown at a time.
TEST_F(ClickTest, TheSecondOfTwoQuickTapsIsForWhatTheFirstOneHit) {
    Button& board = MakeButton("Board", {0, 0}, {100, 100});
    Button& next = MakeButton("Next", {0, 0}, {100, 100});
    next.Owner().SetActive(false);
    const int &boards = CountClicks(board), &nexts = CountClicks(next);
    Tap({50, 50});
    Tap({50, 50});
    EXPECT_EQ(boards, 2) << "such as a button that counts up";
    board.Owner().SetActive(false);
    next.Owner().SetActive(true);
    // About 7 pixels from the last tap and right after it, so it is not given to the button that
    // has just appeared. The next tap is some 64 pixels away from this one and counts.
    Tap({55, 45});
    EXPECT_EQ(nexts, 0);
    Tap({95, 95});
    EXPECT_EQ(nexts, 1) << "in another place";
    // After this call a quick tap in the same place is held back, although the same button has
    // stayed there the whole time.
    Pointer::Get().HasNewMeaning();
    Tap({95, 95});
    EXPECT_EQ(nexts, 1);
    // One frame that lasts a full second doesn't end the waiting, while ten frames of a tenth do,
    // though both add up to the same time.
    Frames(1, 1);
    Tap({95, 95});
    EXPECT_EQ(nexts, 1) << "a page that takes long to make gives the second tap no other meaning";
    Frames(10, 0.1);
    Tap({95, 95});
    EXPECT_EQ(nexts, 2);
}

TEST_F(ClickTest, WhoMissesAButtonMayTapAgainAtOnce) {
    MakeButton("Behind", {0, 0}, {300, 300});
    const int& clicks = CountClicks(MakeButton("Small", {100, 100}, {60, 60}));
    // This is 5 pixels left of the small button and hits the one behind it. The second tap is 15
    // pixels further right and counts at once, because the small button was already there at the
    // first tap.
    Tap({95, 130});
    Tap({110, 130});
    EXPECT_EQ(clicks, 1);
}

TEST_F(ClickTest, EveryFingerHasItsOwnPress) {
    Button& left = MakeButton("Left", {0, 0}, {100, 100});
    Button& right = MakeButton("Right", {200, 0}, {100, 100});
    const int &l = CountClicks(left), &r = CountClicks(right);
    Press({50, 50}, 1);
    Press({250, 50}, 2);
    EXPECT_TRUE(left.IsPressed() && right.IsPressed());
    // Lifting the second finger clicks the right button and leaves the first finger's press on the
    // left one as it was.
    Release({250, 50}, 2);
    EXPECT_EQ(r, 1);
    EXPECT_TRUE(left.IsPressed());
    Release({50, 50}, 1);
    EXPECT_EQ(l, 1);
}

// The button is a child of the view, and each listens for other events. A drag that begins on the
// button goes to the view, while the release is still told to the button.
TEST_F(ClickTest, ADragTakesTheClickButNotTheUp) {
    Object& view = MakePicture("View", {0, 0}, {500, 500});
    Listen(view, {{Kind::Drag, "drag"}, {Kind::DragEnd, "end"}});
    Button& button = MakeButton("Button", {0, 0}, {100, 100}, &view);
    Listen(button.Owner(), {{Kind::Up, "up"}});
    const int& clicks = CountClicks(button);
    Press({50, 50});
    Move({60, 50});
    Release({60, 50});
    EXPECT_EQ(Take(), (Lines{"Button up"}));
    EXPECT_EQ(clicks, 1) << "10 pixels are no drag";

    button.interactable = false;
    Press({50, 50});
    // 20 pixels are enough for a drag, unlike the 10 above. The three moves give two drag events,
    // and the button's "up" comes before the view's "end".
    Move({70, 50});
    Move({70, 50});
    Move({50, 50});
    Release({50, 50});
    EXPECT_EQ(Take(), (Lines{"View drag", "View drag", "Button up", "View end"})) << "also from a button that is switched off";
    EXPECT_EQ(clicks, 1);
}

TEST_F(ClickTest, SwitchedOffButtonsAbsorbTheTouch) {
    Button& behind = MakeButton("Behind", {0, 0}, {100, 100});
    Button& button = MakeButton("Button", {0, 0}, {100, 100});
    const int &b = CountClicks(behind), &own = CountClicks(button);
    button.interactable = false;
    Tap({50, 50});
    button.interactable = true;
    // A group on the screen switches off the buttons below it, even one whose own flag is on. The
    // tap is still absorbed and doesn't fall through to the button behind.
    screen->Add<OpacityGroup>().interactable = false;
    Tap({50, 50});
    EXPECT_EQ(own + b, 0);
    // A group of its own that ignores its parents cuts the button off from the group on the
    // screen, so it can be clicked again.
    button.Owner().Add<OpacityGroup>().ignoresParents = true;
    Tap({50, 50});
    EXPECT_EQ(own, 1);
    button.SetEnabled(false);
    Tap({50, 50});
    EXPECT_EQ(own + b, 1) << "its picture still covers the other one";
}

// Whoever got the press also gets the release, even when hidden in between. Otherwise something
// that began with "down" would wait for its end in vain.
TEST_F(ClickTest, TheReleaseReachesAButtonThatWasHidden) {
    Button& button = MakeButton("Button", {0, 0}, {100, 100});
    Listen(button.Owner(), {{Kind::Down, "down"}, {Kind::Up, "up"}});
    Press({50, 50});
    button.Owner().SetActive(false);
    Release({50, 50});
    EXPECT_EQ(Take(), (Lines{"Button down", "Button up"}));
}

TEST_F(ClickTest, PressesSelect) {
    Button& left = MakeButton("Left", {0, 0}, {100, 100});
    Button& upper = MakeButton("Upper", {0, 200}, {100, 100});
    // This one is 150 pixels higher than the left button but 900 to the side. The upper one is 200
    // higher and straight above, and it must win as the neighbour above.
    MakeButton("Aside", {900, 150}, {100, 100});
    Tap({50, 50});
    EXPECT_EQ(Pointer::Get().Selected(), &left);
    EXPECT_EQ(left.Above(), &upper);
    EXPECT_EQ(upper.Below(), &left);
    EXPECT_EQ(left.Below(), nullptr);
    // A press on an empty place takes the selection away.
    Tap({1500, 900});
    EXPECT_EQ(Pointer::Get().Selected(), nullptr);
}

TEST_F(ClickTest, GoesToCollidersWhereNoElementLies) {
    Object::Make("Camera").Add<Camera>();
    Object& box = Object::Make("Box");
    box.Transform.SetPosition({0, 0, 10});
    box.Add<BoxCollider>();
    auto& crate = box.Add<Crate>();
    Frames(2);
    // The middle of a screen of 1920 by 1080, straight ahead of the camera, where the box stands.
    // Lifting the finger away from the box then gives no click.
    Press({960, 540});
    EXPECT_EQ(crate.pressed, 1);
    Release({300, 300});
    EXPECT_EQ(crate.clicked, 0);
    Press({5, 500}, 1);
    Tap({960, 540});
    EXPECT_EQ(crate.clicked, 1) << "another finger rests on the edge";
    Release({5, 500}, 1);
    Tap({960, 540});
    EXPECT_EQ(crate.clicked, 2);
    // The cover spans 900 to 1000 by 500 to 600 and so lies over the box. The three presses
    // counted below are those from before it was made; the last tap adds none.
    MakePicture("Cover", {900, 500}, {100, 100});
    EXPECT_TRUE(Pointer::Get().IsOverScreen());
    Tap({960, 540});
    EXPECT_EQ(crate.pressed, 3);
}
