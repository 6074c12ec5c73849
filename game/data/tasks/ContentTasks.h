#pragma once

#include <string>
#include <vector>

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/commerce/Product.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class GameManager;

using ProductPointer = std::shared_ptr<Engine::Product>;

// Pays for a product and puts it into the player's inventory, so many times.
class BuyProductTask : public Engine::AbstractTask<ProductPointer> {
public:
    explicit BuyProductTask(ProductPointer product, int qty = 1);

protected:
    void RunTask() override;

private:
    ProductPointer product;
    int qty;
};

// The same for several: all of them, or none when the wallet holds too little.
class BuyProductsTask : public Engine::AbstractTask<std::vector<ProductPointer>> {
public:
    explicit BuyProductsTask(std::vector<ProductPointer> products, int quantity = 1);
    BuyProductsTask(std::vector<ProductPointer> products, std::vector<int> quantities);  // one a product

protected:
    void RunTask() override;

private:
    std::vector<ProductPointer> products;
    std::vector<int> quantities;
};

// Makes a product of every content item, so that players can own it.
class BuildContentProductsTask : public Engine::AbstractTask<std::string> {
protected:
    void RunTask() override;
};

namespace ContentUtils {

// Gives the player an item that everybody owns, once its day has come, and tells of it. False when there is nothing to give.
bool VerifyContentOwned(GameManager& gameManager, const std::string& id);

}  // namespace ContentUtils

// The same for all that everybody owns.
class AddDefaultContentTask : public Engine::AbstractTask<std::string> {
protected:
    void RunTask() override;
};

// Lets its object survive the scenes to come.
class MarkPermanentMono : public Platform::Component {
public:
    void OnCreated() override;
    COMPONENT(MarkPermanentMono, Platform::Component)
};

// Marks every root of the current scene.
class MarkPermanentTask : public Engine::AbstractTask<std::string> {
protected:
    void RunTask() override { MarkObjectsAsPermanent(); }

private:
    void MarkObjectsAsPermanent();
};

}  // namespace Game
