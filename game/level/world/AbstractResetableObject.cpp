/*
 * Registers the component type AbstractResetableObject with the scene system.
 */
#include "level/world/AbstractResetableObject.h"

#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AbstractResetableObject)

}  // namespace Game
