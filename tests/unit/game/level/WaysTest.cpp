// Ladders, tents, ropes and low walls: each has a level to practise in, tests/practice/Scenes.
#include <random>

#include "LevelRunner.h"
#include "game/data/profile/AttributePointData.h"
#include "game/level/player/AbstractPlayerAction.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "platform/animation/Animator.h"

using namespace Game;
using Actions = Game::PlayerController::PlayerActions;

namespace {

// One practice level, the action it is about, and where to stand so that a jump begins it.
struct Way {
    const char* Level;
    Actions Action;
    float Start, Height;  // of the player's feet, on the tile where it begins
};
// googletest finds this by its argument and names the level in failures; otherwise it would print
// the bytes of the struct.
void PrintTo(const Way& way, std::ostream* out) {
    *out << way.Level;
}

class WaysTest : public LevelRunner, public testing::WithParamInterface<Way> {
protected:
    // Brings the player from any state to the first frames of the way's action, and so can be
    // called again and again within one level. Its ASSERTs leave just this method; callers check
    // HasFatalFailure.
    void Begin() {
        Press("Space", false);
        Press("Right", false);
        Press("Left", false);
        finished = false;
        Player().EnableControls();
        for (int i = 0; i < 900 && !AtRest(); ++i) Frames(1);
        ASSERT_TRUE(AtRest()) << Where();
        // A little above the tile, so that the player settles onto it instead of starting inside
        // it.
        Player().Owner().Transform.SetPosition({GetParam().Start, GetParam().Height + 0.02f, 0});
        Player().AdjustFacingDirection(PlayerController::Directions::Right);
        Frames(30);
        Press("Space", true);
        Frames(4);
        Press("Space", false);
        ASSERT_TRUE(Player().Doing(GetParam().Action)) << Where();
    }
    // Stricter than standing still: an action that switched off gravity or collision must have
    // restored both, and the animator must be back in Locomotion.
    bool AtRest() {
        return Player().Doing(Actions::Idle) && !Player().IsFloating && Player().SpeedX == 0 && !Player().IsGravityIgnored &&
               !Player().IsCollisionIgnored && Player().AnimatorController->TestAtAnim(PlayerAnimationDefines::Nodes::Locomotion);
    }
    std::string Where() {
        const Platform::Vector3 at = Player().Owner().Transform.Position();
        return "action " + std::to_string(static_cast<int>(Player().CurrentAction()->PlayerAction)) + " at " + std::to_string(at.x) + ", " +
               std::to_string(at.y) + ", " + std::to_string(at.z);
    }
};

}  // namespace

TEST_P(WaysTest, LeadsOnToTheEndOfItsLevel) {
    Open(GetParam().Level);
    if (HasFatalFailure()) return;
    Run(60);
    EXPECT_TRUE(finished) << "stuck with " << Where();
    EXPECT_EQ(orbs.size(), 3u);
}

// Water, a cutscene, a lost fight with the keys: whatever comes at whatever moment, the player is free again, on its lane and on the
// ground.
TEST_P(WaysTest, CutShortAtAnyMomentLeavesThePlayerFree) {
    Open(GetParam().Level);
    if (HasFatalFailure()) return;
    const std::function<void()> deeds[] = {[&] { Player().Drowning(Player().Owner().Transform.Position().y); },
                                           [&] { Player().ForceOverrideAction(Actions::Dead); }, [&] { Player().StartWatchingCutscene(); },
                                           [&] { Player().Jump(true); }};
    // The moments are 1, 12, 23 up to 199. As 11 leaves 3 when divided by 4, the deeds take turns:
    // 1, 0, 3, 2 and again from 1.
    for (int moment = 1; moment < 200; moment += 11) {
        Begin();
        if (HasFatalFailure()) return;
        Frames(moment);
        deeds[moment % std::size(deeds)]();
        Frames(30);
        // Some of the deeds may hold the controls until somebody gives them back; the test does
        // that here before it waits for rest.
        Player().EnableControls();
        for (int i = 0; i < 600 && !AtRest(); ++i) Frames(1);
        ASSERT_TRUE(AtRest()) << "after " << moment << " frames: " << Where();
        ASSERT_TRUE(CanMove(12)) << "after " << moment << " frames: " << Where();
    }
}

TEST_P(WaysTest, WhoeverTurnsInTheNextMomentStandsStraight) {
    Open(GetParam().Level);
    if (HasFatalFailure()) return;
    for (const char* way : {"Left", "Right"}) {
        Begin();
        if (HasFatalFailure()) return;
        // Waits for the very frame in which the action ends, since the key has to come right after
        // it.
        for (int i = 0; i < 900 && Player().Doing(GetParam().Action); ++i) Frames(1);
        Press(way, true);
        Frames(3);
        Press(way, false);
        for (int i = 0; i < 300 && !AtRest(); ++i) Frames(1);
        Frames(60);
        // The model's own turn is compared with the angle the player should face, within 3
        // degrees. A turn begun in the action's last moment must not leave it askew.
        EXPECT_NEAR(Player().AnimatorController->Owner().Transform.Euler().y, Player().TargetFacingAngle(), 3) << way;
    }
}

// The check is in Begin: it fails if the presses of the round before left the player unable to
// rest or to start the action again.
TEST_P(WaysTest, WhoeverPressesAnythingCanMoveAgain) {
    Open(GetParam().Level);
    if (HasFatalFailure()) return;
    std::mt19937 chance(3);
    for (int round = 0; round < 12; ++round) {
        Begin();
        if (HasFatalFailure()) return;
        for (int press = 0; press < 20; ++press) {
            Press("Right", chance() % 3 != 0);
            Press("Left", chance() % 4 == 0);
            Press("Space", chance() % 2 == 0);
            Frames(1 + static_cast<int>(chance() % 30));
        }
        Press("Space", false);
    }
}

class RopeTest : public LevelRunner {};

// Nobody finds the half second in which a child runs through the rope's cell: a jump anywhere will do, and none as well.
TEST_F(RopeTest, IsTakenByWhoRunsOverTheEdgeBelowIt) {
    Open("practise_ziplines");
    if (HasFatalFailure()) return;
    Frames(400);
    // Twenty places from 5 to 9.75. Space is down within 0.2 of each, a stretch of 0.4, so
    // neighbouring stretches overlap and no spot between them is left out.
    for (float jump = 5; jump < 10; jump += 0.25f) {
        Player().Owner().Transform.SetPosition({1, 4.02f, 0});
        Frames(60);
        Press("Right", true);
        // Stops pressing as soon as the rope is taken; four seconds without it fail the check
        // below.
        for (int i = 0; i < 240 && !Player().Doing(Actions::Zipline); ++i) {
            Press("Space", std::abs(Player().Owner().Transform.Position().x - jump) < 0.2f);
            Frames(1);
            ASSERT_FALSE(Player().Doing(Actions::Drowning)) << "after a jump at " << jump;
        }
        EXPECT_TRUE(Player().Doing(Actions::Zipline)) << "after a jump at " << jump;
        Press("Right", false);
        Press("Space", false);
        Frames(500);
        EXPECT_GT(Player().Owner().Transform.Position().x, 20) << "it leads over the water";
    }
}

// Who has given points to a talent gets on faster.
class TalentsTest : public WaysTest {
protected:
    // Counts from the end of Begin, when the action has already started. 900 means that it did not
    // end in time.
    int FramesToTheEnd() {
        Begin();
        int frames = 0;
        for (; frames < 900 && Player().Doing(GetParam().Action); ++frames) Frames(1);
        return frames;
    }
    // Left lowers x, so start minus end is the distance as a positive number.
    float WayOfASecond() {
        for (int i = 0; i < 900 && !AtRest(); ++i) Frames(1);
        const float from = Player().Owner().Transform.Position().x;
        Press("Left", true);
        Frames(60);
        Press("Left", false);
        return from - Player().Owner().Transform.Position().x;
    }
    AttributePointData talents;
};

TEST_P(TalentsTest, MakeThePlayerQuicker) {
    Open(GetParam().Level);
    if (HasFatalFailure()) return;
    // Handed over while still without points, so both first measurements are the baseline. The
    // points then go into the same object, and the player needs nothing set again.
    Player().AttributeData = &talents;
    const int before = FramesToTheEnd();
    const float wayBefore = WayOfASecond();
    for (const auto type : {AttributeType::Speedy, AttributeType::QuickClimber, AttributeType::ZippyZipliner})
        for (int i = 0; i < AttributePointData::MAXIMUM_POINTS_PER_SKILL; ++i) talents.AssignAttributePoint(type);
    // At least a fifth fewer frames: 300 before would have to become less than 240. Running has to
    // gain over 8 percent.
    EXPECT_LT(FramesToTheEnd(), before * 0.8f);
    EXPECT_GT(WayOfASecond(), wayBefore * 1.08f);
}

// The first 9 letters, "practise_", are cut off, which leaves names such as "ladders".
INSTANTIATE_TEST_SUITE_P(Practice, TalentsTest,
                         testing::Values(Way{"practise_ladders", Actions::LadderClimb, 8, 0},
                                         Way{"practise_ziplines", Actions::Zipline, 8, 4}),
                         [](const auto& way) { return std::string(way.param.Level).substr(9); });

INSTANTIATE_TEST_SUITE_P(Practice, WaysTest,
                         testing::Values(Way{"practise_ladders", Actions::LadderClimb, 8, 0},
                                         Way{"practise_tents", Actions::BounceJump, 12, 2},
                                         Way{"practise_ziplines", Actions::Zipline, 8, 4}, Way{"practise_walls", Actions::Vault, 10, 0}),
                         [](const auto& way) { return std::string(way.param.Level).substr(9); });
