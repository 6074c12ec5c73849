#pragma once

#include "platform/scene/BoundEvent.h"
#include "platform/screen/Control.h"

namespace Platform {

class RectTransform;
class ScrollBar;

// Lets a finger move what is larger than its window. Put a Mask on the window.
class ScrollView : public Control {
public:
    static constexpr float PULL = 0.5f;       // past an edge the content follows this part of the finger's way
    static constexpr float SLOWING = 0.135f;  // what is left of the speed after a second of gliding
    static constexpr float WHEEL_STEP = 120;  // units a notch

    Ref<RectTransform> content;
    Ref<RectTransform> window;  // none: its own element
    bool horizontal = false, vertical = true;
    bool inertia = true;
    float elasticity = 0.1f;  // seconds, roughly, that it takes to spring back
    Ref<ScrollBar> horizontalBar, verticalBar;
    BoundEvent Dragged, DragEnded;

    // 0 (left, bottom) to 1: the content hidden on that side / all that is hidden; 0 when the content fits.
    float Position(int axis) const;
    void SetPosition(int axis, float position);
    Vector2 Velocity = {0, 0};                                 // of the content, units a second; up is positive
    Vector2 FingerPosition() const { return fingerPosition; }  // of the drag, in pixels

    void OnLate() override;
    bool Takes(PointerEvent::Kind kind) const override;
    void OnPointer(const PointerEvent& event) override;

    COMPONENT(ScrollView, Control, content, window, horizontal, vertical, inertia, elasticity, horizontalBar, verticalBar, Dragged,
              DragEnded)

private:
    // How the content lies in the window along an axis, counted from the left or the top.
    struct Lie {
        float Shift;  // of the content's first edge; what is legal lies between the next two
        float Least, Most;
        float Excess;  // how much larger the content is than the window; 0 when it fits
        float Seen;    // part of the content
    };
    Lie LieAlong(int axis) const;
    void MoveBy(int axis, float way);
    void Drag(const PointerEvent& event);
    void Glide(int axis, float seconds);
    void MeetBar(int axis, ScrollBar* bar);
    bool Scrolls(int axis) const { return content && (axis == 0 ? horizontal : vertical); }
    const RectTransform& Window() const;

    bool dragging = false;
    int draggedBy = 0;                // this finger alone, until it lifts
    Vector2 finger = {0, 0};          // its last place on the window,
    Vector2 fingerPosition = {0, 0};  // and on the screen
    Vector2 pull = {0, 0};            // where the content would lie if there were no edges
};

}  // namespace Platform
