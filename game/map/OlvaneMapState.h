#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Game {

class OlvaneHudController;
class OlvaneMapCanvasController;
struct OutfitInformation;

// The city: from here every way begins.
class OlvaneMapState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void ReleaseLeftovers() override;

private:
    Engine::TaskPointer AskForAwards();
    void HandleAwards(const OutfitInformation& awarded);
    void AddRewardCaches(int amountCaches);
    void CheckFireBugs();

    Platform::Ref<OlvaneMapCanvasController> mapCanvas;
    Platform::Ref<OlvaneHudController> hud;
};

}  // namespace Game
