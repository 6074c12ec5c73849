// Nothing that a child presses, and nothing that a level does to the player, may leave it unable to move.
#include <random>

#include "game/level/player/AbstractPlayerAction.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "platform/animation/Animator.h"
#include "support/PlayedLevel.h"

using namespace Platform;
using namespace Game;

namespace {

using Nodes = PlayerAnimationDefines::Nodes;
using Parameters = PlayerAnimationDefines::Parameters;

class PlayerFreedomTest : public PlayedLevel {
protected:
    // For a report.
    std::string State() const {
        const auto& states = player->Animator->graph->States;
        // Finds the name by the hash of the current state, for a number alone would say little in
        // a report.
        const auto named =
            std::find_if(states.begin(), states.end(), [&](const auto& state) { return state.Hash == player->Animator->CurrentState(); });
        return "action " + std::to_string(static_cast<int>(player->CurrentAction()->PlayerAction)) + ", animator at " + named->Name +
               ", player at " + std::to_string(At().x) + ", " + std::to_string(At().y) + (player->IsFloating ? ", floating" : "");
    }

    // To one side or the other: there may be a wall.
    bool CanMove(double seconds) {
        const double end = Loop::Get().GameTime() + seconds;
        // Each side gets at most 0.8 seconds, so 5 seconds allow about seven tries. Time is
        // checked only between them, so the last may run a little over.
        for (bool left = false; Loop::Get().GameTime() < end; left = !left) {
            const float from = At().x;
            Hold({left ? "Left" : "Right"});
            // All three have to hold at once: on foot, at speed, and more than 0.2 units from
            // where this try began. Running against a wall brings no distance and does not count.
            if (RunUntil([&] { return IsOnFoot() && player->SpeedX > 1 && std::abs(At().x - from) > 0.2f; }, 0.8f)) return true;
        }
        return false;
    }
};

// An hour in all, in parts: ten minutes for each seed.
class RandomPlayTest : public PlayerFreedomTest, public testing::WithParamInterface<int> {};

}  // namespace

TEST_P(RandomPlayTest, WhoeverPressesAnythingCanMoveAgain) {
    Build({"          ==        ", "   ==     ##    --  ", "   ##  ==  #        ", "=====  ##  ##  == ==", "#####==##~~##==##~##"});
    std::mt19937 chance(GetParam());
    const auto oneOf = [&](int count) { return static_cast<int>(chance() % count); };
    // Right, alone or with Space, is listed twice, which gives each of the two a chance of 2 in 10
    // and carries the player on through the level.
    const std::initializer_list<const char*> keys[] = {{},
                                                       {"Left"},
                                                       {"Right"},
                                                       {"Right"},
                                                       {"Right", "Space"},
                                                       {"Right", "Space"},
                                                       {"Space"},
                                                       {"Left", "Space"},
                                                       {"Left", "Right"},
                                                       {"Left", "Right", "Space"}};
    // What a level may do to the player, called at any moment and without its counterpart:
    // controls may be taken and not given back, or a cutscene left that never began.
    const std::function<void()> deeds[] = {[&] { player->DisableControls(); },       [&] { player->EnableControls(); },
                                           [&] { player->StartWatchingCutscene(); }, [&] { player->LeavingCutscene(); },
                                           [&] { player->StopCurrentAction(); },     [&] { player->Dead(); },
                                           [&] { player->Drowning(At().y); },        [&] { player->Jump(true); }};
    while (Loop::Get().GameTime() < 600) {
        // Drawn anew for each round of 30 presses, so that play at 30, 60 and 144 frames a second
        // mixes within one run.
        frameTime = 1.0 / std::array{30, 60, 144}[oneOf(3)];
        for (int press = 0; press < 30; ++press) {
            Hold(keys[oneOf(std::size(keys))]);
            // About one press in five comes with such a deed. The keys are then held for 0.02 to
            // 0.8 seconds.
            if (oneOf(5) == 0) deeds[oneOf(std::size(deeds))]();
            Run(0.02f * (1 + oneOf(40)));
        }
        // The last deed may have been to take the controls away, which is no way of being stuck.
        // They are given back before the player is asked to move.
        player->EnableControls();
        ASSERT_TRUE(CanMove(5)) << State();
    }
}

// The end of the range is left out: the seeds are 1 to 6, and six times 600 seconds make the hour.
INSTANTIATE_TEST_SUITE_P(Seeds, RandomPlayTest, testing::Range(1, 7));

// Each action asked for while the animator is anywhere on the ground.
TEST_F(PlayerFreedomTest, EveryActionEndsWhereverItBegins) {
    Build({"   ==", "===##"});
    const int states[] = {Nodes::Locomotion,  Nodes::TurnLF,      Nodes::FallingLanding, Nodes::FallingRolling, Nodes::JumpSmallLF,
                          Nodes::BracedClimb, Nodes::Hop,         Nodes::StepLF,         Nodes::HandOutEnd,     Nodes::RespawnLanding,
                          Nodes::BracedIdle,  Nodes::FreehangIdle};
    // Goes through each pair of state and action twice, once queued and once forced. The level is
    // built only once, so Place brings the player back each time.
    for (const int state : states)
        for (int action = 0; action < PlayerController::ACTION_COUNT; ++action)
            for (const bool forced : {false, true}) {
                Place(2);
                player->Animator->Play(state);
                const auto asked = static_cast<Actions>(action);
                forced ? player->ForceOverrideAction(asked) : player->QueueNewAction(asked);
                // Gives the action time to begin; otherwise the player might still count as at
                // rest from before, and the check would pass at once.
                Run(0.1f);
                EXPECT_TRUE(RunUntil([&] { return AtRest(); }, 5)) << "asked for " << action << ": " << State();
            }
}
