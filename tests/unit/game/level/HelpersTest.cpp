// Friends who come along, those who carry something, what needs more than one try, and places to be still in.
#include "game/level/fixtures/effects/QuietPlace.h"
#include "game/level/fixtures/gifts/RepeatedDeed.h"
#include "game/level/fixtures/platforms/MovingPlatform.h"
#include "game/level/grid/DynamicTile.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/Bearers.h"
#include "game/level/telling/Companion.h"
#include "game/level/telling/RunsAhead.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "support/PlayedLevel.h"

using namespace Platform;
using namespace Game;

// Tiles are two units wide around twice their index, and each row is two units above the one below
// it.
class HelpersTest : public PlayedLevel {
protected:
    static Object& Put(const char* path, Vector3 position) { return Resources::Get().Load<Template>(path)->Root().CloneAt(position); }
};

TEST_F(HelpersTest, AFriendFollowsOverAGapAndNeverStopsInTheAir) {
    Build({"=========== ============"});
    Place(4);
    // The friend walks at a depth of 1, beside the player's own lane.
    auto& friendOfMine = Put("VUV/Props/Man", {6, 0, 1}).Add<Companion>();
    const auto at = [&] { return friendOfMine.Owner().Transform.Position(); };
    Hold({"Right"});
    Run(1);
    Hold({});
    Run(1);
    EXPECT_FLOAT_EQ(at().x, 6);  // it hasn't joined yet
    friendOfMine.Join();
    Hold({"Right"});
    ASSERT_TRUE(RunUntil([this] { return At().x > 20.3f; }, 8));
    Hold({"Right", "Space"});
    // Waits for the landing too, so the keys aren't let go in mid-air.
    ASSERT_TRUE(RunUntil([this] { return At().x > 23.2f && !player->IsFloating; }, 3));
    Hold({});
    Run(3);
    // The gap lies between 21 and 23: there is no room behind it yet.
    EXPECT_TRUE(at().x < 21.2f || at().x > 22.8f) << at().x;
    EXPECT_NEAR(at().y, At().y, 0.1f);
    Hold({"Right"});
    Run(1.2f);
    Hold({});
    Run(3);
    EXPECT_NEAR(at().x, At().x - friendOfMine.apart, 0.5f);
}

TEST_F(HelpersTest, AFriendInTheAirStillLandsWhenACutsceneBegins) {
    Build({"=====          ", "#####=========="});
    Place(4);
    // Starts on the upper row, at a height of 2, and has to step down to 0 at x 9.
    auto& friendOfMine = Put("VUV/Props/Man", {4, 2, 1}).Add<Companion>();
    const auto height = [&] { return friendOfMine.Owner().Transform.Position().y; };
    friendOfMine.Join();
    Hold({"Right"});
    // Catches the friend between the two floors, when taking the controls away could leave it
    // hanging.
    ASSERT_TRUE(RunUntil([&] { return height() < 1.5f && height() > 0.5f; }, 8));
    player->DisableControls();
    Run(1);
    EXPECT_NEAR(height(), 0, 0.1f);
}

TEST_F(HelpersTest, WhoRacesThePlayerLeapsOverEverythingAndWaits) {
    Build({"        ==          ", "=====  =##== ======="});
    Place(2);
    auto& racer = Put("VUV/Props/Man", {4, 0, 1}).Add<RunsAhead>();
    // The goal is on the last stretch of ground, beyond both gaps and the step.
    racer.goal = 36;
    const auto at = [&] { return racer.Owner().Transform.Position(); };
    Run(3);
    EXPECT_NEAR(at().x, 2 + racer.lead, 0.5f);  // it doesn't run away
    Place(17);
    Run(3);
    EXPECT_NEAR(at().x, 17 + racer.lead, 2.1f);
    Place(34);
    Run(4);
    // The player at 34 would draw it further on by its lead, but it stops at the goal.
    EXPECT_NEAR(at().x, 36, 0.1f);
    EXPECT_NEAR(at().y, 0, 0.01f);
}

TEST_F(HelpersTest, WhoCarriesSomethingWaitsForAPlank) {
    Build({"====== ========="});
    // The gap lies between 11 and 13. The plank belongs there but starts at a depth of 3, out of
    // the way.
    Object& plank = Put("VUV/Tiles/Raft", {12, 1, 3});
    VUVManager::Instance()->Tilemap->AddDynamicTile(*plank.Get<DynamicTile>());
    Place(18);
    Object& group = Object::Make("Group");
    group.Transform.SetPosition({2, 0, 0});
    auto& bearers = group.Add<Bearers>();
    bearers.goal = 20;
    int arrived = 0;
    bearers.arrived += Callback<void()>([&] { ++arrived; });
    Run(5);
    // The bearers in front stop at the edge, so the group's own position stays back by `front`.
    EXPECT_NEAR(group.Transform.Position().x, 11 - bearers.front, 0.3f);
    plank.Get<MovingPlatform>()->Move({0, 0, -3}, 3, {});
    ASSERT_TRUE(RunUntil([&] { return group.Transform.Position().x > 19; }, 6));
    // The player dies just before the group arrives. The arrival must not be reported yet, but has
    // to come exactly once after the player is back.
    player->Dead();
    ASSERT_TRUE(RunUntil([this] { return !player->IsDead(); }, 6));
    EXPECT_EQ(arrived, 0) << "the scene that follows would be refused";
    Place(18);
    Run(3);
    EXPECT_NEAR(group.Transform.Position().x, 20, 0.1f);
    EXPECT_EQ(arrived, 1);
}

TEST_F(HelpersTest, OnlyWhoStandsStillFindsWhatIsHidden) {
    Build({"================"});
    Place(10);
    Object& gift = Object::Make("Gift");
    Object& place = Object::Make("Place");
    // Inactive while it is put together, so that the gift and the seconds are set before the
    // component comes to life.
    place.SetActive(false);
    place.Transform.SetPosition({10, 1, 0});
    auto& quiet = place.Add<QuietPlace>();
    quiet.gift = &gift;
    quiet.seconds = 2;
    place.SetActive(true);
    Run(1.6f);
    Hold({"Right"});
    Run(0.1f);
    Hold({});
    // The two rests make three seconds together, more than the two needed, but neither is long
    // enough alone. With the next 1.5 seconds the second rest reaches 2.9.
    Run(1.4f);
    EXPECT_FALSE(gift.Active());  // it had to begin anew
    Run(1.5f);
    EXPECT_TRUE(gift.Active());
}

TEST_F(HelpersTest, ADoorOpensAfterAsManyKnocksAsItNeeds) {
    Object& closed = Object::Make("Closed");
    Object& open = Object::Make("Open");
    Object& ajar = Object::Make("Ajar");
    auto& deed = Object::Make("Deed").Add<RepeatedDeed>();
    // The first step is how things stand at the beginning, so three steps need two completions.
    deed.steps = {&closed, &ajar, &open};
    int done = 0, counted = 0;
    deed.objective = "fed_citizen";
    deed.done += Callback<void()>([&] { ++done; });
    deed.HandleComplete += [&] { ++counted; };
    Run(0.1f);
    EXPECT_TRUE(closed.Active());
    EXPECT_FALSE(open.Active());
    deed.OnComplete();
    EXPECT_TRUE(ajar.Active());
    EXPECT_TRUE(deed.WantsMore());
    // Halfway, neither the callback nor the count towards the objective may have fired.
    EXPECT_EQ(done + counted, 0);
    deed.OnComplete();
    // One more than needed: both counts must stay at 1.
    deed.OnComplete();
    EXPECT_TRUE(open.Active());
    EXPECT_FALSE(closed.Active());
    EXPECT_FALSE(deed.WantsMore());
    EXPECT_EQ(done, 1);
    EXPECT_EQ(counted, 1);
}
