#include "game/inventory/InventoryCanvasElements.h"

#include <algorithm>

#include "engine/framework/utils/EngineUtils.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(InventoryCanvasElements)

static Platform::Object& Place(const Platform::Object& source, Platform::Object& parent) {
    Platform::Object& made = source.Clone();
    made.SetParent(&parent, Platform::KeepPose::Local);
    made.SetActive(true);
    return made;
}

void InventoryCanvasElements::HandleStateChange() {
    isAnimatingContainer = false;
    CurrentState = CurrentState == PopoutState::Closed ? PopoutState::Open : PopoutState::Closed;
}

void InventoryCanvasElements::AddInventorySlots() {
    for (int i = 0; i < TOP_ROW_SLOT_COUNT + BOTTOM_ROW_SLOT_COUNT; ++i) {
        const bool holdsConsumable = i >= TOP_ROW_SLOT_COUNT;
        const auto& row = holdsConsumable ? bottomSlotsRow : topSlotsRow;
        auto* slot = Place(templateInventoryItemSlot->Owner(), row->Owner()).Get<InventoryItemSlot>();
        slot->HoldsConsumable = holdsConsumable;
        inventoryItemSlots.push_back(slot);
    }
}

void InventoryCanvasElements::UpdateContent(const GameManager& game,
                                            const Platform::Callback<void(InventoryItemView::ItemType)>& onClicked) {
    for (const auto& slot : inventoryItemSlots)
        if (slot->InventoryItemView) std::exchange(slot->InventoryItemView, nullptr)->Owner().Destroy();
    for (const InventoryManager::Entry& entry : game.InventoryManager->GetPlayerInventoryItems()) {
        const auto* definition = game.InventoryProductDefinitionManager->GetItemDefinitionById(entry->ID);
        const auto slot = std::ranges::find_if(inventoryItemSlots, [&](const auto& candidate) {
            return candidate->HoldsConsumable == definition->ConsumableItem && !candidate->InventoryItemView;
        });
        if (slot == inventoryItemSlots.end()) continue;
        InventoryItemView::ItemType type = {};
        Engine::EngineUtils::ParseEnum(definition->Type, type);
        auto* view = Place(*templateButton, (*slot)->Owner()).Get<InventoryItemView>();
        view->Setup(*entry, onClicked, inventoryIconsConfig->IconOf(definition->Type), definition->ConsumableItem, type);
        (*slot)->InventoryItemView = view;
    }
}

}  // namespace Game
