#pragma once

#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/core/Single.h"

namespace Platform {

class OnScreenKeyboard;

// Points are virtual pixels of the screen, origin lower left.
struct Touch {
    enum class Phase { Began = 0, Moved = 1, Stationary = 2, Ended = 3, Canceled = 4 };
    static constexpr int MOUSE = -1;      // the finger id of the mouse
    static constexpr int NO_FINGER = -2;  // taken by the game for "none"

    Phase State = Phase::Began;
    Vector2 Position = {0, 0};
    int Finger = 0;  // constant during the touch

    bool IsDown() const { return State < Phase::Ended; }
};

// Touches, keys and axes, fixed during a frame. The window and play scripts feed it; what arrives counts from the next frame on. What
// begins and ends within one frame begins in one and ends in the next.
class Input : public Single<Input> {
public:
    // --- For the game ---
    const std::vector<Touch>& Touches() const { return touches; }  // in device order; the mouse is one while its left button is down
    bool MultiTouch = true;                                        // off: only the first finger is reported

    // The primary pointer: the mouse, else the newest touch, so that a thumb may rest on the edge.
    Vector2 PointerPosition() const { return pointer; }  // also without a press
    bool PointerWentDown() const;
    bool PointerHeld() const;
    bool PointerReleased() const;

    // Keys by name: "C", "1", "Tab", "Shift", "Ctrl", "Escape", "Return", "Backspace", "Space", "Left" …; buttons by name: "Jump".
    bool WentDown(std::string_view key) const;
    bool Held(std::string_view key) const;
    bool Released(std::string_view key) const;
    // "Move X", "Camera X", "Camera Y", "Camera Z", "Mouse ScrollWheel"; 0 at rest.
    float Axis(std::string_view name) const;
    float DotsPerInch = 96;  // of virtual pixels; never 0

    // --- For the window and for play scripts ---
    void FeedTouch(int finger, Touch::Phase phase, Vector2 position);
    void FeedMouse(Vector2 position);               // moved without a press; with one it is a touch
    void FeedKey(std::string_view key, bool down);  // repeats of a held key, too
    void FeedText(std::string_view text);           // UTF-8; "\b" is Backspace and "\n" is Return, also when the held key repeats
    void FeedScroll(float notches);

    // Makes what has arrived the state of this frame; the loop calls it first.
    void BeginFrame();

private:
    friend class OnScreenKeyboard;

    struct KeyChange {
        std::string Key;
        bool Down;
    };
    using Keys = std::set<std::string, std::less<>>;

    bool Apply(const Touch& arrived);
    bool Apply(const KeyChange& change);
    void ApplyPinch();
    Touch* Find(int finger);
    const Touch* Primary() const;

    std::vector<Touch> touches;
    std::set<int> settled;  // fingers that began or ended in this frame: the rest of their news waits for the next
    Keys held, wentDown, released;
    Vector2 pointer = {0, 0};
    float scrolled = 0;
    Vector2 pinchCentre = {0, 0};
    bool pinching = false;
    std::weak_ptr<OnScreenKeyboard> keyboard;

    std::vector<Touch> arrivedTouches;
    std::vector<KeyChange> arrivedKeys;
    Vector2 arrivedPointer = {0, 0};
    bool pointerArrived = false;
    std::string arrivedText;
    float arrivedScroll = 0;
};

}  // namespace Platform
