/*
 * Registers the profile's head and its tabs as scene components.
 */
#include "game/unopened/VaZuridIVEProfileElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VaZuridIVEProfileTabElements)
REGISTER_COMPONENT(VaZuridIVEProfileElements)

}  // namespace Game
