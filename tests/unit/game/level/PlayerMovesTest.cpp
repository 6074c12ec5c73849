// How the player feels in the hands: moves begin at once, and end where they should, from wherever a child would begin them.
#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/player/PlayerAnimationDefines.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "platform/animation/Animator.h"
#include "support/PlayedLevel.h"

using namespace Platform;
using namespace Game;

namespace {

using Picture = std::vector<std::string>;

struct Move {
    const char* Name;
    Picture Level;
    bool Running;
    float From, To;     // where jump is pressed
    float Goal;         // the middle of the tile that it leads to
    float Height = 0;   // of its floor
    float Room = 1.1f;  // how far from there it may come to rest
};

const Move MOVES[] = {
    {"over a gap", {"==== =="}, true, 5.05f, 7.4f, 11, 0, 2.1f},
    {"over a gap, to a single tile", {"==== = "}, true, 5.05f, 7.4f, 10},
    {"over a gap from a stand", {"=== = "}, false, 3.05f, 5, 8},
    {"up a wall from a stand", {"   ==", "===##"}, false, 3.05f, 4.85f, 6, 2},
    {"up a wall in a run", {"    ==", "====##"}, true, 5.05f, 6.85f, 8, 2},
    {"up to a floating floor from a stand", {"   --", "===  "}, false, 3.05f, 4.95f, 6, 2},
    {"up to a floating floor in a run", {"    --", "====  "}, true, 5.05f, 6.95f, 8, 2},
    {"over a gap to a wall from a stand", {"    ==", "=== ##"}, false, 3.05f, 4.95f, 8, 2},
    {"over a gap to a wall in a run", {"     ==", "==== ##"}, true, 5.05f, 6.95f, 10, 2},
    {"over a gap to a floating floor", {"     --", "====   "}, true, 5.05f, 6.95f, 10, 2},
};

Picture Mirrored(Picture level) {
    for (std::string& row : level) std::reverse(row.begin(), row.end());
    return level;
}

class PlayerMovesTest : public PlayedLevel {};

}  // namespace

TEST_F(PlayerMovesTest, EveryJumpAndClimbEndsOnItsTile) {
    for (const Move& move : MOVES)
        for (const bool left : {false, true}) {
            Build(left ? Mirrored(move.Level) : move.Level);
            const float end = 2.0f * (move.Level.front().size() - 1);
            const auto seen = [&](float x) { return left ? end - x : x; };  // as if it went to the right
            const char* const way = left ? "Left" : "Right";
            for (const int rate : {30, 60, 144})
                for (float x = move.From; x < move.To; x += 0.13f) {
                    frameTime = 1.0 / rate;
                    Place(seen(move.Running ? x - 3 : x), left);
                    if (move.Running) {
                        Hold({way});
                        Run(0.1f);
                        ASSERT_TRUE(RunUntil([&] { return seen(At().x) >= x - 0.05f || player->Doing(Actions::Idle); }, 3));
                    }
                    Hold({way, "Space"});
                    Run(0.1f);
                    Hold({way});
                    RunUntil([&] { return !IsOnFoot(); }, 0.2f);
                    RunUntil([&] { return IsOnFoot(); }, 3);
                    Hold({});
                    const bool rests = RunUntil([&] { return AtRest(); }, 3);
                    EXPECT_TRUE(rests && std::abs(seen(At().x) - move.Goal) < move.Room && std::abs(At().y - move.Height) < 0.03f)
                        << move.Name << " to the " << way << " at " << rate << " frames, pressed at " << x << ": at " << seen(At().x)
                        << ", " << At().y;
                }
        }
}

// Else it would stand among those who play it.
TEST_F(PlayerMovesTest, WhoLeapsIntoACutsceneComesDownThere) {
    Build({"==== ====="});
    for (const auto& [jump, begins, lands] : {std::tuple(3.0f, 4.5f, 4.5f), std::tuple(6.5f, 8.0f, 9.0f)}) {  // the second over the gap
        player->EnableControls();
        Place(jump - 3);
        Hold({"Right"});
        ASSERT_TRUE(RunUntil([&] { return At().x >= jump; }, 3));
        Hold({"Right", "Space"});
        ASSERT_TRUE(RunUntil([&] { return At().x >= begins; }, 3));
        ASSERT_FALSE(IsOnFoot());
        player->StartWatchingCutscene();
        Hold({});
        EXPECT_TRUE(RunUntil([&] { return AtRest(); }, 3));
        EXPECT_NEAR(At().x, lands, 0.8f);
        EXPECT_NEAR(At().y, 0, 0.03f);
    }
}

TEST_F(PlayerMovesTest, RunsWithinTwoStepsOfThePress) {
    Build({"======"});
    for (const bool left : {false, true}) {
        Place(4, left);
        const float start = At().x;
        Hold({left ? "Left" : "Right"});
        Runtime().Frame(0.02);  // the press arrives
        Loop::Get().Step(2);
        EXPECT_TRUE(player->Doing(left ? Actions::MoveLeft : Actions::MoveRight));
        EXPECT_GT((At().x - start) * (left ? -1 : 1), 0);
        Run(0.3f);
        EXPECT_GT(player->SpeedX, 3);
    }
}

TEST_F(PlayerMovesTest, TheFaceStaysOutOfAWall) {
    constexpr float WALL = 5, HEAD = 0.3f;
    Build({"   =", "   #", "===#"});
    Place(2);
    const auto head = [&] { return player->Animator->Bone("Head")->Transform.Position().x; };
    Hold({"Right"});
    Run(2);
    EXPECT_LT(head(), WALL - HEAD);
    EXPECT_GT(At().x, WALL - 0.35f) << "only the picture steps back";
}

TEST_F(PlayerMovesTest, WhoGivesSomethingBesideAWallMovesSmoothly) {
    Build({"   =", "   #", "===#"});
    Place(2);
    Hold({"Right"});
    Run(2);
    Hold({});
    Run(0.5f);
    auto& person = Object::Make("Person").Add<InteractableObject>();
    person.Owner().Transform.SetPosition(At() + Vector3(0, 0, 2));
    player->Interact(&person);
    ASSERT_TRUE(RunUntil([&] { return player->Doing(Actions::HandOut); }, 0.5f));
    float before = At().x, widest = 0;
    RunUntil(
        [&] {
            widest = std::max(widest, std::abs(At().x - std::exchange(before, At().x)));
            return player->Doing(Actions::Idle);
        },
        5);
    EXPECT_LT(widest, 0.1f) << "units in one frame";
}

TEST_F(PlayerMovesTest, WhatIsGivenAfterAnInterruptionIsToldOnce) {
    Build({"===="});
    Place(2);
    auto& person = Object::Make("Person").Add<InteractableObject>();
    person.objective = "fed_citizen";
    person.Owner().Transform.SetPosition(At() + Vector3(0, 0, 2));
    int told = 0;
    player->PlayerActionComplete += [&told] { ++told; };
    player->Interact(&person);
    ASSERT_TRUE(RunUntil([&] { return player->Doing(Actions::HandOut); }, 0.5f));
    player->ForceOverrideAction(Actions::JumpSmall);
    ASSERT_TRUE(RunUntil([&] { return AtRest(); }, 5));
    player->Interact(&person);
    ASSERT_TRUE(RunUntil([&] { return told > 0; }, 6));
    EXPECT_EQ(told, 1);
}

TEST_F(PlayerMovesTest, TurnsAndRunsOn) {
    Build({"========"});
    Place(4);
    Hold({"Right"});
    Run(1);
    Hold({"Left"});
    EXPECT_TRUE(RunUntil([&] { return player->Doing(Actions::MoveLeft) && player->DirectionX() < 0; }, 0.5f));
    const float turned = At().x;
    Run(0.3f);
    EXPECT_LT(At().x, turned - 0.5f) << "it keeps its speed";
}

TEST_F(PlayerMovesTest, AJumpPressedJustBeforeLandingFollows) {
    Build({"====================="});
    for (const char* way : {"Right", ""}) {
        Place(2);
        Hold({way});
        Run(0.5f);
        const auto jumpsAgainAfterPressAt = [&](float beforeLanding) {
            Hold({way, "Space"});
            EXPECT_TRUE(RunUntil([&] { return player->Doing(Actions::JumpSmall); }, 0.1f));
            Hold({way});
            RunUntil([&] { return player->IsGravityIgnored; }, 0.2f);
            Run(0.84f - beforeLanding);
            Hold({way, "Space"});
            Run(0.04f);
            Hold({way});
            EXPECT_TRUE(RunUntil([&] { return !player->Doing(Actions::JumpSmall); }, 0.5f));
            const bool again = RunUntil([&] { return player->Doing(Actions::JumpSmall); }, 0.3f);
            RunUntil([&] { return !player->Doing(Actions::JumpSmall); }, 1.2f);
            Run(0.2f);
            return again;
        };
        EXPECT_TRUE(jumpsAgainAfterPressAt(0.08f)) << way;
        EXPECT_FALSE(jumpsAgainAfterPressAt(0.3f)) << way;
    }
}

TEST_F(PlayerMovesTest, RollsWhenJumpIsHeldAtALanding) {
    for (const bool held : {true, false}) {
        Build({"==    ", "##===="});
        Place(1.5f);
        Hold({"Right"});
        EXPECT_TRUE(RunUntil([&] { return player->IsFalling() && player->SpeedY() < -2; }, 2));
        held ? Hold({"Right", "Space"}) : Hold({"Right"});
        const auto rolls = [&] { return player->AnimatorController->TestAnim(PlayerAnimationDefines::Nodes::FallingRolling); };
        EXPECT_EQ(RunUntil(rolls, 1), held);
        Hold({});
        EXPECT_TRUE(RunUntil([&] { return AtRest(); }, 2));
    }
}

TEST_F(PlayerMovesTest, RunsOnOverALightFall) {
    Build({"====     ", "####====="});
    Place(1);
    Hold({"Right"});
    ASSERT_TRUE(RunUntil([&] { return At().x > 6; }, 3));
    EXPECT_TRUE(player->JumpAtEdge);
    while (At().x < 12) {
        const float before = At().x;
        Run(0.1f);
        ASSERT_GT(At().x - before, 0.3f) << "at " << before << ", " << At().y;
    }
    EXPECT_NEAR(At().y, 0, 0.03f);
}

// Nobody presses two buttons in the same moment.
TEST_F(PlayerMovesTest, AnArrowJustAfterTheJumpMakesItALeap) {
    Build({"=========="});
    for (const bool left : {false, true})
        for (const float later : {0.0f, 0.03f, 0.05f}) {
            Place(left ? 12 : 6, left);
            const float start = At().x;
            Hold({"Space"});
            Run(later);
            Hold({"Space", left ? "Left" : "Right"});
            EXPECT_TRUE(RunUntil([&] { return At().y > 0.6f; }, 0.8f)) << later;
            RunUntil([&] { return IsOnFoot(); }, 1);
            EXPECT_GT(std::abs(At().x - start), 3) << later;
        }
}

TEST_F(PlayerMovesTest, ClimbsNothingByItselfAfterACutscene) {
    Build({"   ==", "===##"});
    for (int frames = 24; frames < 40; ++frames) {
        Place(4.4f);
        Hold({"Left"});
        Run(0.02f);
        Hold({"Right", "Space"});
        Run(static_cast<float>(frames) / 60);
        player->StartWatchingCutscene();
        Hold({});
        Run(2.5f);
        const float height = At().y;
        player->LeavingCutscene();
        Run(1);
        EXPECT_NEAR(At().y, height, 0.1f) << frames;
    }
}

TEST_F(PlayerMovesTest, StopsBeforeAWallAndFallsDownADrop) {
    Build({"==    ", "##   =", "##===#"});
    Place(4);
    Hold({"Right"});
    Run(3);
    EXPECT_TRUE(player->Doing(Actions::Idle)) << "there is a wall";
    EXPECT_NEAR(At().x, 8.85f, 0.4f);

    Place(0);
    Hold({"Right"});
    Run(0.9f);
    Hold({});
    EXPECT_TRUE(RunUntil([&] { return AtRest(); }, 2));
    EXPECT_NEAR(At().y, 0, 0.03f);
    EXPECT_FALSE(player->IsDead());
}

TEST_F(PlayerMovesTest, ComesBackFromDeepFallsWaterAndHoles) {
    Build({"==        ", "##        ", "##        ", "##===~= ==", "####### ##"});
    const struct {
        float From, Seconds;
        const char* What;
    } deaths[] = {{1, 1.2f, "a drop of three cells"}, {8, 1, "water"}, {13, 0.8f, "a hole"}};
    for (const auto& death : deaths) {
        Place(death.From);
        Run(0.1f);
        Hold({"Right"});
        EXPECT_TRUE(RunUntil([&] { return player->IsDead(); }, 4)) << death.What;
        Hold({});
        EXPECT_TRUE(RunUntil([&] { return AtRest(); }, 3)) << death.What;
        EXPECT_FALSE(player->IsDead());
        EXPECT_GE(At().y, -0.01f) << At().x << death.What;
    }
}
