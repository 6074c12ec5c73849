#include "game/level/screens/PlayerInventoryCanvasController.h"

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
    elements->OnPopoutClicked += Bind(this, [this] {
        SetInventoryVisible(!isExpanded, false);
        OnBagClicked.Raise();
    });
    elements->OnCameraClicked += Bind(this, [this] {
        SetInventoryVisible(false, true);
        OnCameraClicked.Raise();
    });
    elements->AddInventorySlots();
    UpdateContent();
    Bag().OnItemAddedToPlayerInventory += Bind(this, [this](const InventoryProductDefinition&) { UpdateContent(); });
    Bag().OnActivationStateChange += Bind(this, [this](const Product&) { ShowActivation(); });
    Bag().OnPlayerInventoryItemsUpdate += Bind<&PlayerInventoryCanvasController::UpdateContent>(this);
}

// --- What is in it ---

void PlayerInventoryCanvasController::UpdateContent() {
    elements->UpdateContent(AsGameManager(gameManager), Bind<&PlayerInventoryCanvasController::HandleInventoryItemClicked>(this));
    ShowActivation();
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
    for (const auto& slot : elements->inventoryItemSlots)
        if (!slot->HoldsConsumable)
            slot->SetIconSelected(slot->InventoryItemView && Bag().ItemActivated(slot->InventoryItemView->IconType));
}

// --- Opening and closing ---

void PlayerInventoryCanvasController::SetInventoryVisible(bool isVisible, bool instantly) {
    AbortAnimations();  // of the other way: it would end last
    isExpanded = isVisible;
    elements->SetAnimationState(true);
    if (isVisible) elements->FadeSelectedAbilityIcon(false);
    const float duration = instantly ? 0 : elements->ANIMATION_DURATION, target = isVisible ? 1 : 0;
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
