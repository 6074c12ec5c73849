/*
 * Moves the orange colour to randomly chosen pegs that are still alive. Shuffle takes the colour
 * from all of them at once and queues as many new ones; GameUpdate then lights the queue one by
 * one, and Finish lights the rest without waiting. The queue holds references, so a peg that has
 * gone in the meantime is skipped.
 */
#include "game/dezod/rules/ObjectiveShuffler.h"

#include <algorithm>

#include "game/dezod/pegs/ObjectiveEventDispatcher.h"
#include "game/dezod/pegs/PegHealth.h"
#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"

namespace Game::Dezod {

static bool CanBeOrange(const ObjectiveEventDispatcher& dispatcher) {
    const auto* health = dispatcher.Owner().Get<PegHealth>();
    return health && health->IsAlive() && dispatcher.eventType == EventType::DestroyOrangePeg;
}

void ObjectiveShuffler::Shuffle(const Platform::Object& level) {
    std::vector<ObjectiveEventDispatcher*> eligible = level.GetAllBelow<ObjectiveEventDispatcher>();
    std::erase_if(eligible, [](const auto* dispatcher) { return !CanBeOrange(*dispatcher); });
    // Counted before the colour is taken away, as afterwards the number would be lost.
    const auto current = std::ranges::count_if(eligible, [](const auto* dispatcher) { return dispatcher->Active; });
    for (ObjectiveEventDispatcher* dispatcher : eligible) dispatcher->SetActive(false);

    // Pegs still queued from an earlier shuffle keep their place and must not be picked twice.
    // They are inactive and so not in the count: with 3 orange and 2 waiting, 3 picks join the 2
    // and the total stays 5, if enough pegs are eligible.
    std::erase_if(eligible, [&](ObjectiveEventDispatcher* dispatcher) { return std::ranges::count(queuedObjects, dispatcher) > 0; });
    for (int picks = 0; picks < current && !eligible.empty(); ++picks) {
        const auto pick = eligible.begin() + Platform::Random::Get().Index(static_cast<int>(eligible.size()));
        queuedObjects.push_back(*pick);
        // Taken out so that the next pick can't hit the same peg.
        eligible.erase(pick);
    }
    assign = true;
}

void ObjectiveShuffler::GameUpdate(float dt) {
    AbstractController::GameUpdate(dt);
    if (!assign) return;
    if (!queuedObjects.empty()) {
        delayTimer += Platform::Loop::STEP;
        if (delayTimer / DELAY_INTERVAL >= 1) ActivateNext();
    }
    assign = !queuedObjects.empty();
}

void ObjectiveShuffler::ActivateNext() {
    delayTimer = 0;
    const Platform::Ref<ObjectiveEventDispatcher> next = queuedObjects.front();
    queuedObjects.erase(queuedObjects.begin());
    if (next) next->SetActive(true);
}

void ObjectiveShuffler::Finish() {
    while (!queuedObjects.empty()) ActivateNext();
}

}  // namespace Game::Dezod
