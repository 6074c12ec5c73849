/*
 * Wires the two buttons of the update notice, then logs and fades the page in. One button fades it
 * out and closes it, the other opens the store's page.
 */
#include "engine/ui/pages/UpdateClientCanvasController.h"

#include "engine/services/config/Properties.h"
#include "platform/devices/Browser.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(UpdateClientCanvasElements)

void UpdateClientCanvasController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { Close(); });
    AddButtonListener(elements->UpdateButton, [this] { HandleUpdateClicked(); });
    LogScreenLoaded();
    FadeIn();
}

void UpdateClientCanvasController::Close() {
    // The event and the deactivation wait for the fade to finish.
    FadeOut(Platform::Bind(this, [this] {
        BubbleEventUp(EXIT_UPDATE_WARNING);
        Deactivate();
    }));
}

void UpdateClientCanvasController::HandleUpdateClicked() {
    // Does not close the notice, which stays until CloseButton is pressed.
    Platform::Browser::Get().Open(Properties::Get().StoreUrl);
}

}  // namespace Engine
