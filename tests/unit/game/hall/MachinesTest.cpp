// The small machines of the hall, each alone.
#include "game/hall/prompts/PromptScreenPositionController.h"
#include "game/hall/prompts/PromptsScrollButtonsController.h"
#include "game/hall/scroll/ScrollUnroller.h"
#include "platform/render/MeshRenderer.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "support/TinyWorld.h"

using namespace Game;
using Platform::Object;
using ScreenState = PromptScreenPositionController::ScreenState;

class Machines : public TinyWorld {
protected:
    // Runtime() is called here, so each test body can make objects and let frames pass from its
    // first line.
    Machines() { Runtime(); }
};

TEST_F(Machines, APanelTurnsBackFromWhereItIs) {
    auto& panel = Object::Make("Panel").Add<PromptScreenPositionController>();
    panel.raisedY = 10;
    // One frame passes before the first order. Then 0.3 seconds bring the panel from 0 to 3, so
    // the whole way to 10 would take a second.
    Frames(1);
    panel.SetScreenState(ScreenState::Raise);
    Frames(3, 0.1);
    EXPECT_NEAR(panel.Owner().Transform.LocalPosition().y, 3, 0.01);
    bool lowered = false, again = false;
    // Turned round at 3, the panel goes down at the same speed: 0.2 seconds take it to 1, and the
    // callback has to wait until it reaches 0. A panel that began again from raisedY would be near
    // 8 here.
    panel.SetScreenState(ScreenState::Lower, [&] { lowered = true; });
    Frames(2, 0.1);
    EXPECT_NEAR(panel.Owner().Transform.LocalPosition().y, 1, 0.01);
    EXPECT_FALSE(lowered);
    Frames(2, 0.1);
    EXPECT_TRUE(lowered);
    // No frame passes between this call and the check, so the callback has to run inside
    // SetScreenState.
    panel.SetScreenState(ScreenState::Lower, [&] { again = true; });
    EXPECT_TRUE(again);  // at once: it is there
}

TEST_F(Machines, ARowStopsAtItsEndsAndFollowsAFinger) {
    const auto button = [](const char* name) { return &Object::MakeElement(name).Add<Platform::Button>(); };
    Object& object = Object::MakeElement("Row");
    // The row is off while its buttons and limits are filled in, and starts to work only when they
    // are complete.
    object.SetActive(false);
    auto& row = object.Add<PromptsScrollButtonsController>();
    row.leftScrollButton = button("Left");
    row.rightScrollButton = button("Right");
    row.minX = -100;
    row.maxX = 100;
    object.SetActive(true);
    Frames(200);
    EXPECT_NEAR(object.Transform.LocalPosition().x, 100, 0.1);
    EXPECT_FALSE(row.rightScrollButton->interactable);
    // One click moves the row by 80, from its end at 100 to 20.
    row.OnLeftButtonClick();
    Frames(200);
    EXPECT_NEAR(object.Transform.LocalPosition().x, 20, 0.1);
    row.OnLeftButtonClick();
    Frames(5);
    // This plays the finger: the position is changed from outside while the row is still on its
    // way from the click. It has to give up that target and stay at 60.
    object.Transform.SetLocalPosition({60, 0, 0});
    Frames(50);
    EXPECT_NEAR(object.Transform.LocalPosition().x, 60, 0.1);
}

TEST_F(Machines, AScrollThatIsClosedWhileItOpensRollsBack) {
    Object& object = Object::Make("Scroll");
    object.SetActive(false);
    auto& scroll = object.Add<ScrollUnroller>();
    Object& paper = Object::Make("Paper");
    scroll.scrollPaper = &paper;
    scroll.paperRenderer = &paper.Add<Platform::MeshRenderer>();
    scroll.leftScroll = &Object::Make("LeftRoll");
    scroll.rightScroll = &Object::Make("RightRoll");
    // Both rolls use the same edge, a child of the paper, because the test measures only the
    // paper's width.
    scroll.leftScrollAnchor = scroll.rightScrollAnchor = &Object::Make("Edge", &paper);
    scroll.mask = Object::MakeElement("Mask").Rect();
    scroll.unrollDuration = 1;
    int opened = 0, closed = 0;
    scroll.OnUnrollComplete += [&] { ++opened; };
    scroll.OnRollUpComplete += [&] { ++closed; };
    object.SetActive(true);
    const auto width = [&] { return paper.Transform.LocalScale().x; };

    scroll.RollScroll();
    EXPECT_EQ(closed, 1);  // at once: it is closed
    scroll.UnrollScroll();
    Frames(5, 0.1);
    const float half = width();
    // Half of the duration gives the middle between the closed width of 0.05 and a full width of
    // 1: (0.05 + 1) / 2 = 0.525.
    EXPECT_NEAR(half, 0.525, 0.03);
    scroll.RollScroll();
    // A very short frame, so that a jump to either end would show in the width.
    Frames(1, 0.01);
    EXPECT_NEAR(width(), half, 0.03);
    Frames(6, 0.1);
    // The first of the two came from the call on the closed scroll. The opening that was broken
    // off must not be reported as complete.
    EXPECT_EQ(closed, 2);
    EXPECT_EQ(opened, 0);
    EXPECT_NEAR(width(), 0.05, 0.001);
    scroll.UnrollScroll();
    Frames(11, 0.1);
    EXPECT_EQ(opened, 1);
    EXPECT_TRUE(scroll.IsOpen());
}
