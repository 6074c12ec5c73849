#include "game/players/account/ParentPageCanvasController.h"

#include "engine/services/config/Properties.h"
#include "platform/devices/Browser.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ParentPageCanvasElements)

void ParentPageCanvasController::SetupUI() {
    if (Engine::Properties::Get().HasWebService()) return;
    Platform::Object& button = elements->GoToWebsiteButton->Owner();
    button.SetActive(false);
    auto& panel = *button.Parent()->Rect();
    panel.SetSize(panel.Size() - Platform::Vector2(0, button.Rect()->Size().y));
}

void ParentPageCanvasController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { Deactivate(); });
    AddButtonListener(elements->GoToWebsiteButton, [this] { GoToWebsite(); });
}

void ParentPageCanvasController::GoToWebsite() {
    Platform::Browser::Get().Open(Engine::Properties::Get().WebServiceUrl + PARENT_DASHBOARD_URL);
    Deactivate();
}

}  // namespace Game
