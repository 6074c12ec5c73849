#include "level/screens/DavidUdezuState.h"

#include "level/screens/VuvSelectorController.h"

namespace Game {

REGISTER_GAME_STATE(DavidUdezuState)

std::shared_ptr<Engine::TaskChain> DavidUdezuState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    vuvSelectorController = &CreateController<VuvSelectorController>();
    chain->Add(vuvSelectorController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> DavidUdezuState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(vuvSelectorController->GetActivationTasks());
    return chain;
}

}  // namespace Game
