#pragma once

#include "engine/framework/game/AbstractController.h"

namespace Game::Dezod {

class PegHealth;

// The combo: pegs that have lost their last life wait here, and go one after another when no further one has joined them for a while, or
// when the firebug's flight is over.
class PegRemover : public Engine::AbstractController {
public:
    static constexpr float DELAY_INTERVAL = 0.05f;  // seconds between two of them

    using AbstractController::AbstractController;

    Platform::Event<> OnQueuedObject;  // for each that joins
    Platform::Event<> OnQueuedObjectsDestroyed;

    void QueueObject(PegHealth& peg, float quietTime);  // the quiet time of the last one counts
    void DestroyObjects();
    void GameUpdate(float dt) override;

private:
    float delayTimer = 0, delay = 0;  // seconds since the last one joined, and until the combo ends
    std::vector<Platform::Ref<PegHealth>> queuedObjects;
};

}  // namespace Game::Dezod
