#pragma once

#include "platform/core/Maths.h"
#include "platform/screen/ScreenPart.h"

namespace Platform {

// What a finger or the mouse does to an element. Points are virtual pixels of the screen.
struct PointerEvent {
    enum class Kind {
        Down,
        Up,  // always to the element that was pressed
        Enter,
        Exit,
        Click,  // pressed and released on the same control, without a drag
        Grab,   // a finger went down where a drag may begin: what moves there stops
        Drag,
        DragEnd,
        LoseClick,  // the press has become a drag: it will not click
        Scroll      // by wheel; Movement counts notches
    };

    Kind What;
    int Finger = 0;
    Vector2 Position = {0, 0};
    Vector2 Movement = {0, 0};  // since the last event of this press
};

// Base of what answers to the pointer. Each event goes to the nearest control that takes its kind, from the element under the finger
// upwards. Several components of one object may take it.
class Control : public ScreenPart {
public:
    virtual bool Takes(PointerEvent::Kind kind) const = 0;
    virtual void OnPointer(const PointerEvent& event) = 0;
    // As if it had been tapped.
    void Click() { OnPointer({PointerEvent::Kind::Click}); }

    COMPONENT(Control, ScreenPart)
};

}  // namespace Platform
