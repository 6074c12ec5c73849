/*
 * Builds the task chains that bring up the shop: the base state's tasks, then the scene, then the
 * screen's own. Activation uses the controller made during initialisation, so it has to come
 * second.
 */
#include "game/shop/RevivurShopState.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/shop/RevivurShopCanvasController.h"

namespace Game {

REGISTER_GAME_STATE(RevivurShopState)

std::shared_ptr<Engine::TaskChain> RevivurShopState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    chain->Add(std::make_shared<Engine::LoadSceneTask>(ContentDefines::SceneNames::OLVANE_SHOP));
    // Made while the chain is still being put together, so its constructor cannot count on the
    // scene.
    revivurCanvasController = &CreateController<RevivurShopCanvasController>();
    chain->Add(revivurCanvasController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> RevivurShopState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(revivurCanvasController->GetActivationTasks());
    return chain;
}

}  // namespace Game
