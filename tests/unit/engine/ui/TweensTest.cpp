/*
 * Checks animation sequences by feeding them time by hand and looking at where one target object
 * ends up. Steps are chained onto a sequence, Play or Loop starts it, and GameUpdate carries it
 * forward; a step's callback may run inside either Play or GameUpdate. The later tests disturb
 * this path: they abort, replay or release a sequence from its own callbacks, or destroy the
 * target under it. The task test is the exception, as it leaves the time to the frames of a
 * running game.
 */
#include "engine/ui/tween/AnimationSequence.h"
#include "engine/ui/tween/Animations.h"
#include "engine/ui/tween/PlayAnimationTask.h"
#include "support/TinyGame.h"

using namespace Engine;
using Platform::Object;
using Platform::Vector3;

namespace {

class Tweens : public TinyGame {
protected:
    Object& target = Object::Make("target");
    std::shared_ptr<AnimationSequence> sequence = std::make_shared<AnimationSequence>();
    float X() const { return target.Transform.LocalPosition().x; }
};

}  // namespace

TEST_F(Tweens, StepsFollowEachOtherTickByTick) {
    int calls = 0;
    bool done = false;
    sequence->Move(&target, 1, {0, 0, 0}, {10, 0, 0}).Call([&] { ++calls; }).MoveRelative(&target, 1, {5, 0, 0}).Play([&] { done = true; });
    EXPECT_EQ(X(), 0);
    // Twice 0.4 s of a one-second move over 10 units gives 8. The third tick reaches 1.2 s, but
    // the spare 0.2 s is dropped: the call runs and the relative move waits at 10 for the next
    // tick.
    for (int i = 0; i < 2; ++i) sequence->GameUpdate(0.4f);
    EXPECT_NEAR(X(), 8, 1e-4);
    sequence->GameUpdate(0.4f);
    EXPECT_NEAR(X(), 10, 1e-4) << "the next step gets nothing of this tick";
    EXPECT_EQ(calls, 1);
    sequence->GameUpdate(0.5f);
    EXPECT_NEAR(X(), 12.5, 1e-4);
    sequence->GameUpdate(0.5f);
    EXPECT_TRUE(done);
}

TEST_F(Tweens, WhatTakesNoTimeEndsInsidePlay) {
    int calls = 0;
    // No GameUpdate follows, so the move, the call, the deactivation and the final callback must
    // all have run by the time Play returns.
    sequence->Move(&target, 0, {0, 0, 0}, {3, 0, 0}).Call([&] { ++calls; }).Activate(&target, false).Play([&] { ++calls; });
    EXPECT_EQ(calls, 2);
    EXPECT_EQ(X(), 3);
    EXPECT_FALSE(target.Active());
}

TEST_F(Tweens, AnAbortedTaskLeavesNothingHalfWay) {
    Start<QuietState>();
    int results = 0;
    {
        const auto task = std::make_shared<PlayAnimationTask>(Tween::Move(&target, 0.1f, {0, 0, 0}, {1, 0, 0}));
        task->Execute([&] { ++results; });
        // Aborted before a frame has passed, and released at the end of the block. The target must
        // still reach the end value 1, while the result callback stays silent.
        task->Abort();
    }
    Frames(15);
    EXPECT_EQ(X(), 1);
    EXPECT_EQ(results, 0);
}

TEST_F(Tweens, AParallelGroupEndsWithItsLast) {
    int done = 0;
    // The move takes one second and the scaling two, so the group is done at the second update.
    sequence->Parallel({Tween::Move(&target, 1, {0, 0, 0}, {1, 0, 0}), Tween::Scale(&target, 2, 1, 3)}).Play([&] { ++done; });
    sequence->GameUpdate(1);
    EXPECT_EQ(done, 0);
    sequence->GameUpdate(1);
    EXPECT_EQ(done, 1);
    EXPECT_EQ(target.Transform.LocalScale(), Vector3(3));
}

TEST_F(Tweens, LoopsRunUntilAborted) {
    int cycles = 0;
    sequence->Move(&target, 0.5f, {0, 0, 0}, {1, 0, 0}).Move(&target, 0.5f, {1, 0, 0}, {0, 0, 0});
    sequence->OnComplete += [&] { ++cycles; };
    sequence->Loop();
    // One cycle is 0.5 + 0.5 = 1 s, and forty ticks of 0.125 s make five. An eighth is exact in
    // binary, so the steps end exactly on a tick and lose no time.
    for (int i = 0; i < 40; ++i) sequence->GameUpdate(0.125f);
    EXPECT_EQ(cycles, 5);
    sequence->Abort();
    for (int i = 0; i < 40; ++i) sequence->GameUpdate(0.125f);
    EXPECT_EQ(cycles, 5);
}

TEST_F(Tweens, CallbacksMayReplayStopAndDropTheirOwnSequence) {
    int plays = 0;
    sequence->Wait(0.1f).Call([&] {
        // Replays the sequence from its own last step. The new play must begin with its wait, so
        // an update of 0.11 s completes one play and not several.
        if (++plays < 3) sequence->Play();
    });
    sequence->Play();
    for (int i = 1; i <= 5; ++i) {
        sequence->GameUpdate(0.11f);
        EXPECT_EQ(plays, std::min(i, 3)) << "each play has its first step";
    }

    const auto outer = std::make_shared<AnimationSequence>(), inner = std::make_shared<AnimationSequence>();
    plays = 0;
    // The inner sequence restarts the outer one, which is still busy with the group that holds it.
    // A restart puts the move back to its start, so X is 0 after the first two rounds and stays 1
    // after the third.
    inner->Wait(0.1f).Call([&] {
        if (++plays < 3) outer->Play();
    });
    outer->Move(&target, 1, {0, 0, 0}, {1, 0, 0}).Add({inner}).Play();
    for (int i = 1; i <= 3; ++i) {
        outer->GameUpdate(1);
        EXPECT_EQ(X(), 1);
        outer->GameUpdate(0.11f);
        EXPECT_EQ(plays, i);
        EXPECT_EQ(X(), i < 3 ? 0 : 1) << "from a group's step, too";
    }

    auto brief = std::make_shared<AnimationSequence>();
    // The call releases the last owner while GameUpdate is running, with another wait still to
    // come. The update must keep the sequence alive until it returns; raw must not be used after
    // that.
    brief->Wait(0.1f).Call([&] { brief = nullptr; }).Wait(1);
    brief->Play();
    AnimationSequence* raw = brief.get();
    raw->GameUpdate(0.1f);
    EXPECT_EQ(brief, nullptr);
}

TEST_F(Tweens, ATargetThatIsGoneOnlyCostsTheTime) {
    bool done = false;
    sequence->Move(&target, 1, {0, 0, 0}, {1, 0, 0}).MoveTo(&target, 1, {5, 0, 0}).Play([&] { done = true; });
    // The target goes before the first update. Both moves still use up their time, 2 s in four
    // updates, and MoveTo has no object left from which to take its start.
    target.Destroy();
    Frames(2);
    for (int i = 0; i < 4; ++i) sequence->GameUpdate(0.5f);
    EXPECT_TRUE(done);
}

TEST_F(Tweens, OnlyTheNamedAxisTurns) {
    sequence->RotateZ(&target, 1, 0, 270).Play();
    // Set after Play, so the turn about Z must keep the current angles of the other axes and not
    // those from its beginning.
    target.Transform.SetLocalEuler({0, 30, 0});
    sequence->GameUpdate(1);
    EXPECT_EQ(target.Transform.LocalEuler(), Vector3(0, 30, 270));
}
