/*
 * Registers the gate that opens on the Strength action, with "Fall".
 */
#include "game/level/actions/items/StrengthGateIventoryKeyedTSA.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(StrengthGateIventoryKeyedTSA)

}  // namespace Game
