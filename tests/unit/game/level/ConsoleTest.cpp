// Levers and wheels, and what they move, with the real player beside them.
#include "game/level/actions/ConsoleTSA.h"
#include "game/level/fixtures/platforms/CloudPlatform.h"
#include "game/level/fixtures/platforms/LeverConsole.h"
#include "game/level/fixtures/platforms/TriggerConsole.h"
#include "game/level/grid/DynamicTile.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "support/PlayedLevel.h"

using namespace Platform;
using namespace Game;

// Each character given to Build is a tile two units wide with its centre at twice its index, so
// six tiles reach from -1 to 11. The rafts are put at 20 or beyond and at a height of 9, where the
// player can't meet them.
class ConsoleTest : public PlayedLevel {
protected:
    static Object& Put(const char* path, Vector3 position) { return Resources::Get().Load<Template>(path)->Root().CloneAt(position); }

    // Moves up by `height` and back.
    LeverConsole& PutLever(std::initializer_list<MovingPlatform*> platforms, float height) {
        auto& lever = *Put("VUV/Fixtures/Lever", {4, 1, 0}).Get<LeverConsole>();
        // The last number is the speed: four units take two seconds. A test may still change an
        // entry afterwards.
        for (MovingPlatform* platform : platforms) lever.MovingPlatforms.push_back({platform, {0, height, 0}, {0, -height, 0}, 2});
        return lever;
    }
    // Opens by two units at four a second, and closes after `open` seconds.
    TriggerConsole& PutWheel(MovingPlatform& door, float open) {
        auto& wheel = *Put("VUV/Fixtures/Wheel", {4, 1, 0}).Get<TriggerConsole>();
        // With `open` at 1 the door rises until 0.5 seconds, stands open until 1.5 and is down
        // again at 2. The times in the tests below rest on this.
        wheel.Steps = {{&door, {{0, 2, 0}, 4, 0}}, {&door, {{0, -2, 0}, 4, open}}};
        return wheel;
    }
    MovingPlatform& PutRaft(float x) { return *Put("VUV/Tiles/Raft", {x, 9, 0}).Get<MovingPlatform>(); }
    // Measured from the 9 at which PutRaft places it, so a raft at rest has the height 0.
    static float Height(const MovingPlatform& platform) { return platform.Owner().Transform.Position().y - 9; }
};

TEST_F(ConsoleTest, WhoDiesBesideALeverLeavesItAlone) {
    Build({"======"});
    LeverConsole& lever = PutLever({&PutRaft(20)}, 4);
    Place(4);
    player->Dead();
    Hold({"Space"});
    Run(0.3f);
    EXPECT_EQ(lever.TargetState(), MovingPlatformState::Alpha);
}

TEST_F(ConsoleTest, AJumpBesideALeverThrowsItThereAndBackOnTheSpot) {
    Build({"======"});
    MovingPlatform &first = PutRaft(20), &second = PutRaft(24);
    // The empty third entry must be passed over without harm to the other two.
    LeverConsole& lever = PutLever({&first, &second, nullptr}, 4);
    // Half the speed of the first, so the two need different times for the whole way.
    lever.MovingPlatforms[1].Speed = 1;
    Place(4);
    Run(0.1f);
    Hold({"Space"});
    Run(0.6f);
    EXPECT_EQ(lever.TargetState(), MovingPlatformState::Beta);
    // Beside a lever the jump is used up by throwing it, and the player stays on the ground.
    EXPECT_LT(At().y, 0.1f) << "it jumped as well";
    const float height = Height(first);
    EXPECT_GT(height, 0.2f);
    Hold({});
    Hold({"Space"});
    Run(0.1f);
    EXPECT_EQ(lever.TargetState(), MovingPlatformState::Beta) << "it has to cool down";
    Hold({});
    Run(0.5f);
    EXPECT_TRUE(lever.Operate());
    // About 1.2 seconds after the throw each platform is at most that long a way up, whatever its
    // speed, and needs no longer to come back. Had they to cover all four units, they would take
    // two and four seconds and miss the limit.
    ASSERT_TRUE(RunUntil([&] { return first.IsFinished() && second.IsFinished(); }, 1.5f)) << "the way back is as short as the way there";
    EXPECT_NEAR(Height(first), 0, 0.01f);
    EXPECT_NEAR(Height(second), 0, 0.01f);
    lever.Operate();
    // Reset in the midst of a move puts everything back at once, hence the exact 0 below.
    lever.Reset();
    Run(0.2f);
    EXPECT_EQ(Height(first), 0);
    EXPECT_EQ(lever.TargetState(), MovingPlatformState::Alpha);
}

TEST_F(ConsoleTest, WhoRunsPastALeverAndJumpsThrowsItToo) {
    Build({"========"});
    MovingPlatform& raft = PutRaft(20);
    LeverConsole& lever = PutLever({&raft}, 4);
    Place(0);
    Run(0.1f);
    Hold({"Right"});
    // The jump is pressed shortly before the lever at 4, while the player is running.
    ASSERT_TRUE(RunUntil([&] { return At().x > 3.4f; }, 3));
    Hold({"Right", "Space"});
    Run(0.3f);
    EXPECT_EQ(lever.TargetState(), MovingPlatformState::Beta);
    EXPECT_LT(At().y, 0.1f) << "it jumped as well";
    Hold({"Right"});
    EXPECT_TRUE(RunUntil([&] { return At().x > 8; }, 2)) << "the run goes on";
}

// Even when it is thrown twice, and whatever the delay.
TEST_F(ConsoleTest, ALeverShowsWhatItMovesAndGivesTheViewBack) {
    for (const float delay : {0.0f, 1.0f}) {
        Build({"======"});
        auto& action = *PutLever({&PutRaft(60)}, 4).Owner().Get<ConsoleTSA>();
        // Stands where the raft is, far from the player, so that the view has to change to show
        // it.
        action.PanToCamera = Put("VUV/Fixtures/Shot", {60, 9, -9}).Get<VUVCamera>();
        action.FusionTime = 0.4f;
        action.Delay = delay;
        Place(4);
        Run(0.1f);
        const auto& camera = *VUVMainCamera::Instance();
        // Kept to check that the view returns to this very camera.
        const Ref<VUVCamera> before = camera.CurrentCamera;
        Hold({"Space"});
        Run(0.2f);
        Hold({});
        EXPECT_EQ(camera.CurrentCamera, action.PanToCamera);
        EXPECT_FALSE(player->ControlsEnabled());
        // Thrown again while the view is away. The camera of the shot must not be taken for the
        // one to go back to.
        action.PerformAction(action.Owner());
        ASSERT_TRUE(RunUntil([&] { return player->ControlsEnabled(); }, 0.9f + delay)) << delay;
        EXPECT_EQ(camera.CurrentCamera, before);
        // A late end of the second call could still switch the view, so two more seconds are
        // watched.
        Run(2);
        EXPECT_EQ(camera.CurrentCamera, before);
    }
}

TEST_F(ConsoleTest, ADoorClosesByItselfAndCanBeOpenedAgain) {
    Build({"======"});
    MovingPlatform& door = PutRaft(20);
    TriggerConsole& wheel = PutWheel(door, 1);
    Run(0.1f);
    for (int time = 0; time < 2; ++time) {
        ASSERT_TRUE(wheel.Operate());
        // Refused until the closing step is over too, not just the opening.
        EXPECT_FALSE(wheel.Operate()) << "it is under way";
        Run(0.8f);
        EXPECT_NEAR(Height(door), 2, 0.01f);
        ASSERT_TRUE(RunUntil([&] { return !wheel.GetIsOperating(); }, 2));
        EXPECT_NEAR(Height(door), 0, 0.01f);
    }
    wheel.Operate();
    Run(0.8f);
    // The door stands open and its closing is still due. Reset has to drop that step as well, or
    // the door would move again during the next two seconds.
    wheel.Reset();
    Run(2);
    EXPECT_EQ(Height(door), 0) << "somebody has come back to a checkpoint";
    // Now one turn performs one step, so the door stays up well past the two seconds of a full
    // round.
    wheel.StepByStep = true;
    wheel.Operate();
    Run(3);
    EXPECT_NEAR(Height(door), 2, 0.01f) << "it waits for the next turn";
}

TEST_F(ConsoleTest, ACounterweightOpensForGood) {
    for (const float when : {0.0f, 0.3f, 1.8f}) {  // at rest, while it opens, while it closes
        Build({"======"});
        MovingPlatform& door = PutRaft(20);
        TriggerConsole& wheel = PutWheel(door, 1);
        Run(0.1f);
        if (when > 0) {
            wheel.Operate();
            Run(when);
        }
        wheel.ApplyCounterweight();
        // The counterweight alone doesn't open a door at rest; it still has to be operated once.
        if (when == 0) wheel.Operate();
        Run(3);
        EXPECT_NEAR(Height(door), 2, 0.01f) << when;
        EXPECT_FALSE(wheel.Operate());
        // Even a return to a checkpoint leaves this door open, unlike one without a counterweight.
        wheel.Reset();
        Run(0.1f);
        EXPECT_NEAR(Height(door), 2, 0.01f) << when;
    }
}

TEST_F(ConsoleTest, ADoorWaitsForWhoStandsBelowIt) {
    Build({"========"});
    Object& door = Put("VUV/Fixtures/Door", {8, 1, 0});
    auto& leaf = *door.Child("Leaf")->Get<MovingPlatform>();
    // The leaf has to be known to the tilemap, or the player would walk through it.
    VUVManager::Instance()->Tilemap->AddDynamicTile(*leaf.Owner().Get<DynamicTile>());
    Place(4);
    Hold({"Right"});
    Run(2);
    EXPECT_LT(At().x, 7.5f);
    Hold({});
    leaf.Move({0, 2.8f, 0}, 4, {});
    Run(1);
    Hold({"Right"});
    ASSERT_TRUE(RunUntil([&] { return At().x > 7.8f; }, 3));
    Hold({});
    // The way down would take 0.7 seconds. After two the leaf is still above 3, since the player
    // stands below it, and it comes down once the way is free.
    leaf.Move({0, -2.8f, 0}, 4, {});
    Run(2);
    EXPECT_GT(leaf.Owner().Transform.Position().y, 3);
    Hold({"Right"});
    EXPECT_TRUE(RunUntil([&] { return At().x > 11; }, 3));
    Run(1);
    EXPECT_NEAR(leaf.Owner().Transform.Position().y, 1, 0.01f);
}

TEST_F(ConsoleTest, ACloudCanBeSentElsewhere) {
    Build({"======"});
    auto& cloud = *Put("VUV/Fixtures/Cloud", {20, 1, 0}).Get<CloudPlatform>();
    // Without the wobble the positions can be compared exactly.
    cloud.WobbleAmount = Vector2(0);
    cloud.WobbleSpeed = 0;
    Run(0.1f);
    int arrived = 0;
    cloud.Move({4, 0, 0}, 4, [&arrived] { ++arrived; });
    Run(0.5f);
    // Half of the one-second way from 20 to 24.
    EXPECT_NEAR(cloud.Owner().Transform.Position().x, 22, 0.2f);
    EXPECT_FALSE(cloud.IsFinished());
    Run(1);
    EXPECT_EQ(cloud.Owner().Transform.Position(), Vector3(24, 1, 0));
    EXPECT_EQ(arrived, 1);
    cloud.Reset();
    EXPECT_EQ(cloud.Owner().Transform.Position(), Vector3(20, 1, 0));
}

TEST_F(ConsoleTest, WithoutSandalsOneFallsThroughACloudAndFindsItAgain) {
    // The gap reaches from 3 to 11, and the cloud at 4 lies at its near end, right where the
    // player walks off the edge.
    Build({"==    =="});
    Object& object = Put("VUV/Fixtures/Cloud", {4, 1, 0});
    auto& cloud = *object.Get<CloudPlatform>();
    VUVManager::Instance()->Tilemap->AddDynamicTile(*object.Get<DynamicTile>());
    Place(1);
    Run(0.1f);
    Hold({"Right"});
    ASSERT_TRUE(RunUntil([&] { return At().y < -1; }, 3));
    Hold({});
    EXPECT_FALSE(cloud.CloudBodyContainer->Active());
    // Brings the cloud's body back and forgets that the player stood on it.
    cloud.Reset();
    EXPECT_TRUE(cloud.CloudBodyContainer->Active());
    EXPECT_FALSE(cloud.IsPlayerStandsOn);
}
