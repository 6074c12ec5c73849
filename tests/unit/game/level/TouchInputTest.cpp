// Gestures in place of buttons.
#include "game/level/player/touch/TouchInput.h"
#include "platform/input/Input.h"
#include "support/TinyWorld.h"

using Game::TouchInput;
using Directions = TouchInput::Directions;
using Actions = Game::PlayerController::PlayerActions;

// Plays touches through the real input, frame by frame, and asks TouchInput what it makes of them.
class TouchInputTest : public TinyWorld {
protected:
    // One finger's way, in so many seconds; the end is seen by `touches`.
    void Swipe(TouchInput& touches, Platform::Vector2 from, Platform::Vector2 to, double seconds) {
        auto& input = Platform::Input::Get();
        input.FeedTouch(0, Platform::Touch::Phase::Began, from);
        Runtime().Frame(0.01);
        touches.Update();
        // The finger rests at its start while time passes and jumps to the end when it is lifted.
        // 0.1 seconds make two steps. The update follows each frame, so that it sees the input of
        // that frame.
        for (double left = seconds; left > 0; left -= 0.05) {
            Runtime().Frame(0.05);
            touches.Update();
        }
        input.FeedTouch(0, Platform::Touch::Phase::Ended, to);
        Runtime().Frame(0.01);
        touches.Update();
    }
};

TEST_F(TouchInputTest, TellsWhereASwipeGoes) {
    // The expected way is the nearest multiple of 45 degrees: 27.5 is 17.5 away from NE but 27.5
    // from E. 180 and -170 lie on both sides of the seam and are both W.
    const std::tuple<float, Directions> WAYS[] = {
        {45, Directions::NE},  {27.5f, Directions::NE}, {10, Directions::E},   {-90, Directions::S}, {-130, Directions::SW},
        {140, Directions::NW}, {180, Directions::W},    {-170, Directions::W}, {80, Directions::N},  {-40, Directions::SE}};
    for (const auto& [angle, way] : WAYS) {
        const float radians = glm::radians(angle);
        EXPECT_EQ(
            TouchInput::GetDirection({50, 50}, Platform::Vector2(50) + 100.0f * Platform::Vector2(std::cos(radians), std::sin(radians))),
            way)
            << angle;
    }
}

TEST_F(TouchInputTest, SwipesWalkAndJumpAndAFingerThatRestsBrakes) {
    Runtime();
    TouchInput touches(2);
    Swipe(touches, {100, 100}, {200, 200}, 0.1);
    TouchInput::AnalyseTouchesBySwipeMode(touches.TouchEvents[0]);
    EXPECT_TRUE(touches.GetRequest(Actions::MoveRight));
    EXPECT_TRUE(touches.GetRequest(Actions::JumpSmall));
    EXPECT_FALSE(touches.GetRequest(Actions::MoveLeft));
    // No distance in 0.8 seconds is a rest, not a swipe. It also has to wipe out the jump left by
    // the swipe before.
    Swipe(touches, {100, 100}, {100, 100}, 0.8);
    TouchInput::AnalyseTouchesBySwipeMode(touches.TouchEvents[0]);
    EXPECT_TRUE(touches.GetRequest(Actions::Brake));
    EXPECT_FALSE(touches.GetRequest(Actions::JumpSmall)) << "a new touch begins afresh";
}

TEST_F(TouchInputTest, AQuickTapActsAndAHeldHalfWalks) {
    Runtime();
    TouchInput touches(2);
    Swipe(touches, {100, 100}, {100, 100}, 0.1);
    touches.AnalyseTouchesByHalfScreenMode(touches.TouchEvents[0]);
    EXPECT_TRUE(touches.GetRequest(Game::AutoMovePlanner::AutoMoves::PerformAction));
    // The request stays until it is cleared.
    touches.ClearPerformActionRequest();
    EXPECT_FALSE(touches.GetRequest(Game::AutoMovePlanner::AutoMoves::PerformAction));
    // Written by hand instead of swiped: 0.6 seconds old and at x 100, in the left half. Fields
    // that are not named take their defaults.
    touches.TouchEvents[0] = {.DeltaTime = 0.6f, .CurrentPosition = {100, 100}};
    touches.AnalyseTouchesByHalfScreenMode(touches.TouchEvents[0]);
    EXPECT_TRUE(touches.GetRequest(Actions::MoveLeft));
}
