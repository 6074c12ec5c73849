#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/commerce/Inventory.h"
#include "engine/services/commerce/Wallet.h"
#include "platform/scene/Object.h"
#include "support/TinyWorld.h"

using namespace Engine;

namespace {

class Commerce : public TinyWorld {
protected:
    Commerce() {
        Runtime();
        manager = &Platform::Object::Make("manager").Add<CommerceManager>();
    }
    std::shared_ptr<Product> Register(const std::string& id, const std::string& type) {
        const auto product = std::make_shared<Product>(Product{id, id, "", 0, type, id, {}});
        manager->AddProduct(product, type);
        return product;
    }
    CommerceManager* manager;
};

}  // namespace

TEST_F(Commerce, AWalletTellsWhatChanges) {
    Wallet wallet;
    std::vector<int> changes, totals;
    wallet.OnCurrencyAmountChanged += [&](int change) { changes.push_back(change); };
    wallet.OnCurrencyAdded += [&](int total) { totals.push_back(total); };
    wallet.AddCurrency(10);
    wallet.AddCurrency(5);
    wallet.RemoveCurrency(30);
    EXPECT_TRUE(wallet.AttemptTransaction(15));
    EXPECT_FALSE(wallet.AttemptTransaction(1));
    EXPECT_EQ(changes, (std::vector{10, 5, -15}));
    EXPECT_EQ(totals, (std::vector{10, 15}));
    Wallet loaded;
    loaded.Currency = 40;
    loaded.AddCurrency(10);
    EXPECT_EQ(loaded.TotalCurrencyCollected, 50);
}

TEST_F(Commerce, AWalletHoldsNoMoreThanWasEverCollected) {
    for (const char* total : {R"("TotalCurrencyCollected": "-7")", R"("TotalCurrencyCollected": "0")", R"("Total": "none")"}) {
        Wallet wallet;
        wallet.FromJson(Platform::JsonNode::Parse(std::string(R"({"Currency": "40", )") + total + "}"));
        EXPECT_EQ(wallet.Currency, 40) << total;
        wallet.FromJson(Platform::JsonNode::Parse(R"({"Currency": "10", "TotalCurrencyCollected": "10"})"));
        EXPECT_EQ(wallet.Currency, 40) << "on another device fewer were collected";
    }
}

TEST_F(Commerce, AnInventoryKeepsWhatTheCatalogueKnows) {
    Inventory inventory;
    const auto story = Register("story", "Vuv"), quiz = Register("quiz", "Quiz");
    inventory.AddItem(story, 1);
    inventory.AddItem(quiz, 2);
    inventory.AddItem(quiz, 1);
    EXPECT_EQ(inventory.AmountOf(*quiz), 3);

    Inventory loaded;
    loaded.FromJson(Platform::JsonNode::Parse(inventory.ToJson().ToText()));
    loaded.Items.push_back(std::make_shared<InventoryEntry>(std::make_shared<Product>(Product{"gone"}), 1));
    loaded.LinkToProducts(*manager);
    ASSERT_EQ(loaded.Items.size(), 2u);
    EXPECT_EQ(loaded.Items[1]->Product, quiz);
    EXPECT_EQ(loaded.Items[1]->AcquisitionTime, inventory.Items[1]->AcquisitionTime);
    loaded.RemoveItem(*quiz, 2);
    EXPECT_EQ(loaded.AmountOf(*quiz), 1);
    loaded.RemoveItem(*quiz, 1);
    EXPECT_EQ(loaded.GetItemByID("quiz"), nullptr);
    EXPECT_THROW(loaded.RemoveItem(*story, -1), std::invalid_argument);
}

TEST_F(Commerce, TheLatestOfAKindComeLast) {
    Inventory inventory;
    for (const char* id : {"new", "old", "middle"}) inventory.AddItem(Register(id, "clothing"), 1);
    inventory.Items[0]->AcquisitionTime = Platform::DateTime(2022, 1, 1);
    inventory.Items[1]->AcquisitionTime = Platform::DateTime(2020, 1, 1);
    inventory.Items[2]->AcquisitionTime = Platform::DateTime(2021, 1, 1);
    const auto latest = inventory.GetProductsOfType("clothing", 2, true);
    ASSERT_EQ(latest.size(), 2u);
    EXPECT_EQ(latest[0]->ID, "middle");
    EXPECT_EQ(latest[1]->ID, "new");
    EXPECT_EQ(inventory.GetProductsOfType("clothing", -1, false).size(), 3u);
}
