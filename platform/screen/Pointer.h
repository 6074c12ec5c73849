#pragma once

#include <vector>

#include "platform/core/Single.h"
#include "platform/input/Input.h"
#include "platform/screen/Control.h"

namespace Platform {

class Selectable;

// Brings touches to the controls of all screens. Where no element lies, the newest finger presses and clicks the nearest collider on the
// main camera's ray; see Component::OnPressed. It takes nothing from the list of touches: the game reads that for itself.
class Pointer : public Single<Pointer> {
public:
    // Pixels that a finger may wander before a press becomes a drag, where anything takes drags.
    static constexpr float DRAG_START = 16;
    // Seconds and pixels from a tap to the next press. The second tap of a quick pair means what the first one hit, not what that has
    // opened there.
    static constexpr float DOUBLE_TAP = 0.4f, SAME_PLACE = 40;

    // An element is about to take a click.
    Event<Object&> Clicked;

    // Whether an element that is seen and stops fingers lies under the primary pointer now.
    bool IsOverScreen() const;

    // Since the start; without one, the keyboard and the mouse are what the player has.
    bool HasMetFinger() const { return hasMetFinger; }

    // The one selected element of all screens, or none. A press selects what lies under it.
    Selectable* Selected() const { return selected.Get(); }
    void Select(Selectable* element);

    // What was just tapped does something else now, such as showing the next page: the second one of a quick pair isn't for that.
    void HasNewMeaning() { tapped = nullptr; }
    // The next tap is for what it hits, however quick it is.
    void ForgetTap() { sinceTap = DOUBLE_TAP; }
    // Whether a finger that goes down here now means this object, which lies there.
    bool Means(const Object* target, Vector2 place) const;

    // Who gets an event of this kind when a finger does it on `element`: the nearest object from there upwards, or none.
    static Object* TakerOf(PointerEvent::Kind kind, Object* element);

    void Update();  // the loop calls it

private:
    struct Finger {
        int Id;
        bool Pressed = false;
        bool Dragging = false;
        Vector2 Start = {0, 0};             // where the press began
        Vector2 Place = {0, 0};             // now
        Vector2 Reported = {0, 0};          // with the last event of the press
        Ref<Object> Over;                   // has been told that the finger entered it
        Ref<Object> Down, Up, Click, Drag;  // who took these when the press began
        Ref<Object> Collider;
    };

    Finger& Find(int id);
    void Begin(Finger& finger);
    void Move(Finger& finger);
    void End(Finger& finger, bool mayClick);
    void Remember(const Finger& finger, Object& target);
    void Enter(Finger& finger, Object* element);
    void Report(Finger& finger, const Ref<Object>& taker, PointerEvent::Kind kind);
    void Hover();
    void Scroll();
    Object* ColliderAt(Vector2 place) const;
    Object* TargetAt(Vector2 place) const;

    std::vector<Finger> fingers;
    Ref<Object> tapped;  // by the last tap that did something
    Vector2 tapPlace = {0, 0};
    float sinceTap = DOUBLE_TAP;  // a long frame, such as one that makes a page, counts little
    bool hasMetFinger = false;
    Vector2 mouse = {0, 0};
    Ref<Selectable> selected;
};

}  // namespace Platform
