#pragma once

#include "framework/game/AbstractGameState.h"

namespace Game {

class VuvSelectorController;

// The choice of a story.
class DavidUdezuState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    Platform::Ref<VuvSelectorController> vuvSelectorController;
};

}  // namespace Game
