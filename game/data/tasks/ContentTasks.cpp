#include "game/data/tasks/ContentTasks.h"

#include "engine/services/commerce/CommerceManager.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "platform/core/FormatText.h"
#include "platform/core/Log.h"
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

BuyProductsTask::BuyProductsTask(std::vector<ProductPointer> products, int quantity)
    : BuyProductsTask(products, std::vector<int>(products.size(), quantity)) {}

BuyProductsTask::BuyProductsTask(std::vector<ProductPointer> given, std::vector<int> quantities)
    : products(std::move(given)), quantities(std::move(quantities)) {
    if (products.size() != this->quantities.size())
        throw std::invalid_argument("Products list and quantities list cannot be different in length");
    for (const int quantity : this->quantities)
        if (quantity < 1) throw std::invalid_argument("qty cannot be less than 1");
}

void BuyProductsTask::RunTask() {
    int cost = 0, count = 0;
    for (std::size_t i = 0; i < products.size(); ++i) {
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
        manager.CommerceManager->AddProduct(
            std::make_shared<Engine::Product>(Engine::Product{id, item->Name.Value(), item->Description.Value(), 0, type, id, {}}), type);
    }
    NotifyResult("Products built from content", "Products built from content");
}

void AddDefaultContentTask::RunTask() {
    Game::GameManager& manager = Game::GameManager::Current();
    std::vector<ProductPointer> missing;
    for (const std::string& id : GameConfig::DefaultInventoryValues.Items) {
        if (manager.User->Inventory.GetItemByID(id)) continue;
        const auto product = manager.CommerceManager->GetProductByID(id);
        const auto* item = manager.GameDefinitions->VornContent.Find(id);
        if (!product || !item)
            Platform::Log::Error("There is no default content " + id);
        else if ((*item)->ReleaseDate < Platform::DateTime::Now().Midnight())
            missing.push_back(product);
    }
    if (!missing.empty())
        std::make_shared<BuyProductsTask>(missing)->Execute([missing] {
            for (const ProductPointer& product : missing) std::make_shared<AddNotificationTask>(Notification(*product))->Execute();
        });
    NotifyResult();
}

void MarkPermanentTask::RunTask() {
    const auto roots = Platform::Scenes::Get().Roots();
    for (Platform::Object* root : roots) Platform::Scenes::Get().MakePermanent(*root);
    NotifyResult(std::to_string(roots.size()) + " objects are now marked as permanent");
}

}  // namespace Game
