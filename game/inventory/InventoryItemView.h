#pragma once

#include "game/data/definitions/ContentDefines.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/Text.h"

namespace Engine {
class InventoryEntry;
}

namespace Game {

// One tool in the bag: a picture to tap, with the number that is left where it is used up.
class InventoryItemView : public Platform::Component {
public:
    using ItemType = ContentDefines::PlayerInventoryItemTypes;

    Platform::Ref<Platform::Object> disabledOverlay;
    Platform::Ref<Platform::Button> iconButton;
    Platform::Ref<Platform::Image> iconImage;
    Platform::Ref<Platform::Text> countText;

    ItemType IconType = ItemType::SlingShot;

    void Setup(const Engine::InventoryEntry& item, Platform::Callback<void(ItemType)> iconSelectCallback,
               std::shared_ptr<Platform::Sprite> iconSprite, bool isConsumable, ItemType iconType);
    void Enable() { SetUsable(true); }
    void Disable() { SetUsable(false); }

    COMPONENT(InventoryItemView, Platform::Component, disabledOverlay, iconButton, iconImage, countText)

private:
    void SetUsable(bool usable);
};

// A place in the bag.
class InventoryItemSlot : public Platform::Component {
public:
    bool HoldsConsumable = false;
    Platform::Ref<Game::InventoryItemView> InventoryItemView;  // none: the place is free
    Platform::Ref<Platform::Object> selectionIndicator;

    void SetIconSelected(bool selected);

    COMPONENT(InventoryItemSlot, Platform::Component, HoldsConsumable, InventoryItemView, selectionIndicator)
};

}  // namespace Game
