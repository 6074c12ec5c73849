/*
 * Hooks up the warning's one button so that a click deactivates the dialog's controller.
 */
#include "engine/ui/dialogs/LayerCountWarningController.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(LayerCountWarningElements)

void LayerCountWarningController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { Deactivate(); });
}

}  // namespace Engine
