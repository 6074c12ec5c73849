#pragma once

#include "engine/framework/game/AbstractCanvasController.h"

namespace Game {

// The pause menu. While it is open, the level's time stands; every way out of it lets the time run again first.
class VuvPauseController : public Engine::AbstractCanvasController {
public:
    // Bubbled upward, for the state that hosts the level.

    VuvPauseController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

    void SetPaused(bool pause);

private:
    void WireButtons();
    void Restart();
    void Checkpoint();
    void ToDistrictMap();

    bool exitButtonActive = false;  // not in the first phases of the tutorial
};

}  // namespace Game
