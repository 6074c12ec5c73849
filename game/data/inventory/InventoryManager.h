#pragma once

#include <string>
#include <vector>

#include "engine/services/commerce/Inventory.h"
#include "game/data/definitions/GameDefinitions.h"
#include "platform/core/Event.h"

namespace Engine {
class User;
class Wallet;
}  // namespace Engine

namespace Game {

class GameManager;

// Finds the tools of story levels by id and by kind.
class InventoryProductDefinitionManager {
public:
    explicit InventoryProductDefinitionManager(GameManager& gameManager) : gameManager(gameManager) {}

    using Definition = const InventoryProductDefinition*;  // none when there is no such tool
    Definition GetItemDefinitionById(const std::string& id) const;
    Definition GetItemDefinitionByType(const std::string& itemType) const;
    std::vector<Definition> AllInventoryProductDefinitions() const;
    std::vector<Definition> AllConsumableItems() const;
    int GetPriceByID(const std::string& id) const;
    bool CanAffordItems(const std::string& itemType, int quantity) const;

private:
    GameManager& gameManager;
};

// What the current player owns: everything that adds, uses or removes it goes through here.
class InventoryManager : public Platform::Referable {
public:
    using ItemType = ContentDefines::PlayerInventoryItemTypes;
    using Entry = std::shared_ptr<Engine::InventoryEntry>;

    explicit InventoryManager(GameManager& gameManager) : gameManager(gameManager) {}

    // Of the current player; none while nobody plays.
    Engine::Inventory* InventoryData() const;
    Engine::Wallet* Wallet() const;
    Entry CurrentlyActivatedItem;  // the tool in the player's hand, or none

    Platform::Event<const InventoryProductDefinition&> OnItemAddedToPlayerInventory;
    Platform::Event<> OnPlayerInventoryItemsUpdate;
    Platform::Event<const Engine::Product&> OnActivationStateChange;

    void HandleUserChanged(Engine::User&) { DeactivateItem(); }  // the other player's

    // Saves, unless the item only lasts for a story.
    void AddItems(const std::string& id, int quantity = 1, bool shouldSave = true);
    // Nothing happens when the wallet can't pay.
    void PurchaseItems(const std::string& itemType, int quantity);
    // What is found in a level costs nothing. Of a tool that lasts, one is enough.
    void PickUpItem(const std::string& itemType);

    bool ItemAvailable(const std::string& id) const;
    bool IsPlayerInventorytemOwned(ItemType itemType) const;
    bool ItemActivated(ItemType itemType) const;
    void ActivateItem(ItemType itemTypeActivated);
    void DeactivateItem() { CurrentlyActivatedItem = nullptr; }
    void UseCurrentlyActiveItem();
    void UseItem(const Entry& entry);

    std::vector<Entry> GetPlayerInventoryItems() const;
    void RemoveItems(const std::vector<Entry>& items);

    void CleanupOnVUVFinish();
    void CheckForActiveConsumable();                                       // the player has walked on: a consumable goes back into the bag
    void SubscribeToTileChangeEvent(Platform::Event<>& onGridTileChange);  // of the player in a level

private:
    const InventoryProductDefinition* DefinitionOf(ItemType itemType) const;
    const InventoryProductDefinition* DefinitionOf(const Entry& entry) const;

    GameManager& gameManager;
};

}  // namespace Game
