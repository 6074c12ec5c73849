/*
 * Collect destroys the whole object, not just this component.
 */
#include "game/level/pickups/HiddenObject.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(HiddenObject)

void HiddenObject::Collect() {
    Owner().Destroy();
}

}  // namespace Game
