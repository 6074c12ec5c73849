#include "game/level/screens/PlayerInventoryCanvasController.h"

#include <boost/describe/enum_from_string.hpp>

#include "game/level/runtime/VUVAudioManager.h"
#include "game/manager/GameManager.h"

using namespace Engine;
using Platform::Bind;

namespace Game {

static constexpr float SELECTION_VOLUME = 0.5f;

InventoryManager& PlayerInventoryCanvasController::Bag() const {
    return *AsGameManager(gameManager).InventoryManager;
}

void PlayerInventoryCanvasController::SetupUI() {
    elements->OnPopoutClicked += Bind(this, [this] { SetInventoryVisible(!isExpanded, false); });
    elements->OnCameraClicked += Bind(this, [this] {
        SetInventoryVisible(false, true);
        OnCameraClicked.Raise();
    });
    AddInventorySlots(TOP_ROW_SLOT_COUNT, false);
    AddInventorySlots(BOTTOM_ROW_SLOT_COUNT, true);
    UpdateContent();
    Bag().OnItemAddedToPlayerInventory += Bind(this, [this](const InventoryProductDefinition&) { UpdateContent(); });
    Bag().OnActivationStateChange += Bind(this, [this](const Product&) { ShowActivation(); });
    Bag().OnPlayerInventoryItemsUpdate += Bind<&PlayerInventoryCanvasController::UpdateContent>(this);
}

void PlayerInventoryCanvasController::AddInventorySlots(int count, bool holdsConsumable) {
    Platform::Object& row = (holdsConsumable ? elements->bottomSlotsRow : elements->topSlotsRow)->Owner();
    for (int i = 0; i < count; ++i) {
        auto* slot = InstantiateObject(elements->templateInventoryItemSlot->Owner(), &row).Get<InventoryItemSlot>();
        slot->Owner().SetActive(true);
        slot->HoldsConsumable = holdsConsumable;
        inventoryItemSlots.push_back(slot);
    }
}

// --- What is in it ---

void PlayerInventoryCanvasController::UpdateContent() {
    for (const auto& slot : inventoryItemSlots)
        if (slot->InventoryItemView) std::exchange(slot->InventoryItemView, nullptr)->Owner().Destroy();
    for (const InventoryManager::Entry& entry : Bag().GetPlayerInventoryItems()) AddInventoryIcon(entry);
    ShowActivation();
}

// In the first free place of its row; without one it stays in the inventory alone.
void PlayerInventoryCanvasController::AddInventoryIcon(const InventoryManager::Entry& entry) {
    const auto* definition = AsGameManager(gameManager).InventoryProductDefinitionManager->GetItemDefinitionById(entry->ID);
    const auto slot = std::ranges::find_if(inventoryItemSlots, [&](const auto& candidate) {
        return candidate->HoldsConsumable == definition->ConsumableItem && !candidate->InventoryItemView;
    });
    if (slot == inventoryItemSlots.end()) return;
    ItemType type = {};
    boost::describe::enum_from_string(definition->Type.c_str(), type);
    auto* view = InstantiateObject(*elements->templateButton, &(*slot)->Owner()).Get<InventoryItemView>();
    view->Owner().SetActive(true);
    view->Setup(*entry, Bind<&PlayerInventoryCanvasController::HandleInventoryItemClicked>(this),
                elements->inventoryIconsConfig->IconOf(definition->Type), definition->ConsumableItem, type);
    (*slot)->InventoryItemView = view;
}

// --- What is in the hand ---

void PlayerInventoryCanvasController::HandleInventoryItemClicked(ItemType type) {
    if (Bag().ItemActivated(type)) {
        Bag().DeactivateItem();
        showIconOnHide = false;
    } else {
        Bag().ActivateItem(type);
        const std::string name(ContentDefines::NameOf(type));
        const auto& definition = *AsGameManager(gameManager).InventoryProductDefinitionManager->GetItemDefinitionByType(name);
        showIconOnHide = !definition.ConsumableItem;
        if (definition.ConsumableItem) VUVAudioManager::Instance().PlayClip(elements->itemSelectedSFX, SELECTION_VOLUME);
        elements->selectedAbilityIcon->Sprite = definition.AbilityItem ? elements->inventoryIconsConfig->IconOf(name) : nullptr;
    }
    ShowActivation();
    SetInventoryVisible(false, false);
}

void PlayerInventoryCanvasController::ShowActivation() {
    for (const auto& slot : inventoryItemSlots)
        if (!slot->HoldsConsumable)
            slot->SetIconSelected(slot->InventoryItemView && Bag().ItemActivated(slot->InventoryItemView->IconType));
}

// --- Opening and closing ---

void PlayerInventoryCanvasController::SetInventoryVisible(bool isVisible, bool instantly) {
    isExpanded = isVisible;
    elements->SetAnimationState(true);
    if (isVisible) elements->FadeSelectedAbilityIcon(false);
    const float duration = instantly ? 0 : ANIMATION_DURATION, target = isVisible ? 1 : 0;
    auto& movement = CreateParallelAnimationSequence();
    movement.FadeTo(&elements->content->Owner(), duration, target, Ease::SineInOut);
    movement.ScaleX(&elements->slotsContainer->Owner(), duration, 1 - target, target, Ease::SineInOut);
    movement.Play(Bind(this, [this, isVisible] { HandleInventoryVisibleChanged(isVisible); }));
}

void PlayerInventoryCanvasController::HandleInventoryVisibleChanged(bool isVisible) {
    elements->HandleStateChange();
    if (!isVisible && showIconOnHide) elements->FadeSelectedAbilityIcon(true);
}

void PlayerInventoryCanvasController::ShowInventoryButton(bool state) {
    if (elements) elements->Owner().SetActive(state);
}

}  // namespace Game
