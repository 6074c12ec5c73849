#pragma once

#include "engine/framework/world/AbstractWorldController.h"

namespace Game {

// The beams round the spire are as high as there is light.
class SpireLightBeamController : public Engine::AbstractWorldController {
public:
    using AbstractWorldController::AbstractWorldController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

    // Those of the scene; the last one is the main beam.
    static const std::vector<Platform::Object*>& Beams(const Engine::World& world);
    static void SetHeight(const Engine::World& world, float height);  // 0 dark, 1 full light
};

}  // namespace Game
