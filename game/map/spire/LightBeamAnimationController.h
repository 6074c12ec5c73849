#pragma once

#include "engine/framework/world/AbstractWorldController.h"
#include "engine/ui/tween/AnimationSequence.h"

namespace Game {

// The beams rise one after the other, and the darkness goes. The main beam still rises when the next step begins.
class LightBeamAnimationController : public Engine::AbstractWorldController {
public:
    using AbstractWorldController::AbstractWorldController;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;

private:
    void Setup();
    void RaiseMainBeam();

    std::shared_ptr<Engine::AnimationSequence> animation;
};

}  // namespace Game
