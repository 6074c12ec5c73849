/*
 * Destroys its object when collected, instead of switching it off.
 */
#include "level/world/HiddenObject.h"

#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(HiddenObject)

void HiddenObject::Collect() {
    Owner().Destroy();
}

}  // namespace Game
