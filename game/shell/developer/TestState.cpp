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

std::shared_ptr<Engine::TaskChain> TestState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    testController = &CreateController<TestController>();
    chain->Add(testController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> TestState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(testController->GetActivationTasks());
    return chain;
}

}  // namespace Game
