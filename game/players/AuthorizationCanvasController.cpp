#include "game/players/AuthorizationCanvasController.h"

#include "game/ui/UICanvasNames.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AuthorizationCanvasElements)

std::shared_ptr<Engine::TaskChain> AuthorizationCanvasController::GetInitialisationTasks(Engine::Data initData) {
    using UICanvasNames::AuthorizationCanvas;
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({AuthorizationCanvas}));
    chain->AddFunctionCallTask([this] { elements = InstantiateRootElement(AuthorizationCanvas).Get<AuthorizationCanvasElements>(); });
    return chain;
}

void AuthorizationCanvasController::HandleContactingServerOver() {
    elements->Owner().Find("Backdrop")->SetActive(false);
    HandleContactingServer();
}

}  // namespace Game
