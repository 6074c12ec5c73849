/*
 * Hands the tool over as the pickup is taken, without waiting for the clip to end.
 */
#include "game/level/pickups/InventoryItemKey.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(InventoryItemKey)

void InventoryItemKey::OnPickedUp() {
    AnimatedPickup::OnPickedUp();
    PickupAndActivate(itemKey);
}

void InventoryItemKey::OnPickedUpEnded() {
    Owner().SetActive(false);
}

}  // namespace Game
