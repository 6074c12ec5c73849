/*
 * Registers the gate that opens on the Slingshot action, with "Open".
 */
#include "game/level/actions/items/SlingShotGateInventoryKeyedTSA.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SlingShotGateInventoryKeyedTSA)

}  // namespace Game
