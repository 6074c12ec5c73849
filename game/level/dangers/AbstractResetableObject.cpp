/*
 * Registers the base of whatever a checkpoint can put back.
 */
#include "game/level/dangers/AbstractResetableObject.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AbstractResetableObject)

}  // namespace Game
