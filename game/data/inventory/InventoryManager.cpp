/*
 * Looks up tool definitions and moves items in and out of the current player's inventory. Callers
 * name an item by id, by type string or by enum value, and the definition found decides whether it
 * is consumable, temporary and what it costs. Buying and picking up both end in AddItems, which
 * raises the event and saves, while using an item takes one from the stock. CurrentlyActivatedItem
 * is the shared state: ActivateItem sets it to an entry of the inventory, and using it, walking on
 * or finishing a level empties it.
 */
#include "game/data/inventory/InventoryManager.h"

#include <algorithm>

#include "engine/services/commerce/CommerceManager.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameManager.h"
#include "platform/core/Log.h"

namespace Game {

using Definition = const InventoryProductDefinition*;

// --- InventoryProductDefinitionManager ---

Definition InventoryProductDefinitionManager::GetItemDefinitionById(const std::string& id) const {
    const auto* found = gameManager.GameDefinitions->InventoryProductDefinitions.Find(id);
    return found ? found->get() : nullptr;
}

// A scan over the definitions, as they are keyed by id and not by type. If two share a type, the
// first one found wins.
Definition InventoryProductDefinitionManager::GetItemDefinitionByType(const std::string& itemType) const {
    for (Definition definition : AllInventoryProductDefinitions())
        if (definition->Type == itemType) return definition;
    return nullptr;
}

// The pointers are borrowed from GameDefinitions and own nothing, so they hold only as long as the
// definitions there do.
std::vector<Definition> InventoryProductDefinitionManager::AllInventoryProductDefinitions() const {
    std::vector<Definition> all;
    for (const auto& [id, definition] : gameManager.GameDefinitions->InventoryProductDefinitions) all.push_back(definition.get());
    return all;
}

std::vector<Definition> InventoryProductDefinitionManager::AllConsumableItems() const {
    std::vector<Definition> all = AllInventoryProductDefinitions();
    std::erase_if(all, [](Definition definition) { return !definition->ConsumableItem; });
    return all;
}

// An unknown id gives 0, the same as an item that is free.
int InventoryProductDefinitionManager::GetPriceByID(const std::string& id) const {
    Definition definition = GetItemDefinitionById(id);
    return definition ? definition->Price : 0;
}

// An unknown type counts as not affordable. Three items at a price of 50 ask the wallet for 150.
bool InventoryProductDefinitionManager::CanAffordItems(const std::string& itemType, int quantity) const {
    Definition definition = GetItemDefinitionByType(itemType);
    return definition && gameManager.User->Wallet.CanAfford(quantity * definition->Price);
}

// --- InventoryManager ---

Engine::Inventory* InventoryManager::InventoryData() const {
    // The address lies inside the current user, so it is fetched anew for each use and not kept
    // across a change of player.
    return gameManager.User ? &gameManager.User->Inventory : nullptr;
}
Engine::Wallet* InventoryManager::Wallet() const {
    return gameManager.User ? &gameManager.User->Wallet : nullptr;
}

// The enum value is matched by its name, so a definition's Type must equal what NameOf gives.
Definition InventoryManager::DefinitionOf(ItemType itemType) const {
    return gameManager.InventoryProductDefinitionManager->GetItemDefinitionByType(ContentDefines::NameOf(itemType));
}
Definition InventoryManager::DefinitionOf(const Entry& entry) const {
    return gameManager.InventoryProductDefinitionManager->GetItemDefinitionById(entry->ID);
}

void InventoryManager::AddItems(const std::string& id, int quantity, bool shouldSave) {
    const auto product = gameManager.CommerceManager->GetProductByID(id);
    if (!product || !InventoryData()) return Platform::Log::Warning("There is no product " + id + " to add.");
    InventoryData()->AddItem(product, quantity);
    // The definition is optional here: a product without one is still added and saved, but raises
    // no event.
    Definition definition = gameManager.InventoryProductDefinitionManager->GetItemDefinitionById(id);
    if (definition) OnItemAddedToPlayerInventory.Raise(*definition);
    if (shouldSave && !(definition && definition->TemporaryInventoryItem)) gameManager.Save();
}

void InventoryManager::PurchaseItems(const std::string& itemType, int quantity) {
    Definition definition = gameManager.InventoryProductDefinitionManager->GetItemDefinitionByType(itemType);
    // The product is looked up before paying, since AddItems refuses an unknown one and the money
    // would already be gone.
    if (!definition || !gameManager.CommerceManager->GetProductByID(definition->ID)) return;
    if (Wallet()->AttemptTransaction(quantity * definition->Price)) AddItems(definition->ID, quantity);
}

void InventoryManager::PickUpItem(const std::string& itemType) {
    Definition definition = gameManager.InventoryProductDefinitionManager->GetItemDefinitionByType(itemType);
    // A consumable passes even when some are owned, so these pile up.
    if (!definition || (!definition->ConsumableItem && ItemAvailable(definition->ID))) return;  // nobody needs two lanterns
    AddItems(definition->ID);
}

bool InventoryManager::ItemAvailable(const std::string& id) const {
    const Engine::InventoryEntry* entry = InventoryData() ? InventoryData()->GetItemByID(id) : nullptr;
    // An entry may still be listed with a Qty of 0, so finding it is not enough.
    return entry && entry->Qty > 0;
}

bool InventoryManager::IsPlayerInventorytemOwned(ItemType itemType) const {
    Definition definition = DefinitionOf(itemType);
    return definition && ItemAvailable(definition->ID);
}

bool InventoryManager::ItemActivated(ItemType itemType) const {
    Definition definition = CurrentlyActivatedItem ? DefinitionOf(itemType) : nullptr;
    return definition && CurrentlyActivatedItem->ID == definition->ID;
}

void InventoryManager::ActivateItem(ItemType itemTypeActivated) {
    // The hand is emptied first, so asking for something that is not in the inventory leaves
    // nothing active and raises no event.
    CurrentlyActivatedItem = nullptr;
    Definition definition = DefinitionOf(itemTypeActivated);
    for (const Entry& entry : InventoryData()->Items)
        if (definition && entry->ID == definition->ID) CurrentlyActivatedItem = entry;
    if (CurrentlyActivatedItem) OnActivationStateChange.Raise(*CurrentlyActivatedItem->Product);
}

void InventoryManager::UseCurrentlyActiveItem() {
    // The hand is empty before UseItem runs, so listeners to its event already find nothing
    // active. This also puts away a lasting tool, though UseItem takes none of it.
    if (const Entry item = std::exchange(CurrentlyActivatedItem, nullptr)) UseItem(item);
}

void InventoryManager::UseItem(const Entry& entry) {
    Definition definition = DefinitionOf(entry);
    // A lasting tool stops here, so its count stays and no update is raised.
    if (!ItemAvailable(entry->ID) || !definition || !definition->ConsumableItem) return;
    InventoryData()->RemoveItem(*entry->Product, 1);
    OnPlayerInventoryItemsUpdate.Raise();
}

std::vector<InventoryManager::Entry> InventoryManager::GetPlayerInventoryItems() const {
    std::vector<Entry> items;
    for (const Entry& entry : InventoryData()->Items)
        if (entry->Product->ProductGroups.contains(ContentDefines::ContentType::PLAYER_INVENTORY_ITEM)) items.push_back(entry);
    return items;
}

void InventoryManager::RemoveItems(const std::vector<Entry>& items) {
    for (const Entry& entry : items) InventoryData()->RemoveItem(*entry->Product);
}

void InventoryManager::CleanupOnVUVFinish() {
    CurrentlyActivatedItem = nullptr;
    // This is a list of its own, so RemoveItems can change the inventory without disturbing the
    // walk over it.
    std::vector<Entry> over = GetPlayerInventoryItems();
    std::erase_if(over, [this](const Entry& entry) {
        Definition definition = DefinitionOf(entry);
        // What matches is struck from the list and so stays with the player. A lasting tool with
        // Qty 1 is kept, as is an entry without a definition; a temporary item, or one with Qty 0,
        // is removed.
        return entry->Qty > 0 && !(definition && definition->TemporaryInventoryItem);
    });
    RemoveItems(over);
}

void InventoryManager::CheckForActiveConsumable() {
    Definition definition = CurrentlyActivatedItem ? DefinitionOf(CurrentlyActivatedItem) : nullptr;
    // Only the hand is emptied and the count stays the same. A lasting tool remains active from
    // tile to tile.
    if (definition && definition->ConsumableItem) CurrentlyActivatedItem = nullptr;
}

void InventoryManager::SubscribeToTileChangeEvent(Platform::Event<>& onGridTileChange) {
    onGridTileChange += Platform::Bind<&InventoryManager::CheckForActiveConsumable>(this);
}

}  // namespace Game
