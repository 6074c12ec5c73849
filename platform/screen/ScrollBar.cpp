/*
 * Turns a value and a seen part into anchors for the handle, and a finger's place back into a
 * value. SetValue also marks the bar as moved; Show doesn't, so a view can write its state here
 * without reading it back as a move.
 */
#include "platform/screen/ScrollBar.h"

#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/HitTest.h"

namespace Platform {

REGISTER_COMPONENT(ScrollBar)

void ScrollBar::SetValue(float newValue) {
    Show(std::clamp(newValue, 0.0f, 1.0f), seen);
    moved = true;
}

void ScrollBar::Show(float newValue, float newSeen) {
    if (newValue == value && newSeen == seen) return;
    value = newValue;
    seen = std::clamp(newSeen, 0.1f, 1.0f);  // a handle that a finger can find
    if (!handle) return;
    handle->Owner().SetActive(seen < 1);
    Vector2 low(0), high(1);
    // With value 0.5 and seen 0.2, the handle spans 0.4 to 0.6.
    low[vertical] = std::clamp(value, 0.0f, 1.0f) * (1 - seen);
    high[vertical] = low[vertical] + seen;
    handle->SetAnchors(low, high);
}

bool ScrollBar::Takes(PointerEvent::Kind kind) const {
    return kind == PointerEvent::Kind::Down || kind == PointerEvent::Kind::Drag;
}

// The handle's middle comes under the finger.
void ScrollBar::OnPointer(const PointerEvent& event) {
    const auto place = PlaceOn(Owner(), event.Position);
    // A full bar has no way to go, and 1 - seen below would divide by zero.
    if (!place || seen >= 1) return;
    const Rect room = Owner().Rect()->LocalRect();
    const float part = ((*place - room.Min) / room.Size())[vertical];
    SetValue((part - seen / 2) / (1 - seen));
}

}  // namespace Platform
