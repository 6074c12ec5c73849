#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Game {

class MissionPromptCanvasController;

// One question about a story, by its id (a text).
class PromptState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    Platform::Ref<MissionPromptCanvasController> promptController;
};

}  // namespace Game
