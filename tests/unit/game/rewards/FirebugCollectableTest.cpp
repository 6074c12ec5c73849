// Firebugs that gather on the map, caught with real taps.
#include "game/data/profile/VornProfile.h"
#include "game/rewards/FirebugCollectableController.h"
#include "game/rewards/VUVFirebugCounter.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

class WaitingFirebugs : public PlayedGame {
protected:
    WaitingFirebugs() {
        Start();
        stored = &Play().CollectableFirebugs;
        stored->collectedTime = Platform::DateTime::Now();
        firebugsBefore = Wallet();
    }
    int Wallet() const { return manager->User->Wallet.Currency(); }

    FirebugCollectableController& Open(Engine::Data activationData = {}) {
        auto& firebugs = manager->CurrentGameState->CreateController<FirebugCollectableController>();
        firebugs.GetInitialiseAndActivateTasks({}, activationData)->Execute();
        Frames(5);
        EXPECT_TRUE(firebugs.IsActive);
        return firebugs;
    }
    std::vector<std::string> Shown() const {
        std::vector<std::string> places;
        for (const auto& element : Hands::Shown())
            if (element.Node->Get<CollectableFirebugButton>()) places.push_back(element.Node->Name);
        return places;
    }

    CollectableFirebugData* stored;
    int firebugsBefore;
};

TEST_F(WaitingFirebugs, StoredOnesComeBackAndNewOnesJoinThemWithTheHours) {
    stored->firebugPositionIndexes = {3};
    stored->collectedTime = Platform::DateTime::Now() - 2 * Platform::DateTime::HOUR;
    Open();
    EXPECT_EQ(Shown().size(), 2u) << "two are due, and one of them was there";
    EXPECT_NE(Hands::Find("Place4"), nullptr);
    EXPECT_EQ(stored->firebugPositionIndexes.size(), 2u) << "the new one is stored, too";
}

TEST_F(WaitingFirebugs, StoredPlacesThatTheMapLacksArePassedOver) {
    stored->firebugPositionIndexes = {1, 99, 1};
    Open();
    EXPECT_EQ(Shown(), std::vector<std::string>{"Place2"});
}

TEST_F(WaitingFirebugs, ACaughtOneIsPaidWhenItsSwarmHasArrived) {
    stored->firebugPositionIndexes = {0};
    int payments = 0;
    Open().OnCollectFirebug += [&] { ++payments; };
    Hands::Tap("Place1");
    Frames(40);
    EXPECT_TRUE(Shown().empty());
    EXPECT_EQ(Wallet(), firebugsBefore) << "they still fly";
    Frames(80);
    EXPECT_EQ(Wallet(), firebugsBefore + FirebugCollectableController::FIREBUG_AMOUNT);
    EXPECT_TRUE(stored->firebugPositionIndexes.empty());
    EXPECT_EQ(payments, 1);
}

TEST_F(WaitingFirebugs, WhoeverCaughtThemIsPaidThoughTheScreenIsLeft) {
    stored->firebugPositionIndexes = {0, 1};
    FirebugCollectableController& screen = Open();
    Hands::Tap("Place1");
    Frames(5);
    const std::shared_ptr<Engine::User> player = manager->User;
    screen.Destroy();
    Play();  // somebody else
    Frames(5);
    EXPECT_EQ(player->Wallet.Currency(), firebugsBefore + FirebugCollectableController::FIREBUG_AMOUNT);
    EXPECT_EQ(dynamic_cast<VornProfile&>(*player->Profile).CollectableFirebugs.firebugPositionIndexes, std::vector<int>{1});
}

TEST_F(WaitingFirebugs, InALevelThereAreOnlyRewards) {
    stored->firebugPositionIndexes = {0};
    FirebugCollectableController& firebugs = Open(false);
    EXPECT_TRUE(Shown().empty());
    firebugs.FirebugAwardAmount = 40;
    firebugs.ShowFirebugCollectAnimationFromCenter();
    Frames(120);
    EXPECT_EQ(Wallet(), firebugsBefore + 40);
    EXPECT_EQ(stored->firebugPositionIndexes, std::vector<int>{0}) << "those of the map wait on";
}

TEST_F(WaitingFirebugs, WhoeverWaitsForTheLevelsCounterPays) {
    auto& counter =
        *Platform::Resources::Get().Load<Platform::Template>("VUV/UI/BlueCurrencyBar")->Instantiate().GetBelow<VUVFirebugCounter>();
    std::string order;
    counter.Show([&] { order += "a"; });
    Frames(5);
    counter.Hide([&] { order += "h"; });  // what was paid before
    counter.Show([&] { order += "b"; });
    Frames(120);
    EXPECT_EQ(order, "ab");
    counter.Hide();
    Frames(120);
    EXPECT_EQ(order, "abh");
    EXPECT_EQ(counter.State(), VUVFirebugCounter::CounterState::Hidden);
}
