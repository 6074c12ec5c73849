#pragma once

#include "framework/game/AbstractGameState.h"

namespace Game {

class OlvaneMapCanvasController;

// The city: from here every way begins.
class OlvaneMapState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    Platform::Ref<OlvaneMapCanvasController> map;
};

}  // namespace Game
