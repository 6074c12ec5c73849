#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Game {

class CarouselController;
class TimelineCanvasController;

// The hall of memory: a child turns a ring of Bible stories, an arm fetches a scroll, and it is read.
class HallOfMemoryState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;  // TimelineStateArgs or none
    void Deactivate() override;

private:
    Platform::Ref<CarouselController> carouselController;
    Platform::Ref<TimelineCanvasController> timelineCanvasController;
};

}  // namespace Game
