/*
 * Switches its object off when the pick-up has ended.
 */
#include "level/world/SmashyRockKey.h"

#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SmashyRockKey)

void SmashyRockKey::OnPickedUpEnded() {
    Owner().SetActive(false);
}

}  // namespace Game
