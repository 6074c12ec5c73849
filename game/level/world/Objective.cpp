/*
 * Registers Objective as a component and does nothing else.
 */
#include "level/world/Objective.h"

#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(Objective)

}  // namespace Game
