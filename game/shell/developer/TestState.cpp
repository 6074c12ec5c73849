/*
 * Loads the test canvas and instantiates it on activation, in that order, since the screen is made
 * from the loaded asset.
 */
#include "shell/developer/TestState.h"

#include "ui/tables/UICanvasNames.h"

namespace Game {

REGISTER_GAME_STATE(TestState)

std::shared_ptr<Engine::TaskChain> TestController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->Add(CreateLoadAssetsTask({Engine::UICanvasNames::TestScreen}));
    chain->AddFunctionCallTask([this] { InstantiateRootElement(Engine::UICanvasNames::TestScreen); });
    return chain;
}

}  // namespace Game
