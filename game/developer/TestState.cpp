#include "game/developer/TestState.h"

#include "game/ui/UICanvasNames.h"

namespace Game {

REGISTER_GAME_STATE(TestState)

std::shared_ptr<Engine::TaskChain> TestController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->Add(CreateLoadAssetsTask({UICanvasNames::TestScreen}));
    chain->AddFunctionCallTask([this] { InstantiateRootElement(UICanvasNames::TestScreen); });
    return chain;
}

}  // namespace Game
