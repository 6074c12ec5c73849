#pragma once

#include "engine/framework/input/InputState.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Control.h"

namespace Engine {

// A finger that isn't there: a mark to be drawn about with the mouse. A tap sets it down on the screen, the next one lifts it.
class DebugTouch : public Platform::Control {
public:
    static constexpr int NONE = 0;

    bool isTouchActive = false;
    int fingerID = NONE;  // while the game has it as a touch

    bool Takes(Platform::PointerEvent::Kind kind) const override;
    void OnPointer(const Platform::PointerEvent& event) override;
    COMPONENT(DebugTouch, Platform::Control)
};

// For developers who have a mouse: pretends more fingers. The world takes them for touches, screens don't.
class TouchDebugger : public Platform::Component {
public:
    void AddTouch();  // in the middle of the screen, lifted
    // Adds its own touches to the device's, and keeps the world from those that only move a mark.
    void PopulateInput(InputState& input);
    COMPONENT(TouchDebugger, Platform::Component)

private:
    int nextTouchId = 100;  // no device counts so far
    Platform::Ref<Platform::Canvas> canvas;
};

}  // namespace Engine
