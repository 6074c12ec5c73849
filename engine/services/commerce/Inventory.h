#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/persistence/Tally.h"
#include "platform/core/DateTime.h"

namespace Engine {

class InventoryEntry : public BasePersistable {
public:
    InventoryEntry() = default;
    InventoryEntry(std::shared_ptr<Engine::Product> product, int qty) : ID(product->ID), Qty(qty), Product(std::move(product)) {}

    std::string ID;  // of the product
    int Qty = 0;
    std::shared_ptr<Engine::Product> Product;  // from the catalogue; see LinkToProducts
    Platform::DateTime AcquisitionTime = Platform::DateTime::Now();

    PERSISTED(InventoryEntry, BasePersistable, ID, Qty, AcquisitionTime)
};

// What a player owns.
class Inventory : public BasePersistable {
public:
    std::vector<std::shared_ptr<InventoryEntry>> Items;
    Platform::OrderedMap<std::string, Tally> Tallies;  // of what is used up, by product

    void AddItem(const std::shared_ptr<Product>& product, int qty);
    InventoryEntry* GetItemByID(const std::string& id) const;
    InventoryEntry* GetEntryByID(const std::string& id) const { return GetItemByID(id); }
    void RemoveItem(const Product& product);
    void RemoveItem(const Product& product, int qty);
    int AmountOf(const Product& product) const;
    int Count(const std::function<bool(const InventoryEntry&)>& predicate) const;
    bool IsEmpty() const { return Items.empty(); }

    // After loading. Entries whose product is not in the catalogue are dropped.
    void LinkToProducts(const CommerceManager& commerceManager);
    // The last `max` of them, or all when it is negative.
    std::vector<std::shared_ptr<Product>> GetProductsOfType(const std::string& productType, int max, bool sortByAcquisitionDate) const;

    void FromJson(const Platform::JsonNode& node) override;  // joins what was bought and used up on two devices

    PERSISTED(Inventory, BasePersistable, Items, Tallies)

private:
    void Count(const Product& product, int change);
};

}  // namespace Engine
