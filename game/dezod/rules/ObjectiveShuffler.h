#pragma once

#include "engine/framework/game/AbstractController.h"

namespace Game::Dezod {

class ObjectiveEventDispatcher;

// After each flight the orange pegs that are left give their colour to others.
class ObjectiveShuffler : public Engine::AbstractController {
public:
    static constexpr float DELAY_INTERVAL = 0.05f;  // seconds between two that become orange

    using AbstractController::AbstractController;

    void Shuffle(const Platform::Object& level);
    // Those that still wait become orange at once: a firebug could hit them before their turn, and the level would never end.
    void Finish();
    void GameUpdate(float dt) override;

private:
    void ActivateNext();

    float delayTimer = 0;  // seconds since the last one
    std::vector<Platform::Ref<ObjectiveEventDispatcher>> queuedObjects;
    bool assign = false;
};

}  // namespace Game::Dezod
