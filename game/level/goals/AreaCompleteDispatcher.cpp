/*
 * Registers the component that other area endings raise AreaComplete through.
 */
#include "game/level/goals/AreaCompleteDispatcher.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AreaCompleteDispatcher)

}  // namespace Game
