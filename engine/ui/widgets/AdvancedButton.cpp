/*
 * Passes pointer events on as events of its own and keeps one held state beside them. Down and Up
 * are raised each time, while pressed and released go through SetPressed, which drops repeats.
 */
#include "engine/ui/widgets/AdvancedButton.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(AdvancedButton)

void AdvancedButton::OnPointer(const Platform::PointerEvent& event) {
    using Kind = Platform::PointerEvent::Kind;
    Button::OnPointer(event);
    switch (event.What) {
        case Kind::Down: OnButtonDown.Raise(); return SetPressed(true);
        case Kind::Up: OnButtonUp.Raise(); return SetPressed(false);
        case Kind::Enter: return OnButtonEnter.Raise();
        case Kind::Exit: return OnButtonExit.Raise();
        default: return;
    }
}

void AdvancedButton::OnRunningChanged() {
    Button::OnRunningChanged();
    if (!Running()) SetPressed(false);
}

void AdvancedButton::SetPressed(bool pressed) {
    // The state is stored before the event is raised, so a handler that leads back here finds the
    // new one.
    if (std::exchange(isButtonPressed, pressed) == pressed) return;
    (pressed ? OnButtonPressed : OnButtonReleased).Raise();
}

}  // namespace Engine
