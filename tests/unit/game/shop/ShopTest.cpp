// The shop on its ship, with taps on what is seen there.
#include <random>

#include "game/data/definitions/GameDefinitions.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/shop/RevivurShopState.h"
#include "game/shop/ShopPromotionalContent.h"
#include "game/shop/ship/RevivurShopManager.h"
#include "platform/core/Random.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"
#include "support/SuddenEnd.h"

using namespace Game;
using Tool = ContentDefines::PlayerInventoryItemTypes;
namespace Hands = Platform::Hands;

// Plays the ship's shop in a running game: the fixture starts a game, sets the wallet and switches
// to the shop state, and the tests then tap at screen points worked out from the scene's objects.
// Results are read from the live wallet and inventory, from the texts on screen, and from a second
// user loaded from storage. Enter comes before the helpers that look into the ship, because they
// fetch the scene's manager anew at each call and expect to find it. Two short tests at the end
// need no shop: one for promotion rules, one for the camera's tween.
class Shop : public PlayedGame {
protected:
    Shop() {
        Start();
        Play();
    }

    void Enter(int firebugs) {
        FillWallet(firebugs);
        manager->SetNextState<RevivurShopState>();
        // The ship has to be found before its chest can be asked, hence the order in the
        // condition. The scene counts as open once the chest's layer is unlocked; after 900 frames
        // the wait is given up.
        for (int i = 0; i < 900 && !(Ship() && !Chest().isLayerLocked); ++i) Frames(1);
        ASSERT_TRUE(Ship() && !Chest().isLayerLocked) << (manager->faults.empty() ? "it doesn't open" : manager->faults.front());
    }

    Engine::Wallet& Wallet() { return manager->User->Wallet; }
    int Owned(const std::string& id) {
        const auto* entry = manager->User->Inventory.GetItemByID(id);
        return entry ? entry->Qty : 0;
    }
    // A second user with the same descriptor but a fresh profile, filled from storage alone. It
    // shows what was really saved, whatever the running game holds in memory.
    std::unique_ptr<Engine::User> Stored() const {
        auto stored = std::make_unique<Engine::User>(std::make_shared<VornProfile>(manager->GameDefinitions), manager->User->Descriptor);
        stored->Load();
        return stored;
    }
    static RevivurShopManager* Ship() { return Platform::Scenes::Get().FindFirst<RevivurShopManager>(); }
    static ActivatableObject& Chest() { return *Ship()->donationChest; }
    static std::string Counter() { return Ship()->firebugAmountText->text; }

    // Aims 0.3 above the object's origin, measured in the object's own space, so the point follows
    // its position and rotation.
    static Platform::Vector2 OnScreen(const Platform::Object& object) {
        return Platform::Vector2(Platform::Camera::Main()->WorldToScreen(object.Transform.ToWorld({0, 0.3f, 0})));
    }
    void TapObject(const Platform::Object& object) {
        Hands::TapAt(OnScreen(object));
        Frames(40);
    }
    void TapGood(int place) { TapObject(Ship()->shopItemDisplays[place]->Owner()); }
    void Tap(const char* element) {
        Hands::Tap(element);
        Frames(40);
    }
    static bool CanTap(const char* element) { return Hands::Find(element)->Get<Platform::Button>()->IsInteractable(); }
};

// --- Buying ---

TEST_F(Shop, GoodsAreBoughtInOnesFivesAndTensWhileTheFirebugsLast) {
    Enter(500);
    EXPECT_EQ(Counter(), "500");
    TapGood(0);  // 30 firebugs each
    ASSERT_TRUE(Hands::FindText("Animal Feed"));
    Tap("BuyOne");
    EXPECT_EQ(Owned("AnimalFeed"), 1);
    Tap("BuyTen");
    EXPECT_EQ(Owned("AnimalFeed"), 11);
    EXPECT_EQ(Wallet().Currency(), 170);
    EXPECT_EQ(Counter(), "170");
    // Eleven at 30 cost 330 of the 500. Ten more would cost 300 with 170 left, so that button is
    // off; five cost 150 and leave 20, too little even for one.
    EXPECT_FALSE(CanTap("BuyTen"));
    Tap("BuyFive");
    EXPECT_FALSE(CanTap("BuyOne"));
    Tap("BuyOne");
    EXPECT_EQ(Owned("AnimalFeed"), 16);
    EXPECT_EQ(Wallet().Currency(), 20);
    EXPECT_TRUE(manager->InventoryManager->IsPlayerInventorytemOwned(Tool::AnimalFeed)) << "a level finds it at once";
}

TEST_F(Shop, WhatLastsForGoodIsSoldOnce) {
    Enter(5000);
    TapGood(4);
    ASSERT_TRUE(Hands::FindText("Slingshot"));
    EXPECT_FALSE(Hands::Find("BuyFive"));
    Tap("BuyOne");
    EXPECT_FALSE(CanTap("BuyOne"));
    // The second tap meets a button that is switched off and must change nothing: one slingshot,
    // and 500 paid once.
    Tap("BuyOne");
    EXPECT_EQ(Owned("SlingShot"), 1);
    EXPECT_EQ(Wallet().Currency(), 4500);
    Tap("CloseDialog");
    TapGood(4);
    EXPECT_FALSE(CanTap("BuyOne"));
    EXPECT_FALSE(Hands::Find("BuyOne/Price")) << "it is the player's";
    const auto hasPrice = [](int place) { return Ship()->shopItemDisplays[place]->priceDisplay->Owner().Active(); };
    EXPECT_FALSE(hasPrice(4)) << "on the shelf, too";
    EXPECT_TRUE(hasPrice(5));
}

TEST_F(Shop, ATalentBringsSomeForNothing) {
    for (int i = 0; i < 5; ++i) manager->Profile().AttributeData.AssignAttributePoint(AttributeType::SpecialShopper);
    Enter(1000);
    TapGood(0);
    // One roll for each of the five paid pieces. Seven owned means that 0.05 and 0.1 each brought
    // a free one and 0.11 did not, so the limit itself still wins. The price stays 5 * 30 = 150.
    Platform::Random::Get().Next = {0.05f, 0.1f, 0.11f, 0.9f, 0.5f};
    Tap("BuyFive");
    EXPECT_EQ(Owned("AnimalFeed"), 7);
    EXPECT_EQ(Wallet().Currency(), 850);
    EXPECT_EQ(Stored()->Inventory.GetItemByID("AnimalFeed")->Qty, 7);
}

TEST_F(Shop, NobodyPaysWithoutGettingWhenTheGameEndsSuddenly) {
    Enter(1000);
    manager->Save();
    SuddenEnd end;
    for (int i = 0; i < 40; ++i) {
        end.Of([&] { manager->InventoryManager->PurchaseItems("AnimalFeed", 5); });
        const auto stored = Stored();
        const auto* feed = stored->Inventory.GetItemByID("AnimalFeed");
        const int bought = feed ? feed->Qty : 0;
        // Goods and payment must reach storage together: without feed 1000 are stored, with 5 it
        // is 850, with 10 it is 700. The sum is taken over all rounds, since the feed adds up.
        EXPECT_EQ(stored->Wallet.Currency(), 1000 - 30 * bought);
        end.WorkWasDone(bought > 0);
        // Writes the live state out again, so that the next round doesn't start from whatever the
        // sudden end left in storage.
        manager->Save();
    }
}

// Three fingers at random, on what can be tapped and beside it, also on the way out.
TEST_F(Shop, WhateverIsTappedEveryFirebugBuysSomethingOrIsGivenAway) {
    using Phase = Platform::Touch::Phase;
    std::mt19937 chance(11);
    const auto any = [&](std::size_t below) { return chance() % below; };
    const auto place = [&] {
        const auto* wayOut = Hands::Find("RevivurShopCanvas/closeButton");  // is met by chance alone
        std::vector<Platform::Vector2> places = {{any(1920), any(1080)}};
        for (const Hands::Element& element : Hands::Shown())
            if (element.Kind == "Button" && element.Node != wayOut) places.push_back(element.Place.Centre());
        const auto goods = Ship()->shopItemDisplays;
        for (const auto* object : {&Chest().Owner(), &goods[any(goods.size())]->Owner()}) places.push_back(OnScreen(*object));
        return places[any(places.size())];
    };
    // What the player's goods cost in all. Buying turns firebugs into worth one to one, so
    // whatever else is missing from the wallet was given away. Free goods from the SpecialShopper
    // talent would upset this sum.
    const auto worth = [&] {
        int sum = 0;
        for (const auto* tool : manager->InventoryProductDefinitionManager->AllInventoryProductDefinitions())
            sum += tool->Price * Owned(tool->ID);
        return sum;
    };
    int purchases = 0, gifts = 0;
    Enter(9000);
    for (int i = 0; i < 200; ++i) {
        const int firebugs = Wallet().Currency(), goods = worth();
        // Chosen before the first touch and used for both phases, so each finger lifts where it
        // went down. Two fingers may get the same place.
        const std::array places = {place(), place(), place()};
        for (const Phase phase : {Phase::Began, Phase::Ended}) {
            for (int finger = 0; finger < 3; ++finger) Platform::Input::Get().FeedTouch(finger, phase, places[finger]);
            Frames(1);
        }
        Frames(static_cast<int>(any(30)));
        // If the wallet falls from 1000 to 870 and one feed for 30 was added, 30 were bought and
        // 100 given.
        const int bought = worth() - goods, given = firebugs - Wallet().Currency() - bought;
        EXPECT_GE(bought, 0);
        // A round allows one gift at most, of 100 or of all that is left after buying: 37 firebugs
        // make a gift of 37.
        EXPECT_TRUE(given == 0 || given == std::min(firebugs - bought, 100)) << given;
        purchases += bought > 0;
        gifts += given > 0;
        // A tap may have hit the way out by chance. Enter sets the wallet, so it gets the present
        // balance and the sums go on unchanged.
        if (Ship() && Hands::Find("RevivurShopCanvas")) continue;
        Frames(300);  // back in the city
        Enter(Wallet().Currency());
    }
    // Without these two the test would also pass if the taps had hit nothing.
    EXPECT_GT(purchases, 5);
    EXPECT_GT(gifts, 5);
}

// --- Giving away ---

TEST_F(Shop, AtMostAHundredFirebugsAreGivenAwayAtATime) {
    Enter(137);
    TapObject(Chest().Owner());
    EXPECT_TRUE(Hands::FindText("Would you like to give away 100 firebugs?"));
    EXPECT_EQ(Hands::Describe(*Hands::Find("DonationCanvas/Amount/Value")).Text, "100");
    Tap("cancelButton");
    EXPECT_EQ(Wallet().Currency(), 137);
    for (const auto& [asked, left] :
         {std::pair("Would you like to give away 100 firebugs?", 37), {"Would you like to give away 37 firebugs?", 0}}) {
        TapObject(Chest().Owner());
        ASSERT_TRUE(Hands::FindText(asked));
        Tap("confirmButton");
        EXPECT_EQ(Wallet().Currency(), left);
        EXPECT_EQ(Counter(), std::to_string(left));
        Tap("CharacterMessageCanvas/closeButton");
    }
    TapObject(Chest().Owner());
    EXPECT_FALSE(Hands::Find("DonationCanvas"));
    Tap("CharacterMessageCanvas/closeButton");
    EXPECT_FALSE(Chest().isLocked);
}

TEST_F(Shop, FirebugsThatAreGoneMeanwhileAreNotGivenAway) {
    Enter(100);
    TapObject(Chest().Owner());
    FillWallet(30);
    // The question was for 100, but the wallet is looked at again on confirming. Neither the 100
    // nor the remaining 30 are taken.
    Tap("confirmButton");
    EXPECT_EQ(Wallet().Currency(), 30);
    EXPECT_TRUE(Hands::FindText("You have no firebugs right now. It is kind of you to think of others!"));
}

// --- One thing at a time ---

TEST_F(Shop, AnOpenGoodLocksTheChestUntilItIsClosed) {
    Enter(1000);
    TapGood(0);
    EXPECT_TRUE(Chest().isLayerLocked);
    // The second good takes the first one's place in the open dialog. The lock must outlast the
    // change, and closing once must be enough to lift it.
    Ship()->shopItemDisplays[1]->activator->OnClicked();  // beside the dialog
    Frames(40);
    EXPECT_TRUE(Hands::FindText("Cement"));
    EXPECT_TRUE(Chest().isLayerLocked);
    Tap("CloseDialog");
    EXPECT_FALSE(Chest().isLayerLocked);

    // Both clicks come without a frame between them. The chest was first, so the good's dialog
    // must stay shut until the question is cancelled.
    Chest().OnClicked();
    Ship()->shopItemDisplays[0]->activator->OnClicked();  // with another finger
    Frames(40);
    EXPECT_FALSE(Ship()->purchaseDialogController->IsOpen());
    Tap("cancelButton");
    TapGood(0);
    EXPECT_TRUE(Ship()->purchaseDialogController->IsOpen());
}

// --- The scene ---

TEST(ShopPromotions, ARuleCanHoldAnItemBack) {
    const auto check = [](std::vector<PromotionalItemRule> rules) {
        const PromotionalItemRuleset ruleset{"Lantern", std::move(rules)};
        return PromotionalItemRuleset::CheckPromotionalRules(&ruleset);
    };
    // The check answers true as soon as one rule carries false. No ruleset, an empty one, and one
    // whose rules all carry true give false.
    EXPECT_FALSE(PromotionalItemRuleset::CheckPromotionalRules(nullptr));
    EXPECT_FALSE(check({}));
    EXPECT_FALSE(check({{true}, {true}}));
    EXPECT_TRUE(check({{true}, {false}}));
}

TEST_F(TinyWorld, ACameraMoveTellsOfOneTriggerAFrame) {
    Runtime();
    auto& rig = Platform::Object::Make("Rig").Add<PositionTweenCommand>();
    Platform::Object& there = Platform::Object::Make("There");
    there.Transform.SetPosition({10, 0, 0});
    rig.destination = &there;
    // The curve leaps to 0.9 almost at once, so the first frame of 0.1 seconds already passes both
    // 0.2 and 0.7. They must still be told one after the other.
    rig.animationCurve = Platform::Curve({{0, 0}, {0.01f, 0.9f}, {1, 1}});
    // Listed out of order on purpose: they are told by rising coefficient, not by place in the
    // list. The curve ends at 1, so 1.5 is not reached.
    rig.triggers = {{0.7f, "Second"}, {0.2f, "First"}, {1.5f, "Never"}};
    std::string told;
    rig.OnCoefficientTriggerChange += [&](const std::string& trigger) { told += trigger + " "; };
    rig.OnComplete += [&] { told += "end"; };
    rig.StartTween();
    Frames(2, 0.1);
    EXPECT_EQ(told, "First Second ");
    Frames(12, 0.1);
    EXPECT_EQ(told, "First Second end");
    EXPECT_EQ(rig.Owner().Transform.Position().x, 10);
}
