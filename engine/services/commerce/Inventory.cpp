/*
 * Keeps the entries of what is owned, by product id, and for products that are used up also a
 * tally of gains and uses. Adding and removing change both together. Loading joins the record with
 * what was there before; LinkToProducts has to follow, since entries get their product from the
 * catalogue and GetProductsOfType reads it.
 */
#include "engine/services/commerce/Inventory.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"

namespace Engine {

PERSISTED_RECORD(InventoryEntry)
PERSISTED_RECORD(Inventory)

InventoryEntry* Inventory::GetItemByID(const std::string& id) const {
    const auto found = std::find_if(Items.begin(), Items.end(), [&](const auto& entry) { return entry->ID == id; });
    return found == Items.end() ? nullptr : found->get();
}

void Inventory::Count(const Product& product, int change) {
    if (!product.IsUsedUp) return;
    Tally& tally = Tallies[product.ID];
    tally.AtLeast(AmountOf(product));
    tally.Count(change);
}

void Inventory::AddItem(const std::shared_ptr<Product>& product, int qty) {
    // Before the quantity changes, because Count first raises the tally to the amount held: with 2
    // held and 3 added, AtLeast(2) and then Count(3).
    Count(*product, qty);
    if (InventoryEntry* entry = GetItemByID(product->ID))
        entry->Qty += qty;
    else
        Items.push_back(std::make_shared<InventoryEntry>(product, qty));
}

void Inventory::RemoveItem(const Product& product) {
    RemoveItem(product, AmountOf(product));
}

void Inventory::RemoveItem(const Product& product, int qty) {
    if (qty < 0) throw std::invalid_argument("qty Cannot be less than 0");
    InventoryEntry* entry = GetItemByID(product.ID);
    if (!entry) return;
    // Only what is there counts as used: taking 5 of 3 counts -3, and the entry, now at -2, is
    // erased.
    Count(product, -std::min(qty, entry->Qty));
    if ((entry->Qty -= qty) < 1) std::erase_if(Items, [&](const auto& one) { return one->ID == product.ID; });
}

int Inventory::AmountOf(const Product& product) const {
    const InventoryEntry* entry = GetItemByID(product.ID);
    return entry ? entry->Qty : 0;
}

int Inventory::Count(const std::function<bool(const InventoryEntry&)>& predicate) const {
    return static_cast<int>(std::count_if(Items.begin(), Items.end(), [&](const auto& entry) { return predicate(*entry); }));
}

void Inventory::FromJson(const Platform::JsonNode& node) {
    const Inventory before = *this;
    BasePersistable::FromJson(node);
    if (std::erase_if(Items, [](const auto& entry) { return entry->Qty < 0; }) > 0) LeaveOut();
    // The larger number wins at first: 2 before and 5 in the record give 5.
    for (const auto& entry : before.Items) {
        if (InventoryEntry* same = GetItemByID(entry->ID))
            same->Qty = std::max(same->Qty, entry->Qty);
        else
            Items.push_back(entry);
    }
    for (auto& [id, tally] : Tallies) {
        InventoryEntry* entry = GetItemByID(id);
        if (!entry) continue;
        // The tally is used as it is if the record has tallies and this side had either one for
        // the id or no entry at all. Otherwise it is first raised to the larger number found
        // above.
        const bool isCounted = node["Tallies"] && (before.Tallies.Contains(id) || !before.GetItemByID(id));
        if (!isCounted) tally.AtLeast(entry->Qty);  // an older game has kept only the larger number
        entry->Qty = tally.Left();
    }
    // Products that are used up leave the list but keep their tally, so that a later join still
    // knows of them.
    std::erase_if(Items, [this](const auto& entry) { return entry->Qty < 1 && Tallies.Contains(entry->ID); });
}

void Inventory::LinkToProducts(const CommerceManager& commerceManager) {
    for (const auto& entry : Items) entry->Product = commerceManager.GetProductByID(entry->ID);
    std::erase_if(Items, [](const auto& entry) { return !entry->Product; });
}

std::vector<std::shared_ptr<Product>> Inventory::GetProductsOfType(const std::string& productType, int max, bool sortByDate) const {
    std::vector<std::shared_ptr<InventoryEntry>> entries;
    std::copy_if(Items.begin(), Items.end(), std::back_inserter(entries),
                 [&](const auto& entry) { return entry->Product->Type == productType; });
    if (sortByDate)
        std::stable_sort(entries.begin(), entries.end(),
                         [](const auto& a, const auto& b) { return a->AcquisitionTime < b->AcquisitionTime; });
    // With 5 entries and a max of 2, the loop starts at 3 and gives the last two.
    const std::size_t kept = max < 0 ? entries.size() : std::min<std::size_t>(max, entries.size());
    std::vector<std::shared_ptr<Product>> products;
    for (std::size_t i = entries.size() - kept; i < entries.size(); ++i) products.push_back(entries[i]->Product);
    return products;
}

}  // namespace Engine
