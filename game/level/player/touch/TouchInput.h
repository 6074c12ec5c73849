#pragma once

#include <vector>

#include "game/level/grid/AutoMovePlanner.h"
#include "game/level/player/PlayerController.h"

namespace Game {

// Reads gestures in place of the buttons of UIInput, in one of two ways: by the half of the screen that is touched, or by swipes. No level
// chooses it yet.
class TouchInput {
public:
    static constexpr float TAP_SENSITIVE = 0.3f, SWIPE_SENSITIVE_TIME = 0.4f, BRAKE_THRESHOLD_TIME = 0.45f;  // seconds
    static constexpr float SWIPE_SENSITIVE_MOVE = 5, SWIPE_SENSITIVE_DISTANCE = 20;                          // pixels
    static constexpr float SWIPE_DIRECTION_DEADZONE = 28, SWIPE_DIRECTION_OBLIQUE_DEADZONE = 18;             // degrees

    enum class Directions { C = 0, N = 1, E = 2, S = 3, W = 4, NW = 5, NE = 6, SW = 7, SE = 8 };  // C: none
    BOOST_DESCRIBE_NESTED_ENUM(Directions, C, N, E, S, W, NW, NE, SW, SE)

    // What a finger has done since it came down.
    struct TouchEvent {
        bool RequestMoveLeft = false, RequestMoveRight = false, RequestJump = false, RequestTouchMove = false, RequestBrake = false;
        bool IsTap = false, IsTouchEnded = false, IsSwipe = false;
        Directions SwipeDirection = Directions::C;
        double StartTime = 0;
        float DeltaTime = 0;  // seconds since then
        Platform::Vector2 StartPosition = {0, 0}, CurrentPosition = {0, 0}, EndPosition = {0, 0};
    };

    explicit TouchInput(int maxFingers);

    void Update();
    void AnalyseTouchesByHalfScreenMode(TouchEvent& touch) const;
    static void AnalyseTouchesBySwipeMode(TouchEvent& touch);

    bool GetRequest(PlayerController::PlayerActions action) const;
    bool GetRequest(AutoMovePlanner::AutoMoves action) const;
    void ClearPerformActionRequest();

    static Directions GetDirection(Platform::Vector2 start, Platform::Vector2 end);
    static bool IsAngleAround(float angle, float target, float deadzone) { return std::abs(angle - target) <= deadzone; }

    std::vector<TouchEvent> TouchEvents;  // by finger

private:
    bool Any(bool TouchEvent::*request) const;
    int halfScreenX;
};

}  // namespace Game
