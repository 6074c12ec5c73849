#include "game/level/pickups/InventoryItemKey.h"

#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(InventoryItemKey)

void InventoryItemKey::OnPickedUp() {
    if (IsPickedUp()) return;
    AnimatedPickup::OnPickedUp();
    VUVManager::Instance()->Player->PickupItem(itemKey);
}

void InventoryItemKey::OnPickedUpEnded() {
    Owner().SetActive(false);
}

}  // namespace Game
