/*
 * Gathers what devices send and turns it, once a frame, into a state that the game can query. The
 * Feed methods only fill queues; BeginFrame applies them to touches, keys, pointer and scroll, and
 * hands typed text to the open keyboard. News that may not count yet stays in its queue in the
 * order it came. The queries read only the applied state, so their answers do not change between
 * two calls of BeginFrame.
 */
#include "platform/input/Input.h"

#include <algorithm>
#include <utility>

#include "platform/input/OnScreenKeyboard.h"

namespace Platform {
namespace {

constexpr float SCROLL_PER_NOTCH = 0.1f;
constexpr int PINCH_FINGER = 1;  // of the touch that mirrors the mouse while Ctrl is held

struct Button {
    std::string_view Name, Key;
};
constexpr Button BUTTONS[] = {{"Jump", "Space"}};

// What keys without a letter do to a text.
struct TypingKey {
    std::string_view Key;
    char Typed;
};
constexpr TypingKey TYPING_KEYS[] = {
    {"Backspace", '\b'}, {"Return", '\n'}, {"Left", OnScreenKeyboard::LEFT}, {"Right", OnScreenKeyboard::RIGHT}};

struct KeyAxis {
    std::string_view Name;
    std::array<std::string_view, 2> Less, More;
};
constexpr KeyAxis KEY_AXES[] = {{"Move X", {"Left", "A"}, {"Right", "D"}}};

// A name that is no button is taken as a key, so "Jump" and "Space" ask for the same thing.
std::string_view KeyOf(std::string_view name) {
    const auto button = std::ranges::find(BUTTONS, name, &Button::Name);
    return button == std::end(BUTTONS) ? name : button->Key;
}

}  // namespace

// --- For the game ---

bool Input::PointerWentDown() const {
    return Primary() && Primary()->State == Touch::Phase::Began;
}
bool Input::PointerHeld() const {
    return Primary() && Primary()->IsDown();
}
// An ended touch stays listed for one frame, and that is when this is true. With no touch listed
// it is false.
bool Input::PointerReleased() const {
    return Primary() && !Primary()->IsDown();
}

bool Input::WentDown(std::string_view key) const {
    return wentDown.contains(KeyOf(key));
}
bool Input::Held(std::string_view key) const {
    return held.contains(KeyOf(key));
}
bool Input::Released(std::string_view key) const {
    return released.contains(KeyOf(key));
}

float Input::Axis(std::string_view name) const {
    if (name == "Mouse ScrollWheel") return scrolled * SCROLL_PER_NOTCH;
    const auto axis = std::ranges::find(KEY_AXES, name, &KeyAxis::Name);
    if (axis == std::end(KEY_AXES)) return 0;  // no device moves the camera axes
    const auto anyHeld = [this](const auto& keys) { return std::ranges::any_of(keys, [this](auto key) { return Held(key); }); };
    // Gives -1, 0 or 1: "Left" with "A" is still -1, and "Left" with "D" cancels out to 0.
    return static_cast<float>(anyHeld(axis->More) - anyHeld(axis->Less));
}

// --- For the window and for play scripts ---

void Input::FeedTouch(int finger, Touch::Phase phase, Vector2 position) {
    arrivedTouches.push_back({phase, position, finger});
}

void Input::FeedMouse(Vector2 position) {
    arrivedPointer = position;
    pointerArrived = true;
}

void Input::FeedKey(std::string_view key, bool down) {
    arrivedKeys.push_back({std::string(key), down});
    const auto typed = std::ranges::find(TYPING_KEYS, key, &TypingKey::Key);
    // Repeats of a held key type again here, although they change nothing in the key state.
    if (down && typed != std::end(TYPING_KEYS)) arrivedText += typed->Typed;
}

void Input::FeedText(std::string_view text) {
    arrivedText += text;
}
void Input::FeedScroll(float notches) {
    arrivedScroll += notches;
}

void Input::BeginFrame() {
    // Put this way round, the test also catches NaN.
    if (!(DotsPerInch > 0)) DotsPerInch = 96;
    scrolled = std::exchange(arrivedScroll, 0);
    if (std::exchange(pointerArrived, false)) pointer = arrivedPointer;

    // Ended touches have had their one frame. They go before the news is applied, so that their
    // finger may begin again.
    std::erase_if(touches, [](const Touch& touch) { return !touch.IsDown(); });
    for (Touch& touch : touches) touch.State = Touch::Phase::Stationary;
    settled.clear();
    // Apply changes the state while it is asked. What it answers false for stays queued for the
    // next frame.
    std::erase_if(arrivedTouches, [this](const Touch& arrived) { return Apply(arrived); });
    // A touch overrides the fed pointer position, and its last place remains after it is gone.
    if (const Touch* primary = Primary()) pointer = primary->Position;

    wentDown.clear();
    released.clear();
    std::erase_if(arrivedKeys, [this](const KeyChange& change) { return Apply(change); });
    // Needs the pointer, the touches and the Ctrl key of this frame, so it comes after all of
    // them.
    ApplyPinch();

    // Without a keyboard the text is dropped, so that one opened later does not receive it.
    if (const auto open = keyboard.lock()) open->Type(arrivedText);
    arrivedText.clear();
}

// False when it has to wait for the next frame.
bool Input::Apply(const Touch& arrived) {
    // Holds back moves as well, so that the news of one finger keeps its order.
    if (settled.contains(arrived.Finger)) return false;
    Touch* touch = Find(arrived.Finger);
    if (arrived.State == Touch::Phase::Began) {
        if (touch) {  // its end was lost
            touch->State = Touch::Phase::Canceled;
            settled.insert(arrived.Finger);
            return false;
        }
        // A further finger is swallowed while one is down. If the earlier one has just ended, the
        // new one waits a frame instead, so the two are not listed together.
        if (!MultiTouch && std::ranges::any_of(touches, &Touch::IsDown)) return true;
        if (!MultiTouch && !touches.empty()) return false;
        touches.push_back(arrived);
    } else if (!touch) {
        // Drops the later news of a finger whose beginning was swallowed.
        return true;
    } else if (arrived.IsDown()) {
        // Several moves in one frame merge into the last position. The finger is not settled by
        // them, so its end may still follow in this frame.
        if (touch->Position != arrived.Position) touch->State = Touch::Phase::Moved;
        touch->Position = arrived.Position;
        return true;
    } else {
        *touch = arrived;
    }
    settled.insert(arrived.Finger);
    return true;
}

bool Input::Apply(const KeyChange& change) {
    // If "Space" is pressed and let go between two frames, the press counts now and the release in
    // the next.
    if (wentDown.contains(change.Key) || released.contains(change.Key)) return false;
    // A repeat finds the key already held, and a stray release finds it missing. Both are used up
    // without effect.
    if (change.Down ? !held.insert(change.Key).second : !held.erase(change.Key)) return true;
    (change.Down ? wentDown : released).insert(change.Key);
    return true;
}

// Two fingers for those who have a mouse: while Ctrl is held, a second touch mirrors it through the point where Ctrl went down.
void Input::ApplyPinch() {
    if (WentDown("Ctrl")) pinchCentre = pointer;
    const Touch* mouse = Find(Touch::MOUSE);
    // With the centre at (100, 100) and the mouse at (130, 100), the mirror is at (70, 100).
    const Vector2 place = pinchCentre * 2.0f - pointer;
    if (!pinching) {
        if (!MultiTouch || !Held("Ctrl") || !mouse || !mouse->IsDown() || Find(PINCH_FINGER)) return;
        // Adding may move the whole list in memory, so the mouse pointer found above must not be
        // used after this. The return keeps Began for this frame.
        touches.push_back({Touch::Phase::Began, place, PINCH_FINGER});
        pinching = true;
        return;
    }
    Touch* mirror = Find(PINCH_FINGER);
    pinching = mirror && mouse && mouse->IsDown() && Held("Ctrl");
    if (!mirror) return;
    // Letting go of Ctrl or of the mouse ends the mirror; the next BeginFrame removes it like any
    // other touch.
    mirror->State = !pinching ? Touch::Phase::Ended : mirror->Position == place ? Touch::Phase::Stationary : Touch::Phase::Moved;
    mirror->Position = place;
}

// The result points into the list and holds only until touches are added or removed.
Touch* Input::Find(int finger) {
    const auto found = std::ranges::find(touches, finger, &Touch::Finger);
    return found == touches.end() ? nullptr : &*found;
}

const Touch* Input::Primary() const {
    if (touches.empty()) return nullptr;
    const auto mouse = std::ranges::find(touches, Touch::MOUSE, &Touch::Finger);
    // New touches are added at the back, so the last one is the newest.
    return mouse == touches.end() ? &touches.back() : &*mouse;
}

}  // namespace Platform
