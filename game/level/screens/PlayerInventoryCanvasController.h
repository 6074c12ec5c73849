#pragma once

#include <vector>

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/data/inventory/InventoryManager.h"

namespace Game {

class InventoryItemSlot;
class PlayerInventoryCanvasElements;

// The player's bag in a level: a button that opens two rows, tools above and things to use up below. A tap takes a tool into the hand or
// puts it back.
class PlayerInventoryCanvasController : public Engine::AbstractCanvasController {
public:
    static constexpr float ANIMATION_DURATION = 0.2f;  // seconds, to open and to close
    static constexpr int TOP_ROW_SLOT_COUNT = 5, BOTTOM_ROW_SLOT_COUNT = 6;

    using AbstractCanvasController::AbstractCanvasController;

    Platform::Event<> OnCameraClicked;  // it has closed by then

    void SetInventoryVisible(bool isVisible, bool instantly);
    void ShowInventoryButton(bool state);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

private:
    using ItemType = ContentDefines::PlayerInventoryItemTypes;

    InventoryManager& Bag() const;
    void SetupUI();
    void AddInventorySlots(int count, bool holdsConsumable);
    void UpdateContent();
    void AddInventoryIcon(const InventoryManager::Entry& entry);
    void HandleInventoryItemClicked(ItemType type);
    void ShowActivation();
    void HandleInventoryVisibleChanged(bool isVisible);

    Platform::Ref<PlayerInventoryCanvasElements> elements;
    std::vector<Platform::Ref<InventoryItemSlot>> inventoryItemSlots;
    bool isExpanded = false;
    bool showIconOnHide = false;  // the tool in the hand is shown beside the closed bag
};

}  // namespace Game
