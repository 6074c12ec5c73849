#pragma once

#include "engine/framework/world/AbstractWorldController.h"

namespace Game {

// The view rests, then glides to the spire, between two points of the scene.
class SpireCameraAnimationController : public Engine::AbstractWorldController {
public:
    using AbstractWorldController::AbstractWorldController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    void GameUpdate(float dt) override;

private:
    void Setup();

    float delayTimeElapsed = 0, animationTimeElapsed = 0;  // seconds
    Platform::Ref<Platform::Object> cameraTarget, cameraStart, cameraEnd;
};

}  // namespace Game
