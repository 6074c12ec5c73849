/*
 * Turns raw touches into requests that the player's control can ask for. Update records for each
 * finger where and how long it has touched and whether that was a tap or a swipe. One of the two
 * Analyse methods then reads such an event and sets its request flags, and GetRequest tells
 * whether any finger has a given flag set. The events are shared by all these steps, so Update has
 * to come before the analysis, and the analysis before the question.
 */
#include "game/level/player/touch/TouchInput.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "platform/core/Log.h"
#include "platform/input/Input.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Loop.h"

using namespace Platform;

namespace Game {

// The middle of the screen is measured once, here, in whole pixels.
TouchInput::TouchInput(int maxFingers) : TouchEvents(maxFingers), halfScreenX(static_cast<int>(Graphics::Get().ScreenSize().x / 2)) {}

void TouchInput::Update() {
    for (const Touch& touch : Input::Get().Touches()) {
        const int finger = std::max(touch.Finger, 0);  // the mouse counts as the first one
        if (finger >= static_cast<int>(TouchEvents.size())) return;
        TouchEvent& event = TouchEvents[finger];
        // A finger that comes down replaces its whole event, so requests and gestures of its
        // previous touch are dropped too.
        if (touch.State == Touch::Phase::Began) event = {.StartTime = Time::Real(), .StartPosition = touch.Position};
        // Subtracted as doubles and only then narrowed, as a float would lose fractions of a
        // second once the clock is large.
        event.DeltaTime = static_cast<float>(Time::Real() - event.StartTime);
        event.CurrentPosition = touch.Position;
        if (touch.State != Touch::Phase::Ended) continue;
        event.IsTouchEnded = true;
        event.EndPosition = touch.Position;
        const Vector2 way = glm::abs(event.EndPosition - event.StartPosition);
        // A tap allows no movement at all, not even by one pixel.
        event.IsTap = event.DeltaTime < TAP_SENSITIVE && way == Vector2(0);
        // The longer side counts, not the diagonal: a way of (15, 15) is no swipe though it is
        // about 21 long, while (21, 0) is one.
        event.IsSwipe = event.DeltaTime <= SWIPE_SENSITIVE_TIME && std::max(way.x, way.y) > SWIPE_SENSITIVE_DISTANCE;
    }
}

// Where bands overlap, the oblique direction wins.
static TouchInput::Directions DirectionOf(float angle) {
    using Directions = TouchInput::Directions;
    // The sign is dropped, so upper and lower half share their bands; the sign then tells them
    // apart. The angle lies between -180 and 180 degrees.
    const auto isAround = [size = std::abs(angle)](float target, float deadzone) {
        return TouchInput::IsAngleAround(size, target, deadzone);
    };
    // Takes sizes from 27 to 63 degrees. East reaches to 28, so 27.5 fits both and becomes NE.
    if (isAround(45, TouchInput::SWIPE_DIRECTION_OBLIQUE_DEADZONE)) return angle > 0 ? Directions::NE : Directions::SE;
    if (isAround(135, TouchInput::SWIPE_DIRECTION_OBLIQUE_DEADZONE)) return angle > 0 ? Directions::NW : Directions::SW;
    if (isAround(0, TouchInput::SWIPE_DIRECTION_DEADZONE)) return Directions::E;
    if (isAround(90, TouchInput::SWIPE_DIRECTION_DEADZONE)) return angle > 0 ? Directions::N : Directions::S;
    // What is left are sizes above 153 degrees, where the oblique band round 135 ends.
    return Directions::W;
}

// Two equal points give an angle of 0 and so E, never C. A swipe doesn't come to that, as it is
// longer than 20 pixels.
TouchInput::Directions TouchInput::GetDirection(Vector2 start, Vector2 end) {
    const float angle = glm::degrees(std::atan2(end.y - start.y, end.x - start.x));
    const Directions direction = DirectionOf(angle);
    Log::Information(std::to_string(angle) + "--" + boost::describe::enum_to_string(direction, ""));
    return direction;
}

// --- Two ways to play ---

// A finger that rests on one half walks there; a swipe, or a tap with a second finger, jumps.
void TouchInput::AnalyseTouchesByHalfScreenMode(TouchEvent& touch) const {
    const auto& fingers = Input::Get().Touches();
    if (touch.IsTouchEnded) {
        touch.RequestMoveLeft = touch.RequestMoveRight = false;
        // A short touch by a lone finger asks for the automatic move instead of walking.
        touch.RequestTouchMove = touch.DeltaTime < BRAKE_THRESHOLD_TIME && fingers.size() < 2;
    } else if (touch.DeltaTime > BRAKE_THRESHOLD_TIME) {
        const bool left = touch.CurrentPosition.x < static_cast<float>(halfScreenX);
        // The way already walked wins: while one finger walks left, another on the right half
        // changes nothing. This also holds for the finger itself, which keeps its way when it
        // slides across the middle.
        if (!Any(left ? &TouchEvent::RequestMoveRight : &TouchEvent::RequestMoveLeft)) {
            touch.RequestMoveLeft = left;
            touch.RequestMoveRight = !left;
        }
    }
    if (!touch.IsSwipe && !(touch.IsTap && fingers.size() >= 2)) return;
    touch.RequestJump = true;
    // Used up here, so that the next call does not take the same gesture for a new one.
    touch.IsSwipe = touch.IsTap = false;
}

// A swipe to the side walks on by itself, upwards it jumps; a finger that rests brakes.
void TouchInput::AnalyseTouchesBySwipeMode(TouchEvent& touch) {
    touch.RequestTouchMove = false;
    // Reads the swipe and clears it in one step, so each is evaluated once.
    if (std::exchange(touch.IsSwipe, false)) {
        const Directions way = GetDirection(touch.StartPosition, touch.EndPosition);
        const bool left = way == Directions::W || way == Directions::NW, right = way == Directions::E || way == Directions::NE;
        // Oblique swipes upwards do both: NW jumps and walks left.
        touch.RequestJump |= way == Directions::N || way == Directions::NW || way == Directions::NE;
        if (left || right) {
            touch.RequestMoveLeft = left;
            touch.RequestMoveRight = right;
        }
        if (way == Directions::E || way == Directions::W) touch.RequestBrake = false;
    }
    // A swipe lasts 0.4 s at most and this limit is 0.45 s, so a swipe never brakes the walk it
    // has just begun.
    if (touch.DeltaTime <= BRAKE_THRESHOLD_TIME) return;
    touch.RequestBrake = true;
    touch.RequestMoveLeft = touch.RequestMoveRight = false;
}

// --- What is asked for ---

bool TouchInput::Any(bool TouchEvent::*request) const {
    // The flag comes as a pointer to a member, so one search serves all requests. Without fingers
    // the answer is false.
    return std::any_of(TouchEvents.begin(), TouchEvents.end(), [request](const TouchEvent& touch) { return touch.*request; });
}

bool TouchInput::GetRequest(PlayerController::PlayerActions action) const {
    using Actions = PlayerController::PlayerActions;
    switch (action) {
        case Actions::MoveLeft: return Any(&TouchEvent::RequestMoveLeft);
        case Actions::MoveRight: return Any(&TouchEvent::RequestMoveRight);
        case Actions::Brake: return Any(&TouchEvent::RequestBrake);
        case Actions::JumpSmall: return Any(&TouchEvent::RequestJump);
        default: return false;
    }
}
bool TouchInput::GetRequest(AutoMovePlanner::AutoMoves action) const {
    return action == AutoMovePlanner::AutoMoves::PerformAction && Any(&TouchEvent::RequestTouchMove);
}
void TouchInput::ClearPerformActionRequest() {
    for (TouchEvent& touch : TouchEvents) touch.RequestTouchMove = false;
}

}  // namespace Game
