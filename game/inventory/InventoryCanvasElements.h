#pragma once

#include "game/inventory/InventoryIcons.h"
#include "game/inventory/InventoryItemView.h"
#include "game/ui/PopoutState.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/OpacityGroup.h"

namespace Game {

class GameManager;

// What the bag of a level and the chest at home share: two rows of places that open and close, tools above and things to use up below.
// Whoever moves them calls HandleStateChange at the end.
class InventoryCanvasElements : public Platform::Component {
public:
    static constexpr float ANIMATION_DURATION = 0.2f;  // seconds, to open and to close
    static constexpr int TOP_ROW_SLOT_COUNT = 5, BOTTOM_ROW_SLOT_COUNT = 6;

    Platform::Ref<Platform::OpacityGroup> content;
    Platform::Ref<Platform::RectTransform> slotsContainer, topSlotsRow, bottomSlotsRow;
    Platform::Ref<InventoryItemSlot> templateInventoryItemSlot;
    Platform::Ref<Platform::Object> templateButton;  // with an InventoryItemView
    std::shared_ptr<const InventoryIcons> inventoryIconsConfig;

    PopoutState CurrentState = PopoutState::Closed;
    bool isAnimatingContainer = false;
    std::vector<Platform::Ref<InventoryItemSlot>> inventoryItemSlots;

    void SetAnimationState(bool isAnimating) { isAnimatingContainer = isAnimating; }
    void HandleStateChange();
    void SetDefaultState() { CurrentState = PopoutState::Closed; }

    void AddInventorySlots();
    // What the player owns, each in the first free place of its row. What finds none stays in the inventory alone.
    void UpdateContent(const GameManager& game, const Platform::Callback<void(InventoryItemView::ItemType)>& onClicked);

    void OnCreated() override { inventoryIconsConfig = InventoryIcons::Load(); }

    COMPONENT(InventoryCanvasElements, Platform::Component, content, slotsContainer, topSlotsRow, bottomSlotsRow, templateInventoryItemSlot,
              templateButton)
};

}  // namespace Game
