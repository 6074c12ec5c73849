/*
 * Loads the authorization canvas and then instantiates it, keeping its elements for later. The
 * order matters, because the second task builds from the asset that the first one loads.
 * HandleContactingServerOver reads those elements, so the chain must have run before it.
 */
#include "shell/AuthorizationCanvasController.h"

#include "scene/Object.h"
#include "scene/RegisterComponent.h"
#include "ui/tables/UICanvasNames.h"

namespace Game {

REGISTER_COMPONENT(AuthorizationCanvasElements)

std::shared_ptr<Engine::TaskChain> AuthorizationCanvasController::GetInitialisationTasks(Engine::Data initData) {
    using Engine::UICanvasNames::AuthorizationCanvas;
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
