/*
 * Raises Clicked on a click if the button is interactable once Selectable has handled the event.
 */
#include "platform/screen/Button.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Button)

void Button::OnPointer(const PointerEvent& event) {
    Selectable::OnPointer(event);
    if (event.What == PointerEvent::Kind::Click && IsInteractable()) Clicked.RaiseToAll();
}

}  // namespace Platform
