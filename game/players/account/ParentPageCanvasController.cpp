#include "game/players/account/ParentPageCanvasController.h"

#include "engine/services/config/Properties.h"
#include "platform/devices/Browser.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ParentPageCanvasElements)

void ParentPageCanvasController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { Deactivate(); });
    elements->GoToWebsiteButton->Owner().SetActive(Engine::Properties::Get().HasWebService());
    AddButtonListener(elements->GoToWebsiteButton, [this] { GoToWebsite(); });
}

void ParentPageCanvasController::GoToWebsite() {
    Platform::Browser::Get().Open(Engine::Properties::Get().WebServiceUrl + PARENT_DASHBOARD_URL);
    Deactivate();
}

}  // namespace Game
