#include "game/players/account/ParentPageCanvasController.h"

#include "engine/services/config/Properties.h"
#include "game/ui/UICanvasNames.h"
#include "platform/devices/Browser.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using UICanvasNames::ParentPageCanvas;

REGISTER_COMPONENT(ParentPageCanvasElements)

std::shared_ptr<Engine::TaskChain> ParentPageCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({ParentPageCanvas}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void ParentPageCanvasController::SetupUI() {
    const auto& elements = *InstantiateRootElement(ParentPageCanvas).Get<ParentPageCanvasElements>();
    elements.CloseButton->Clicked += Platform::Bind<&ParentPageCanvasController::Deactivate>(this);
    elements.GoToWebsiteButton->Clicked += Platform::Bind<&ParentPageCanvasController::GoToWebsite>(this);
}

void ParentPageCanvasController::GoToWebsite() {
    Platform::Browser::Get().Open(Engine::Properties::Get().WebServiceUrl + PARENT_DASHBOARD_URL);
    Deactivate();
}

}  // namespace Game
