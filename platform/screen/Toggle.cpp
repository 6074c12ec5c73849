/*
 * Flips a state on a click and keeps the mark and the listeners in step through SetOn.
 */
#include "platform/screen/Toggle.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Toggle)

void Toggle::SetOn(bool value) {
    const bool changes = std::exchange(on, value) != value;
    if (mark) mark->SetActive(on);
    if (changes) Changed.Raise(on);
}

void Toggle::OnCreated() {
    // The value stays the same, so this sets the mark without raising Changed.
    SetOn(on);
}

void Toggle::OnPointer(const PointerEvent& event) {
    Selectable::OnPointer(event);
    if (event.What == PointerEvent::Kind::Click && IsInteractable()) SetOn(!on);
}

}  // namespace Platform
