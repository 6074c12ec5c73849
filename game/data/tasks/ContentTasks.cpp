/*
 * Turns content definitions into products, pays for products from the wallet, and puts the goods
 * into the player's inventory. Both purchase tasks first ask the wallet for the whole price and
 * touch the inventory only when it agrees, so a refused purchase adds no goods. Default items skip
 * the wallet, but VerifyContentOwned gives only what has both a content definition and a product
 * in the CommerceManager, which is where BuildContentProductsTask puts its products. Apart from
 * these, MarkPermanentTask attaches a component that makes its object permanent as soon as it is
 * created.
 */
#include "game/data/tasks/ContentTasks.h"

#include "engine/services/commerce/CommerceManager.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "platform/core/FormatText.h"
#include "platform/core/Log.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game {

BuyProductTask::BuyProductTask(ProductPointer product, int qty) : product(std::move(product)), qty(qty) {
    if (qty < 1) throw std::invalid_argument("qty cannot be less than 1");
}

void BuyProductTask::RunTask() {
    Game::GameManager& manager = Game::GameManager::Current();
    const int cost = product->Price * qty;
    if (!manager.User->Wallet.AttemptTransaction(cost)) {
        const std::string message = Platform::FormatText("Not enough currency to buy {0} x {1}. Requires {2}", {qty, product->Name, cost});
        return NotifyFault(message, message);
    }
    manager.InventoryManager->AddItems(product->ID, qty, true);
    NotifyResult(Platform::FormatText("Bought {0} x {1} for {2}", {qty, product->Name, cost}), product);
}

// The list is copied here, not moved: its size is read in the same call, and the order in which
// arguments are evaluated is not fixed. Three products with a quantity of 2 give {2, 2, 2}.
BuyProductsTask::BuyProductsTask(std::vector<ProductPointer> products, int quantity)
    : BuyProductsTask(products, std::vector<int>(products.size(), quantity)) {}

BuyProductsTask::BuyProductsTask(std::vector<ProductPointer> given, std::vector<int> quantities)
    : products(std::move(given)), quantities(std::move(quantities)) {
    // The parameter hides the member of the same name and has been moved from, hence
    // this->quantities.
    if (products.size() != this->quantities.size())
        throw std::invalid_argument("Products list and quantities list cannot be different in length");
    for (const int quantity : this->quantities)
        if (quantity < 1) throw std::invalid_argument("qty cannot be less than 1");
}

void BuyProductsTask::RunTask() {
    int cost = 0, count = 0;
    for (std::size_t i = 0; i < products.size(); ++i) {
        // Prices of 10 and 25 with quantities 2 and 1 make a cost of 45 and a count of 3.
        cost += products[i]->Price * quantities[i];
        count += quantities[i];
    }
    Game::GameManager& manager = Game::GameManager::Current();
    if (!manager.User->Wallet.AttemptTransaction(cost)) {
        const std::string message = "Not enough currency to the given products. Requires " + std::to_string(cost);
        return NotifyFault(message, message);
    }
    for (std::size_t i = 0; i < products.size(); ++i) manager.InventoryManager->AddItems(products[i]->ID, quantities[i], false);
    manager.Save();
    NotifyResult("Bought a total of " + std::to_string(count) + " products for a total of " + std::to_string(cost), products);
}

void BuildContentProductsTask::RunTask() {
    Game::GameManager& manager = Game::GameManager::Current();
    for (const auto& [id, item] : manager.GameDefinitions->VornContent) {
        const std::string type = item->ContentType();
        const auto* tool = manager.InventoryProductDefinitionManager->GetItemDefinitionById(id);
        // Content without an inventory definition has no tool; the null check then makes the last
        // field false.
        const Engine::Product product{id, item->Name.Value(), item->Description.Value(), 0, type, id, {}, tool && tool->ConsumableItem};
        manager.CommerceManager->AddProduct(std::make_shared<Engine::Product>(product), type);
    }
    NotifyResult("Products built from content", "Products built from content");
}

// True means that the item was added just now and the caller still has to save. An item already
// owned gives false.
bool ContentUtils::VerifyContentOwned(GameManager& gameManager, const std::string& id) {
    if (gameManager.User->Inventory.GetItemByID(id)) return false;
    const auto product = gameManager.CommerceManager->GetProductByID(id);
    const auto* item = gameManager.GameDefinitions->VornContent.Find(id);
    if (!product || !item) {
        Platform::Log::Error("There is no default content " + id);
        return false;
    }
    if ((*item)->ReleaseDate >= Platform::DateTime::Now().Midnight()) return false;
    gameManager.InventoryManager->AddItems(id, 1, false);
    std::make_shared<AddNotificationTask>(Notification(*product))->Execute();
    return true;
}

void AddDefaultContentTask::RunTask() {
    Game::GameManager& manager = Game::GameManager::Current();
    bool isNew = false;
    // |= does not short-circuit, so each id is still tried after the first one was given; with ||
    // the rest would be left out.
    for (const std::string& id : GameConfig::DefaultInventoryValues.Items) isNew |= ContentUtils::VerifyContentOwned(manager, id);
    if (isNew) manager.Save();
    NotifyResult();
}

REGISTER_COMPONENT(MarkPermanentMono)

void MarkPermanentMono::OnCreated() {
    Platform::Scenes::Get().MakePermanent(Owner());
}

void MarkPermanentTask::MarkObjectsAsPermanent() {
    const auto roots = Platform::Scenes::Get().Roots();
    // Roots that already carry the component are passed over, so a second run adds nothing to
    // them, though the count below includes them.
    for (Platform::Object* root : roots)
        if (!root->Get<MarkPermanentMono>()) root->Add<MarkPermanentMono>();
    NotifyResult(std::to_string(roots.size()) + " objects are now marked as permanent");
}

}  // namespace Game
