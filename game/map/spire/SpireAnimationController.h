#pragma once

#include <deque>
#include <functional>

#include "engine/framework/world/AbstractWorldController.h"

namespace Game {

class BlockCanvasController;
class NpcInteractionScreenController;
struct NpcInteractionControllerArgs;

namespace VuvSummaryInteractionArgsFactory {

// The player is asked to light the spire.
std::shared_ptr<NpcInteractionControllerArgs> BuildArgs(std::function<void()> onLightTheSpireClicked);

}  // namespace VuvSummaryInteractionArgsFactory

// The spire gets its light back, step by step: the view glides to it, somebody asks for the light, the beams rise, firebugs come to be
// caught. Each step ends by deactivating itself, which starts the next one.
class SpireAnimationController : public Engine::AbstractWorldController {
public:
    static constexpr Engine::NamedEvent ANIMATION_COMPLETE{"SpireAnimationComplete"};           // global
    static constexpr Engine::NamedEvent<float> REQUEST_LIGHT_INCREASE{"RequestLightIncrease"};  // within so many seconds

    using AbstractWorldController::AbstractWorldController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateNextStep();
    void HandleControllerDeactivated(AbstractController* controller);
    void TurnSpireLightsOff();
    void HandleLightTheSpireClicked();

    std::deque<Platform::Ref<AbstractController>> controllers;  // the steps still to come
    Platform::Ref<NpcInteractionScreenController> vuvSummaryController;
    Platform::Ref<BlockCanvasController> blockCanvasController;
};

}  // namespace Game
