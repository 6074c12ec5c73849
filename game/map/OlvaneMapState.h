#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Game {

class OlvaneMapCanvasController;
class SettingsCanvasController;

// The city: from here every way begins.
class OlvaneMapState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    Platform::Ref<OlvaneMapCanvasController> map;
    Platform::Ref<SettingsCanvasController> settings;
};

}  // namespace Game
