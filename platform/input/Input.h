#pragma once

#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "core/Maths.h"
#include "core/Single.h"

namespace Platform {

// Points are virtual pixels of the screen, origin lower left.
struct Touch {
    enum class Phase { Began = 0, Moved = 1, Stationary = 2, Ended = 3, Canceled = 4 };
    static constexpr int MOUSE = -1;      // the finger id of the mouse
    static constexpr int NO_FINGER = -2;  // taken by the game for "none"

    Phase State = Phase::Began;
    Vector2 Position = {0, 0};
    int Finger = 0;  // constant during the touch
};

// Touches, keys and axes, fixed during a frame. The window and play scripts feed it; what arrives counts from the next frame on. What
// begins and ends within one frame begins in one and ends in the next.
class Input : public Single<Input> {
public:
    // --- For the game ---
    const std::vector<Touch>& Touches() const { return touches; }  // in device order; the mouse is one while its left button is down
    bool MultiTouch = true;                                          // off: only the first finger is reported

    // The primary pointer: the mouse, else the oldest touch.
    Vector2 PointerPosition() const;
    bool PointerWentDown() const;
    bool PointerHeld() const;
    bool PointerReleased() const;

    // Keys by name: "C", "1", "Tab", "Shift", "Escape", "Return", "Backspace", "Left" …; buttons by name: "Jump".
    bool WentDown(std::string_view key) const;
    bool Held(std::string_view key) const;
    bool Released(std::string_view key) const;
    // "Move X", "Camera X", "Camera Y", "Camera Z", "Mouse ScrollWheel"; 0 at rest.
    float Axis(std::string_view name) const;
    // Typed in this frame, UTF-8.
    const std::string& TypedText() const { return typed; }
    float DotsPerInch = 96;  // of virtual pixels; never 0

    // --- For the window and for play scripts ---
    void FeedTouch(int finger, Touch::Phase phase, Vector2 position);
    void FeedMouse(Vector2 position);  // moved without a press
    void FeedKey(std::string_view key, bool down);
    void FeedText(std::string_view text);
    void FeedScroll(float notches);

    // Makes what has arrived the state of this frame; the loop calls it first.
    void BeginFrame();

private:
    std::vector<Touch> touches;
    std::string typed;
};

}  // namespace Platform
