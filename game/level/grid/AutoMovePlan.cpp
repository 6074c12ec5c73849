/*
 * Hands out a plan's steps from the front, each once, and disposes of what is left along with its
 * bubble.
 */
#include "game/level/grid/AutoMovePlan.h"

#include "game/level/actions/ContextSensitiveButton.h"
#include "platform/scene/Object.h"

namespace Game {

std::optional<AutoMoveStep> AutoMovePlan::PopStep() {
    if (steps.empty()) return {};
    const AutoMoveStep first = steps.front();
    steps.pop_front();
    return first;
}

void AutoMovePlan::Dispose() {
    steps.clear();
    if (Button) Button->Owner().Destroy();
}

}  // namespace Game
