/*
 * Once its clip has ended, it is switched off, not destroyed.
 */
#include "game/level/pickups/SmashyRockKey.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SmashyRockKey)

void SmashyRockKey::OnPickedUpEnded() {
    Owner().SetActive(false);
}

}  // namespace Game
