#pragma once

#include <utility>

#include "platform/screen/Control.h"

namespace Platform {

class RectTransform;

// Shows which part of something larger is seen, and lets a finger choose another. Its handle lies in its own rectangle.
class ScrollBar : public Control {
public:
    Ref<RectTransform> handle;
    bool vertical = true;

    float Value() const { return value; }  // 0 to 1, from the left or the bottom
    void SetValue(float newValue);         // its view follows in the same frame

    // What its view shows: the place, and the part that is seen, 0 to 1; all of it hides the handle.
    void Show(float newValue, float newSeen);
    // Whether a finger or SetValue has moved it since the last call.
    bool TakeMove() { return std::exchange(moved, false); }

    bool Takes(PointerEvent::Kind kind) const override;
    void OnPointer(const PointerEvent& event) override;

    COMPONENT(ScrollBar, Control, handle, vertical)

private:
    float value = 0, seen = 1;
    bool moved = false;
};

}  // namespace Platform
