// What needs a tool, in the levels to practise in, with the real bag.
#include <random>
#include <set>

#include "game/data/inventory/InventoryManager.h"
#include "game/level/actions/ThoughtBubble.h"
#include "game/level/actions/items/FeedAnimalsTSA.h"
#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/fixtures/platforms/CloudPlatform.h"
#include "game/level/fixtures/platforms/MovingPlatform.h"
#include "game/level/goals/EndGameArea.h"
#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/input/Input.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/Folders.h"
#include "support/PlayedGame.h"

using namespace Platform;
using namespace Game;
using Items = Game::ContentDefines::PlayerInventoryItemTypes;

// Opens a practice level with the real bag wired to the player, steers by feeding keys, and reads
// the outcome from the player, the bag and the thought bubbles.
class ToolsTest : public PlayedGame {
protected:
    // Copies one scene into the test's own assets folder and loads it from there. The ASSERT
    // leaves just this method, so a test that must not go on after a failed load asks
    // HasFatalFailure itself.
    void Open(const std::string& level) {
        Start();
        Play();
        std::filesystem::create_directories(folder / "assets/Scenes");
        // Without copy options an existing file is an error, so a level can be opened once per
        // test folder.
        std::filesystem::copy(TestsFolder() + "/practice/Scenes/" + level + ".scene", folder / "assets/Scenes");
        const auto loading = Scenes::Get().Load(level);
        for (int i = 0; i < 600 && !loading->Done(); ++i) Frames(1);
        ASSERT_FALSE(loading->Failed()) << loading->Fault();
        bag = manager->InventoryManager.get();
        // The player gets the same bag that the test holds, and the tile event makes that bag
        // check its active consumable. Both are wired before the five seconds of settling, so that
        // no tile change in them goes unheard.
        Player().PlayerInventory = bag;
        Player().OnGridTileChange += Bind<&InventoryManager::CheckForActiveConsumable>(bag.Get());
        Run(5);
    }
    static PlayerController& Player() { return *VUVManager::Instance()->Player; }
    static float X() { return Player().Owner().Transform.Position().x; }

    // Sixty frames count as a second and the fraction is cut off: 0.5 gives 30 frames, anything
    // under a sixtieth gives none.
    void Run(float seconds) { Frames(static_cast<int>(seconds * 60)); }
    static void Press(const char* key, bool down) {
        // Feeds a key just when its state changes, so loops may call this in every frame without a
        // held key being pressed anew.
        if (Input::Get().Held(key) != down) Input::Get().FeedKey(key, down);
    }
    // Whether the player got there by running, at most so many seconds.
    bool RunTo(float x, float patience = 8) {
        const bool left = x < X();
        Press(left ? "Left" : "Right", true);
        for (float waited = 0; waited < patience && (left ? X() > x : X() < x); waited += 1 / 60.0f) Frames(1);
        Press("Left", false);
        Press("Right", false);
        Run(0.7f);
        // After 0.7 seconds to slow down, half a unit short still counts, and so does
        // overshooting: RunTo(10) from the left holds from just over 9.5.
        return left ? X() < x + 0.5f : X() > x - 0.5f;
    }
    // A bubble counts when it hangs below the player, bears the item's name and is shown; a hidden
    // one of the right name is no thought.
    bool Thinks(Items item) const {
        const auto thoughts = Player().Owner().GetAllBelow<ThoughtBubble>();
        return std::ranges::any_of(thoughts, [&](const ThoughtBubble* thought) {
            return thought->Owner().Name == "InventoryKeyedTSA_" + ContentDefines::NameOf(item) && thought->Owner().Shown();
        });
    }

    // To one side or the other, at most so many seconds from now.
    bool MovesWithin(float patience) {
        const float from = X();
        for (int frame = 0; frame < patience * 60; ++frame) {
            // Frames 0 to 119 go right, 120 to 239 left and so on, so a wall on one side does not
            // decide the matter. Space is down for one frame in sixty, first in frame 59, which
            // makes each press a new jump.
            Press("Right", frame / 120 % 2 == 0);
            Press("Left", frame / 120 % 2 == 1);
            Press("Space", frame % 60 == 59);
            Frames(1);
            // All three must hold in the same frame, so neither a fall nor a twitch on the spot
            // passes. The arrow is still down on return; the caller's next round sets the keys
            // anew.
            if (!Player().IsFloating && Player().SpeedX > 1 && std::abs(X() - from) > 0.2f) return true;
        }
        return false;
    }

    Ref<InventoryManager> bag;
};

TEST_F(ToolsTest, AGateOpensForWhoHasTheToolInTheHand) {
    Open("practise_gates");
    EXPECT_FALSE(RunTo(10, 6)) << "the brambles are closed";
    EXPECT_TRUE(Thinks(Items::GardeningGloves));
    // Holding the jump key for a second must not get past the gate either.
    Press("Space", true);
    Run(1);
    Press("Space", false);
    EXPECT_FALSE(RunTo(10, 3));
    // Walking away has to end the thought and coming back has to bring it again, because owning
    // the gloves does not open the gate until they are activated.
    ASSERT_TRUE(RunTo(0.4f));
    EXPECT_FALSE(Thinks(Items::GardeningGloves));
    ASSERT_TRUE(bag->IsPlayerInventorytemOwned(Items::GardeningGloves)) << "whatever is in the wallet";
    EXPECT_FALSE(RunTo(10, 4)) << "they are still in the bag";
    EXPECT_TRUE(Thinks(Items::GardeningGloves));
    bag->ActivateItem(Items::GardeningGloves);
    EXPECT_TRUE(RunTo(14));
    EXPECT_TRUE(bag->ItemActivated(Items::GardeningGloves)) << "they are not used up";
    EXPECT_TRUE(RunTo(6) && RunTo(14)) << "it stays open";
    Run(1);
    EXPECT_FALSE(Thinks(Items::GardeningGloves));
}

// A jump carries further than a run. It still has to end where the player thinks of the tool, and can use it.
TEST_F(ToolsTest, WhoJumpsAtAGateStandsBeforeIt) {
    Open("practise_gates");
    // The first pair gives the list its type, so the other two can be bare braces.
    for (const auto& [gate, tool] : {std::pair(10.0f, Items::GardeningGloves), {38.0f, Items::SlingShot}, {54.0f, Items::StrengthChisel}})
        for (const float before : {1.4f, 2.2f, 3.0f}) {
            // With the gate at 10 and 2.2 before it, the run starts at 6 and space goes down past
            // 7.8. Space is up again by frame 90 at the latest, while the arrow stays down for all
            // 180 frames and pushes the player against the gate.
            Player().Owner().Transform.SetPosition({gate - 4, 0.1f, 0});
            Run(0.5f);
            Press("Right", true);
            for (int frame = 0; frame < 180; ++frame) {
                Press("Space", X() > gate - before && frame < 90);
                Frames(1);
            }
            Press("Right", false);
            Run(0.7f);
            EXPECT_TRUE(Thinks(tool)) << "at " << X() << ", after a jump " << before << " before the gate at " << gate;
        }
}

TEST_F(ToolsTest, SandalsCarryOverTheClouds) {
    Open("practise_clouds");
    ASSERT_TRUE(RunTo(0.4f));
    ASSERT_TRUE(RunTo(10));
    EXPECT_TRUE(Thinks(Items::CloudSandals));
    // The same run twice, first without the sandals, to show that they make the difference.
    for (const bool wears : {false, true}) {
        if (wears) bag->ActivateItem(Items::CloudSandals);
        if (X() < 9) RunTo(9);
        Press("Right", true);
        float highest = 0;
        for (int frame = 0; frame < 60 * 6 && highest < 30; ++frame) {
            // The remainder tells how far the player is past the last edge: at 14.5 it is 3.5 and
            // space goes down, at 15.05 it is 0.05 and space is still held. Short of 11 it is
            // negative and would pass as below 0.1, hence the bound of 10.4.
            const float toEdge = std::fmod(X() - 11, 4.0f);  // floors end at 11, clouds at 15, 19 …
            Press("Space", X() > 10.4f && (toEdge > 3.4f || toEdge < 0.1f));
            Frames(1);
            // A fall ends the attempt before its x is noted, so drifting on below the floor adds
            // nothing.
            if (Player().Owner().Transform.Position().y < -0.5f) break;
            highest = std::max(highest, X());
        }
        Press("Right", false);
        Press("Space", false);
        if (wears)
            EXPECT_GT(highest, 29);
        else
            EXPECT_LT(highest, 17);
        Run(6);
    }
}

TEST_F(ToolsTest, CementSlowsDownTheRafts) {
    Open("practise_cement");
    const auto& raft = *Scenes::Get().FindFirst<MovingPlatform>();
    EXPECT_EQ(raft.MovementTimeMultiplier, 1);
    ASSERT_TRUE(RunTo(0.4f));
    // Cement is used up when it is activated, unlike the gloves at the gates.
    bag->ActivateItem(Items::Cement);
    Run(0.1f);
    EXPECT_EQ(raft.MovementTimeMultiplier, 0.5f);
    EXPECT_FALSE(bag->IsPlayerInventorytemOwned(Items::Cement));
}

TEST_F(ToolsTest, EachOfTwoAnimalsTakesFeedOfItsOwn) {
    Open("practise_feeding");
    Object& goat = Template::InstantiateFrom("VUV/Fixtures/HungryGoat", nullptr);
    goat.Name = "HungryGoat";
    // A multiset, so that one animal fed twice would show up as two equal names.
    std::multiset<std::string> fed;
    for (auto* animal : Scenes::Get().FindAll<FeedAnimalsTSA>()) {
        if (animal->Owner().Transform.Position().x > 12) continue;
        // Each animal gets a mouth of its own that reports under the animal's name. Both mouths
        // stand at the same place, so the position cannot tell who was fed.
        auto& mouth = Object::Make("Mouth").Add<InteractableObject>();
        mouth.objective = animal->Owner().Name;
        mouth.HandleComplete += [&fed](const std::string& name, int) { fed.insert(name); };
        mouth.Owner().Transform.SetPosition({12, 0, 0.9f});
        animal->interactableObject = &mouth;
    }
    goat.Transform.SetPosition({10, 1, 0});
    for (int feeds = 0; feeds < 2; ++feeds) bag->PickUpItem(ContentDefines::NameOf(Items::AnimalFeed));
    ASSERT_TRUE(RunTo(9.4f));
    bag->ActivateItem(Items::AnimalFeed);
    Run(6);
    // One activation feeds one animal, and the second portion stays in the bag until it is
    // activated too.
    EXPECT_EQ(fed.size(), 1u);
    ASSERT_TRUE(bag->IsPlayerInventorytemOwned(Items::AnimalFeed)) << "the other one's";
    bag->ActivateItem(Items::AnimalFeed);
    Run(6);
    EXPECT_EQ(fed, (std::multiset<std::string>{"HungryGoat", "HungrySheep"}));
    EXPECT_FALSE(bag->IsPlayerInventorytemOwned(Items::AnimalFeed));
}

TEST_F(ToolsTest, OnlyWhatIsHandedOutToIsGivenSomething) {
    using Actions = PlayerController::PlayerActions;
    Open("practise_feeding");
    auto& person = Object::Make("Person").Add<InteractableObject>();
    person.Owner().Transform.SetPosition(Player().Owner().Transform.Position() + Vector3(2, 0, 0.9f));
    // HandOut comes last: were it first, the player might still be doing it when the other two are
    // checked.
    for (const Actions action : {Actions::OperateWinch, Actions::JumpSmall, Actions::HandOut}) {
        person.playerAction = action;
        Player().Interact(&person);
        Run(0.3f);
        EXPECT_EQ(Player().Doing(Actions::HandOut), action == Actions::HandOut);
    }
}

TEST_F(ToolsTest, AHintStopsThePlayerOnceAndTheLastOneGivesFeed) {
    Open("practise_hints");
    const Object& butterfly = *Scenes::Get().Find("Butterfly");
    // The arrow stays down through all the hints, so the player runs on to the next one as soon as
    // the controls are back.
    Press("Right", true);
    for (const char* hint : {"AboutTheThing", "AboutTheBag", "AboutTheCamera", "AboutTheFeed"}) {
        const std::string button = hint + std::string("/ContinueButton");
        ASSERT_TRUE(FramesUntil([&] { return Hands::Find(button); })) << hint;
        EXPECT_FALSE(Player().ControlsEnabled());
        // The butterfly is inactive during the first hint and active from the second on.
        EXPECT_EQ(butterfly.Active(), hint != std::string("AboutTheThing"));
        // A tap after one second must not close the hint, a tap some 1.3 seconds later must.
        Run(1);
        Hands::Tap(button);
        Run(0.1f);
        ASSERT_NE(Hands::Find(button), nullptr) << "there was no time to read it";
        Run(1.2f);
        // Also checked at the last hint before it is closed, so it is the closing that gives the
        // feed.
        EXPECT_FALSE(bag->IsPlayerInventorytemOwned(Items::AnimalFeed));
        Hands::Tap(button);
        Run(0.1f);
    }
    EXPECT_TRUE(bag->IsPlayerInventorytemOwned(Items::AnimalFeed));
    Press("Right", false);
    EXPECT_TRUE(RunTo(2) && RunTo(22)) << "nothing is told twice";
}

class AnyToolTest : public ToolsTest, public testing::WithParamInterface<const char*> {};
INSTANTIATE_TEST_SUITE_P(Practice, AnyToolTest,
                         testing::Values("practise_gates", "practise_feeding", "practise_clouds", "practise_cement", "practise_caves",
                                         "practise_levers", "practise_winch"),
                         [](const auto& level) { return std::string(level.param); });

// A child with a full bag tries everything everywhere, goes back to the last lantern in the midst of it, and can always go on.
TEST_P(AnyToolTest, WhoeverTriesItCanMoveAgain) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    // A fixed seed replays the same presses in each run. The raw numbers are reduced by remainder
    // because the standard fixes what mt19937 yields, but not what the distributions make of it.
    std::mt19937 chance(7);
    std::vector<const Tile*> floors;
    auto& gate = *Scenes::Get().FindFirst<EndGameArea>();
    const float end = gate.Owner().Transform.Position().x;
    bool over = false;
    gate.AreaComplete += [&over] { over = true; };
    for (const auto* tile : Scenes::Get().FindAll<Tile>()) {
        const float x = tile->Owner().Transform.Position().x;
        // Leaves out the start and the last 4 units before the end. At least one floor must
        // remain, as the pick below divides by their number.
        if (tile->TileType == TileData::TileTypes::Floor && x > 0 && x < end - 4) floors.push_back(tile);
    }
    for (int round = 0; round < 40; ++round) {
        Player().Owner().Transform.SetPosition(floors[chance() % floors.size()]->Owner().Transform.Position() - Vector3(0, 0.9f, 0));
        for (int press = 0; press < 10; ++press) {
            const auto item = static_cast<Items>(chance() % 9);
            if (!bag->IsPlayerInventorytemOwned(item)) bag->PickUpItem(ContentDefines::NameOf(item));
            if (chance() % 2 == 0) bag->ActivateItem(item);
            // Right is held two times in three and left one in four, independently, so both may be
            // down together.
            Press("Right", chance() % 3 != 0);
            Press("Left", chance() % 4 == 0);
            Press("Space", chance() % 2 == 0);
            Frames(1 + static_cast<int>(chance() % 50));
        }
        Press("Space", false);
        if (chance() % 4 == 0) Player().Dead();
        // Reads the flag and resets it in one step, so the controls are given back once for each
        // time the end was reached.
        if (std::exchange(over, false)) Player().EnableControls();  // there the game would go on
        const float x = X();
        ASSERT_TRUE(MovesWithin(8)) << "at " << x << " in round " << round;
    }
}
