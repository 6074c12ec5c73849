/*
 * Registers the gate for brambles, whose behaviour is all in its header and bases.
 */
#include "game/level/actions/items/GlovesGateInventoryKeyedTSA.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(GlovesGateInventoryKeyedTSA)

}  // namespace Game
