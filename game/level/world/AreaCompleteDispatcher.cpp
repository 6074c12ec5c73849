/*
 * Registers the component type AreaCompleteDispatcher with the scene system.
 */
#include "level/world/AreaCompleteDispatcher.h"

#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AreaCompleteDispatcher)

}  // namespace Game
