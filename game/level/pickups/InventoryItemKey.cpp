#include "game/level/pickups/InventoryItemKey.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(InventoryItemKey)

void InventoryItemKey::OnPickedUp() {
    if (IsPickedUp()) return;
    AnimatedPickup::OnPickedUp();
    PickupAndActivate(itemKey);
}

void InventoryItemKey::OnPickedUpEnded() {
    Owner().SetActive(false);
}

}  // namespace Game
