#include "game/inventory/InventoryItemView.h"

#include "engine/services/commerce/Inventory.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(InventoryItemView)
REGISTER_COMPONENT(InventoryItemSlot)

void InventoryItemView::Setup(const Engine::InventoryEntry& item, Platform::Callback<void(ItemType)> iconSelectCallback,
                              std::shared_ptr<Platform::Sprite> iconSprite, bool isConsumable, ItemType iconType) {
    IconType = iconType;
    Owner().Name = ContentDefines::NameOf(iconType);  // play scripts find it by that
    iconButton->Owner().SetActive(true);
    iconImage->Sprite = std::move(iconSprite);
    iconButton->Clicked += Platform::Bind(this, [this, select = std::move(iconSelectCallback)] { select(IconType); });
    countText->Owner().SetActive(isConsumable);
    if (isConsumable) countText->text = std::to_string(item.Qty);
}

void InventoryItemView::SetUsable(bool usable) {
    iconButton->Owner().SetActive(usable);
    disabledOverlay->SetActive(!usable);
}

void InventoryItemSlot::SetIconSelected(bool selected) {
    selectionIndicator->SetActive(selected);
}

}  // namespace Game
