/*
 * Puts the registration screen's tasks behind the state's own, for initialisation and for
 * activation. The controller is created as the first chain is built, so the activation chain can
 * be asked for only after that.
 */
#include "shell/account/RegisterState.h"

#include "shell/account/RegistrationScreenController.h"

namespace Game {

REGISTER_GAME_STATE(RegisterState)

std::shared_ptr<Engine::TaskChain> RegisterState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    registerController = &CreateController<RegistrationScreenController>();
    chain->Add(registerController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> RegisterState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(registerController->GetActivationTasks());
    return chain;
}

}  // namespace Game
