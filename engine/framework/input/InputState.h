#pragma once

#include <boost/describe/enum.hpp>

#include "engine/framework/utils/PooledList.h"
#include "platform/input/Input.h"

namespace Engine {

// The numbers are those of the device's touch phases.
enum class GameTouchState { Invalid = -1, Began = 0, Moved = 1, Stationary = 2, Ended = 3, Canceled = 4 };
BOOST_DESCRIBE_ENUM(GameTouchState, Invalid, Began, Moved, Stationary, Ended, Canceled)

// One finger in one frame. Reused: keep none beyond the step that brought it.
struct GameTouch {
    GameTouchState TouchState = GameTouchState::Invalid;
    Platform::Vector2 TouchPosition = {0, 0};  // virtual pixels, origin lower left
    int FingerID = 0;
    bool Handled = false;  // it lies over a screen, or somebody has taken it

    void Initialise(const Platform::Touch& touch) { Initialise(static_cast<GameTouchState>(touch.State), touch.Position, touch.Finger); }
    void Initialise(GameTouchState state, Platform::Vector2 position, int fingerID) { *this = {state, position, fingerID, false}; }
    bool IsDown() const {
        return TouchState == GameTouchState::Began || TouchState == GameTouchState::Moved || TouchState == GameTouchState::Stationary;
    }
};

// All touches that the frames since the last fixed step have reported, in order.
class InputState {
public:
    PooledList<GameTouch> GameTouches;
    float MouseScroll = 0;  // of these frames

    void Populate(const std::vector<Platform::Touch>& deviceTouches);
    void PopulateMouseTouches(bool wasDown, bool isDown, Platform::Vector2 position);
    bool WasAnyTouchStarted() const { return Any(GameTouchState::Began); }
    bool WasAnyTouchReleased() const { return Any(GameTouchState::Ended); }
    void Clear() {
        GameTouches.Clear();
        MouseScroll = 0;
    }

private:
    bool Any(GameTouchState state) const;
};

}  // namespace Engine
