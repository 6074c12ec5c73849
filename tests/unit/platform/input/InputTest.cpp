// How what the window feeds becomes the touches, keys and axes of a frame.
#include "platform/core/Ref.h"
#include "platform/input/Input.h"
#include "platform/input/OnScreenKeyboard.h"
#include "platform/scene/Loop.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// Tests feed events as a window would and then run frames. Feeding alone changes nothing that can
// be read; the state moves on once per frame.
class InputTest : public TinyWorld {
protected:
    using Phase = Touch::Phase;
    InputTest() { Runtime(); }
    // Member initialisers run before the constructor's body, so the comma expression calls
    // Runtime() first and only then takes the reference.
    Input& input = (Runtime(), Input::Get());

    // The touches of the next frame, as "finger:phase@x,y".
    std::string Next() {
        Frames(1);
        std::string all;
        // The letter is picked by the numeric value of the phase, so the string has to follow the
        // order of the enum. S is a finger that is down without news.
        for (const Touch& touch : input.Touches())
            all += (all.empty() ? "" : " ") + std::to_string(touch.Finger) + ":" + "BMSEC"[static_cast<int>(touch.State)] + "@" +
                   std::to_string(std::lround(touch.Position.x)) + "," + std::to_string(std::lround(touch.Position.y));
        return all;
    }
};

}  // namespace

TEST_F(InputTest, TouchesKeepDeviceOrderAndPhases) {
    input.FeedTouch(7, Phase::Began, {10, 10});
    input.FeedTouch(3, Phase::Began, {20, 20});
    EXPECT_EQ(input.Touches().size(), 0u) << "news counts from the next frame on";
    EXPECT_EQ(Next(), "7:B@10,10 3:B@20,20");
    input.FeedTouch(3, Phase::Moved, {21, 20});
    input.FeedTouch(3, Phase::Moved, {25, 20});
    // Two moves in one frame collapse into the last. Finger 7 had no news but still comes first,
    // as it went down first.
    EXPECT_EQ(Next(), "7:S@10,10 3:M@25,20");
    input.FeedTouch(7, Phase::Canceled, {10, 10});
    input.FeedTouch(3, Phase::Ended, {26, 20});
    EXPECT_EQ(Next(), "7:C@10,10 3:E@26,20");
    // An ended or cancelled touch is seen for one frame and then leaves the list.
    EXPECT_EQ(Next(), "");
}

TEST_F(InputTest, WhatIsShorterThanAFrameIsNotLost) {
    // Two quick taps of one finger, the first one with a swipe: both are seen from where they began.
    input.FeedTouch(0, Phase::Began, {10, 10});
    input.FeedTouch(0, Phase::Moved, {50, 10});
    input.FeedTouch(0, Phase::Ended, {60, 10});
    input.FeedTouch(0, Phase::Began, {70, 10});
    input.FeedTouch(0, Phase::Ended, {70, 10});
    // Each beginning and each end gets a frame of its own, so five events spread over four frames.
    // The move to 50 is swallowed by the end at 60, and the second tap waits until the first is
    // over.
    EXPECT_EQ(Next(), "0:B@10,10");
    EXPECT_EQ(Next(), "0:E@60,10");
    EXPECT_EQ(Next(), "0:B@70,10");
    EXPECT_EQ(Next(), "0:E@70,10");
    EXPECT_EQ(Next(), "");

    input.FeedKey("C", true);
    input.FeedKey("C", false);
    Frames(1);
    // Down and up came within one frame: the key counts as held for this one, and the release is
    // put off to the next.
    EXPECT_TRUE(input.WentDown("C") && input.Held("C") && !input.Released("C"));
    Frames(1);
    EXPECT_TRUE(!input.WentDown("C") && !input.Held("C") && input.Released("C"));
    Frames(1);
    EXPECT_FALSE(input.Released("C"));

    // The second true repeats a key that is already down and is no new press. That leaves down,
    // up, down, up, which takes four frames and gives two presses.
    for (const bool down : {true, true, false, true, false}) input.FeedKey("C", down);
    int pressed = 0;
    for (int frame = 0; frame < 5; ++frame) {
        Frames(1);
        pressed += input.WentDown("C");
    }
    EXPECT_EQ(pressed, 2);
}

TEST_F(InputTest, ALostEndCancelsTheOldTouch) {
    input.FeedTouch(0, Phase::Began, {1, 1});
    Next();
    // Finger 0 never ended. The old touch is cancelled where it was last seen, at 1,1, and the new
    // one appears a frame later.
    input.FeedTouch(0, Phase::Began, {2, 2});
    EXPECT_EQ(Next(), "0:C@1,1");
    EXPECT_EQ(Next(), "0:B@2,2");
}

TEST_F(InputTest, OnlyTheFirstFingerCountsWithoutMultiTouch) {
    input.MultiTouch = false;
    input.FeedTouch(0, Phase::Began, {1, 1});
    input.FeedTouch(1, Phase::Began, {2, 2});
    EXPECT_EQ(Next(), "0:B@1,1");
    input.FeedTouch(0, Phase::Ended, {1, 1});
    // Finger 1 was refused when it began, so it stays ignored until it lifts, even after finger 0
    // has gone.
    input.FeedTouch(1, Phase::Moved, {3, 3});
    input.FeedTouch(2, Phase::Began, {4, 4});
    EXPECT_EQ(Next(), "0:E@1,1");
    EXPECT_EQ(Next(), "2:B@4,4") << "it came when no finger was down any more";
}

TEST_F(InputTest, TheMouseIsThePrimaryPointerElseTheNewestTouch) {
    input.FeedMouse({300, 200});
    Frames(1);
    EXPECT_EQ(input.PointerPosition(), Vector2(300, 200));
    EXPECT_FALSE(input.PointerHeld());
    input.FeedTouch(4, Phase::Began, {10, 10});
    input.FeedTouch(5, Phase::Began, {20, 20});
    Frames(1);
    EXPECT_TRUE(input.PointerWentDown() && input.PointerHeld());
    // Of two resting fingers the one that came last leads.
    EXPECT_EQ(input.PointerPosition(), Vector2(20, 20));
    input.FeedTouch(5, Phase::Ended, {20, 20});
    Frames(1);
    EXPECT_TRUE(input.PointerReleased()) << "a tap counts though another finger rests";
    // Finger 4 is still down, but the mouse goes before any finger.
    input.FeedTouch(Touch::MOUSE, Phase::Began, {30, 30});
    Frames(1);
    EXPECT_EQ(input.PointerPosition(), Vector2(30, 30));
    input.FeedTouch(Touch::MOUSE, Phase::Ended, {31, 30});
    Frames(1);
    // Finger 4 rests even now, yet in this frame both answers follow the mouse.
    EXPECT_TRUE(input.PointerReleased() && !input.PointerHeld());
}

TEST_F(InputTest, CtrlMirrorsTheMouse) {
    // The mouse's place when Ctrl goes down becomes the centre of the mirror. For a mouse at
    // 120,130 the second finger is at 2 * 100 - 120 = 80 and 2 * 100 - 130 = 70.
    input.FeedMouse({100, 100});
    input.FeedKey("Ctrl", true);
    Frames(1);
    input.FeedTouch(Touch::MOUSE, Phase::Began, {110, 100});
    EXPECT_EQ(Next(), "-1:B@110,100 1:B@90,100");
    input.FeedTouch(Touch::MOUSE, Phase::Moved, {120, 130});
    EXPECT_EQ(Next(), "-1:M@120,130 1:M@80,70");
    input.FeedKey("Ctrl", false);
    // Letting go of Ctrl ends the mirrored finger alone; the mouse stays down.
    EXPECT_EQ(Next(), "-1:S@120,130 1:E@80,70");
    EXPECT_EQ(Next(), "-1:S@120,130");
}

TEST_F(InputTest, AxesFollowKeysAndWheel) {
    const auto axis = [&] {
        Frames(1);
        return input.Axis("Move X");
    };
    input.FeedKey("D", true);
    EXPECT_EQ(axis(), 1);
    input.FeedKey("Left", true);
    EXPECT_EQ(axis(), 0) << "both ways at once";
    input.FeedKey("D", false);
    EXPECT_EQ(axis(), -1);
    input.FeedKey("Space", true);
    // Scrolling adds up within a frame, 2 + 1 = 3, at 0.1 each on the axis, and is back to zero in
    // the next.
    input.FeedScroll(2);
    input.FeedScroll(1);
    Frames(1);
    EXPECT_TRUE(input.WentDown("Jump"));
    EXPECT_NEAR(input.Axis("Mouse ScrollWheel"), 0.3, 1e-6);
    Frames(1);
    EXPECT_EQ(input.Axis("Mouse ScrollWheel"), 0);
    EXPECT_EQ(input.Axis("Camera X"), 0);
}

TEST_F(InputTest, TheKeyboardHandleFollowsWhatIsTyped) {
    const auto keyboard = OnScreenKeyboard::Open("Dŵ");
    // Keys and text must be handled in the order they were fed. The letter removed here takes two
    // bytes in UTF-8, and both have to go.
    input.FeedKey("Backspace", true);
    input.FeedText("ŵr");
    Frames(1);
    EXPECT_EQ(keyboard->Text(), "Dŵr");
    // A second down without an up counts here as a repeat, unlike for WentDown, so two letters go.
    input.FeedKey("Backspace", true);
    input.FeedKey("Backspace", true);
    Frames(1);
    EXPECT_EQ(keyboard->Text(), "D") << "a held key repeats";
    EXPECT_TRUE(keyboard->Visible() && !keyboard->Done());
    input.FeedText("a");
    input.FeedKey("Return", true);
    // Return closes the keyboard, so text after it is dropped even within the same frame.
    input.FeedText("b");
    Frames(1);
    EXPECT_EQ(keyboard->Text(), "Da");
    EXPECT_TRUE(keyboard->Done() && !keyboard->Visible());

    const auto first = OnScreenKeyboard::Open();
    // Opening another keyboard hides the first without marking it as done.
    const auto second = OnScreenKeyboard::Open();
    EXPECT_TRUE(!first->Visible() && !first->Done() && second->Visible());
}
