/*
 * Registers the game manager as a component type in one translation unit.
 */
#include "support/TinyGame.h"

#include "platform/scene/RegisterComponent.h"

REGISTER_COMPONENT(TinyGameManager)
