#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "game/hall/TimelineCanvasController.h"

namespace Game {

// The hall of memory's screen without the hall.
class TimelineState : public Engine::AbstractGameState {
public:
    TimelineState(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;  // TimelineStateArgs or none

private:
    Platform::Ref<TimelineCanvasController> timelineCanvasController;
};

}  // namespace Game
