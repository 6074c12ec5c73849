/*
 * Queues pegs, restarts the wait with each new one, and kills them in a staggered row when the
 * wait is over or DestroyObjects is called.
 */
#include "game/dezod/rules/PegRemover.h"

#include "game/dezod/pegs/PegAudio.h"
#include "game/dezod/pegs/PegHealth.h"

namespace Game::Dezod {

void PegRemover::QueueObject(PegHealth& peg, float quietTime) {
    queuedObjects.push_back(&peg);
    delayTimer = 0;
    delay = quietTime;
    OnQueuedObject.Raise();
}

void PegRemover::GameUpdate(float dt) {
    AbstractController::GameUpdate(dt);
    if (queuedObjects.empty()) return;
    delayTimer += dt;
    if (delayTimer / delay >= 1) DestroyObjects();  // a negative delay waits for the end of the flight
}

void PegRemover::DestroyObjects() {
    float killDelay = 0;
    // The queue is emptied before the first Kill, so a peg that joins meanwhile isn't lost. Three
    // pegs get delays of 0.05, 0.1 and 0.15 seconds; one that is gone still uses up its step.
    for (const Platform::Ref<PegHealth>& peg : std::exchange(queuedObjects, {})) {
        killDelay += DELAY_INTERVAL;
        if (peg) peg->Kill(killDelay);
    }
    StandardPegAudio::ResetPitch();
    OnQueuedObjectsDestroyed.Raise();
}

}  // namespace Game::Dezod
