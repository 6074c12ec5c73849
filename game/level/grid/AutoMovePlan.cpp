#include "game/level/grid/AutoMovePlan.h"

namespace Game {

std::optional<AutoMoveStep> AutoMovePlan::PopStep() {
    if (steps.empty()) return {};
    const AutoMoveStep first = steps.front();
    steps.pop_front();
    return first;
}

}  // namespace Game
