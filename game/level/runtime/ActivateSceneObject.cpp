/*
 * Registers the component, whose methods all stand in the header.
 */
#include "game/level/runtime/ActivateSceneObject.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ActivateSceneObject)

}  // namespace Game
