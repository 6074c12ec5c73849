#pragma once

#include "platform/scene/ComponentType.h"
#include "platform/screen/PointerDispatcher.h"

namespace Engine {

// Tells which way a finger is drawn over an element.
class SwipeDetector : public Platform::Component {
public:
    enum class DraggedDirection { Up = 0, Down = 1, Right = 2, Left = 3 };

    Platform::Ref<Platform::PointerDispatcher> trigger;  // whose touches count
    float minDrag = 0;                                   // pixels that a swipe needs
    bool triggersOncePerDrag = false;                    // else a long drag swipes again and again
    bool isEnabled = true;

    Platform::Event<> SwipeUp, SwipeDown, SwipeLeft, SwipeRight;

    void SetEnabled(bool value) { isEnabled = value; }
    void DragStart(const Platform::PointerEvent& event);
    void DragContinue(const Platform::PointerEvent& event);
    static DraggedDirection GetDragDirection(Platform::Vector2 dragVector);  // a diagonal counts as upright

    void OnCreated() override;

    COMPONENT(SwipeDetector, Platform::Component, trigger, minDrag, triggersOncePerDrag, isEnabled)

private:
    void Report();

    Platform::Vector2 dragVector = {0, 0};
    bool tracking = false;
};

}  // namespace Engine
