/*
 * Gives the player an item when picked up, and switches its object off when that has ended.
 */
#include "level/world/InventoryItemKey.h"

#include "level/player/PlayerController.h"
#include "level/runtime/VUVManager.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(InventoryItemKey)

void InventoryItemKey::OnPickedUp() {
    // A second call must not hand out the item again.
    if (IsPickedUp()) return;
    AnimatedPickup::OnPickedUp();
    VUVManager::Instance()->Player->PickupItem(itemKey);
}

void InventoryItemKey::OnPickedUpEnded() {
    Owner().SetActive(false);
}

}  // namespace Game
