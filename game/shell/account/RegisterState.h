#pragma once

#include "framework/game/AbstractGameState.h"

namespace Game {

class RegistrationScreenController;

// Where a guest becomes a registered player.
class RegisterState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    Platform::Ref<RegistrationScreenController> registerController;
};

}  // namespace Game
