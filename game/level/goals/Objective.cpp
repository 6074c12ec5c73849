/*
 * Registers the base that reports an objective by id and index.
 */
#include "game/level/goals/Objective.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(Objective)

}  // namespace Game
