/*
 * Feeds mouse gestures to the touch debugger and checks the touches it writes into the input
 * state, as well as what it does to touches already there.
 */
#include "engine/framework/debug/TouchDebugger.h"
#include "support/ScreenWorld.h"

using namespace Engine;

// A tap sets the pretended finger down, a drag takes it along, the next tap lifts it; the mouse itself stays hidden from the world.
TEST_F(ScreenWorld, ATouchIsPretended) {
    auto& debugger = Platform::Object::Make("Debugger").Add<TouchDebugger>();
    debugger.AddTouch();
    InputState input;
    // Clears the input before each reading so that touches from the last one don't linger; Invalid
    // stands for no touch at all.
    const auto next = [&] {
        input.Clear();
        debugger.PopulateInput(input);
        return input.GameTouches.Count() == 0 ? GameTouchState::Invalid : input.GameTouches[0].TouchState;
    };
    EXPECT_EQ(next(), GameTouchState::Invalid);
    Tap({960, 540});
    EXPECT_EQ(next(), GameTouchState::Began);
    const int finger = input.GameTouches[0].FingerID;
    Press({960, 540});
    Move({1060, 500});
    Release({1060, 500});
    EXPECT_EQ(next(), GameTouchState::Moved);
    EXPECT_EQ(input.GameTouches[0].TouchPosition, Platform::Vector2(1060, 500));
    EXPECT_EQ(input.GameTouches[0].FingerID, finger);
    Tap({1060, 500});
    EXPECT_EQ(next(), GameTouchState::Ended);
    EXPECT_EQ(next(), GameTouchState::Invalid);

    // These touches are added without clearing. The first lies about 7 units from the last pointer
    // position (1060, 500) and is marked handled; the second, about 100 away, is left to the
    // world.
    input.GameTouches.CreateObj().Initialise(GameTouchState::Began, {1065, 495}, 0);
    input.GameTouches.CreateObj().Initialise(GameTouchState::Began, {1065, 600}, 1);
    debugger.PopulateInput(input);
    EXPECT_TRUE(input.GameTouches[0].Handled);
    EXPECT_FALSE(input.GameTouches[1].Handled);
}
