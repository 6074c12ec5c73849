/*
 * Checks how currency and products are counted, stored and brought together. FromJson doesn't
 * replace what a wallet or an inventory holds but joins the record to it: the same record read
 * twice counts once, while another device's record adds what was won and used there. For this the
 * sums are tallied by device, so several tests change which device the game believes it runs on.
 * The fixture's manager is the catalogue, against which a loaded inventory is linked.
 */
#include <fstream>
#include <thread>

#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/commerce/Inventory.h"
#include "engine/services/commerce/Wallet.h"
#include "platform/scene/Object.h"
#include "support/AnotherDevice.h"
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
        const auto product = std::make_shared<Product>(Product{id, id, "", 0, type, id, {}, type == "tool"});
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
    // More than the 15 in the wallet: nothing is taken and no change is told, so the next change
    // in the list is the -15 of the transaction.
    wallet.RemoveCurrency(30);
    EXPECT_TRUE(wallet.AttemptTransaction(15));
    EXPECT_FALSE(wallet.AttemptTransaction(1));
    EXPECT_EQ(changes, (std::vector{10, 5, -15}));
    EXPECT_EQ(totals, (std::vector{10, 15}));
    Wallet loaded;
    loaded.FromJson(Platform::JsonNode::Parse(R"({"Currency": "40"})"));
    // The record names no total, so its 40 count as collected; with these 10 that makes 50.
    loaded.AddCurrency(10);
    EXPECT_EQ(loaded.TotalCurrencyCollected(), 50);
}

TEST_F(Commerce, AWalletHoldsNoMoreThanWasEverCollected) {
    // A total below the currency, or none at all, is raised to the 40 that are there. Otherwise
    // the wallet would hold more than was ever collected.
    for (const char* total : {R"("TotalCurrencyCollected": "-7")", R"("TotalCurrencyCollected": "0")", R"("Total": "none")"}) {
        Wallet wallet;
        wallet.FromJson(Platform::JsonNode::Parse(std::string(R"({"Currency": "40", )") + total + "}"));
        EXPECT_EQ(wallet.Currency(), 40) << total;
        wallet.FromJson(Platform::JsonNode::Parse(R"({"Currency": "10", "TotalCurrencyCollected": "10"})"));
        EXPECT_EQ(wallet.Currency(), 40) << "on another device fewer were collected";
    }
}

TEST_F(Commerce, AnInventoryKeepsWhatTheCatalogueKnows) {
    Inventory inventory;
    const auto story = Register("story", "Vuv"), quiz = Register("quiz", "Quiz");
    inventory.AddItem(story, 1);
    inventory.AddItem(quiz, 2);
    // Joins the entry that the quiz already has, so the inventory still holds two entries.
    inventory.AddItem(quiz, 1);
    EXPECT_EQ(inventory.AmountOf(*quiz), 3);

    Inventory loaded;
    loaded.FromJson(Platform::JsonNode::Parse(inventory.ToJson().ToText()));
    // This product was never registered, so LinkToProducts drops its entry.
    loaded.Items.push_back(std::make_shared<InventoryEntry>(std::make_shared<Product>(Product{"gone"}), 1));
    loaded.LinkToProducts(*manager);
    ASSERT_EQ(loaded.Items.size(), 2u);
    // Linking replaces the product that was read by the catalogue's own object, hence the
    // comparison of pointers.
    EXPECT_EQ(loaded.Items[1]->Product, quiz);
    EXPECT_EQ(loaded.Items[1]->AcquisitionTime, inventory.Items[1]->AcquisitionTime);
    loaded.RemoveItem(*quiz, 2);
    EXPECT_EQ(loaded.AmountOf(*quiz), 1);
    loaded.RemoveItem(*quiz, 1);
    // An entry whose amount falls to zero is removed, not kept with 0.
    EXPECT_EQ(loaded.GetItemByID("quiz"), nullptr);
    EXPECT_THROW(loaded.RemoveItem(*story, -1), std::invalid_argument);
}

// Each joins the other's record, again and again.
TEST_F(Commerce, WhatTwoDevicesWinAndUseWhileApartComesTogether) {
    const auto feed = Register("feed", "tool");
    struct Bag {
        Wallet Firebugs;
        Inventory Tools;
        void Join(const Bag& other) {
            Firebugs.FromJson(other.Firebugs.ToJson());
            Tools.FromJson(other.Tools.ToJson());
        }
    } here, there;
    // Both directions are joined twice. The second round must change nothing, and both bags must
    // end with the same numbers.
    const auto expect = [&](int firebugs, int collected, int tools) {
        for (int times = 0; times < 2; ++times) {
            here.Join(there);
            there.Join(here);
        }
        for (const Bag& bag : {std::cref(here), std::cref(there)}) {
            EXPECT_EQ(bag.Firebugs.Currency(), firebugs);
            EXPECT_EQ(bag.Firebugs.TotalCurrencyCollected(), collected);
            EXPECT_EQ(bag.Tools.AmountOf(*feed), tools);
        }
    };
    here.Firebugs.FromJson(Platform::JsonNode::Parse(R"({"Currency": "60", "TotalCurrencyCollected": "100"})"));  // as it was kept before
    here.Tools.AddItem(feed, 3);
    expect(60, 100, 3);

    const auto play = [&](Bag& bag, int won, int spent, int found, int used) {
        bag.Firebugs.AddCurrency(won);
        bag.Firebugs.RemoveCurrency(spent);
        bag.Tools.AddItem(feed, found);
        bag.Tools.RemoveItem(*feed, used);
    };
    play(here, 10, 0, 0, 2);
    {
        // While this lives, what is won and used counts as another device's.
        const AnotherDevice other;
        play(there, 5, 50, 4, 0);
    }
    // The currency is 60 + 10 + 5 - 50 = 25, the total 100 + 10 + 5 = 115, and the tools are 3 - 2
    // + 4 = 5.
    expect(25, 115, 5);

    // The same is spent on both: nobody is in debt afterwards.
    play(here, 0, 20, 0, 5);
    {
        const AnotherDevice other;
        play(there, 0, 20, 0, 5);
    }
    // 25 - 20 - 20 would be -15. The missing 15 are counted as collected, which brings the
    // currency to 0 and the total from 115 to 130. The tools, at 5 - 5 - 5, are lifted to 0 in the
    // same way.
    expect(0, 130, 0);
    // What is won after that counts in full and isn't eaten up by the old debt: 0 + 7 = 7, and 130
    // + 7 = 137.
    play(here, 7, 0, 1, 0);
    expect(7, 137, 1);
}

// It writes only sums.
TEST_F(Commerce, AnOlderGameOnAnotherDeviceTakesNothing) {
    const auto feed = Register("feed", "tool");
    Wallet firebugs;
    firebugs.AddCurrency(100);
    firebugs.RemoveCurrency(60);
    // The record has collected 10 more than the 100 known here. Only those are added, and the 60
    // spent stay spent: 110 - 60 = 50.
    firebugs.FromJson(Platform::JsonNode::Parse(R"({"Currency": "110", "TotalCurrencyCollected": "110"})"));
    Inventory tools;
    tools.AddItem(feed, 3);
    tools.RemoveItem(*feed, 2);
    // Tools have no collected total to compare, so the record's 5 stands although only 1 is left
    // here.
    tools.FromJson(Platform::JsonNode::Parse(R"({"Items": [{"ID": "feed", "Qty": "5"}]})"));
    // Reading the joined record into an empty wallet must give the same sum, or it would change
    // with each start.
    Wallet nextStart;
    nextStart.FromJson(firebugs.ToJson());
    EXPECT_EQ(std::pair(firebugs.Currency(), nextStart.Currency()), std::pair(50, 50));
    Inventory nextTools;
    nextTools.FromJson(tools.ToJson());
    EXPECT_EQ(std::pair(tools.AmountOf(*feed), nextTools.AmountOf(*feed)), std::pair(5, 5));
}

// Or on a second computer, to which the folder was copied.
TEST_F(Commerce, WhatIsWonAfterABackupCameBackAddsUp) {
    Wallet wallet;
    wallet.AddCurrency(100);
    const auto id = Platform::Files::Get().DataFolder / "DeviceId";
    const std::pair backup(wallet.ToJson(), Platform::Files::Read(id));
    {
        // A new Device on the same untouched files is the same device, so these 20 go into its
        // existing tally.
        const Platform::Device nextStart;
        wallet.AddCurrency(20);
    }
    EXPECT_EQ(wallet.Tally.Devices.Size(), 1u) << "the same device";

    std::this_thread::sleep_for(std::chrono::milliseconds(20));  // files know their time to a few milliseconds
    // The old id comes back with a new file time, by which the device can tell that it was
    // restored. The stream closes at the end of the statement, so the Device below reads a
    // finished file.
    std::ofstream(id) << backup.second;
    const Platform::Device device;
    Wallet restored;
    restored.FromJson(backup.first);
    restored.AddCurrency(3);
    restored.FromJson(wallet.ToJson());
    // 100 + 20 + 3. Under one and the same device, the tallies of 120 and 103 would count as two
    // states of one sum, and the 3 would be lost.
    EXPECT_EQ(restored.Currency(), 123);
}

// As in a school.
TEST_F(Commerce, WhatIsWonOnMachinesFromOneDiskImageAddsUp) {
    Wallet here, there;
    here.AddCurrency(100);
    // Both wallets share these 100 from before the split, so they may count only once: 100 + 20 +
    // 30 = 150.
    there.FromJson(here.ToJson());
    here.AddCurrency(20);
    Platform::Device other;  // with all files of the first
    // With all files alike, only the network card tells the two machines apart.
    ++other.NetworkCard;
    there.AddCurrency(30);
    here.FromJson(there.ToJson());
    EXPECT_EQ(here.Currency(), 150);
}

TEST_F(Commerce, TheLatestOfAKindComeLast) {
    Inventory inventory;
    for (const char* id : {"new", "old", "middle"}) inventory.AddItem(Register(id, "clothing"), 1);
    // The times are set by hand, in another order than that of adding, so that the result can come
    // only from them.
    inventory.Items[0]->AcquisitionTime = Platform::DateTime(2022, 1, 1);
    inventory.Items[1]->AcquisitionTime = Platform::DateTime(2020, 1, 1);
    inventory.Items[2]->AcquisitionTime = Platform::DateTime(2021, 1, 1);
    const auto latest = inventory.GetProductsOfType("clothing", 2, true);
    ASSERT_EQ(latest.size(), 2u);
    EXPECT_EQ(latest[0]->ID, "middle");
    EXPECT_EQ(latest[1]->ID, "new");
    // -1 sets no limit to the number.
    EXPECT_EQ(inventory.GetProductsOfType("clothing", -1, false).size(), 3u);
}
