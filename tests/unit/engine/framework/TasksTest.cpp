/*
 * Checks how tasks run, report and get chained. A task is started with Execute, which takes
 * callbacks for result, fault and abort, while its events such as OnResult serve standing
 * listeners. The fixture's Run turns those three callbacks into words in a shared log, so a test
 * can compare the order of outcomes with a list. Tasks that end on demand stand in for slow work,
 * and tests that need time to pass call Start first and then step the game with Frames.
 */
#include "engine/framework/tasks/FunctionCallTask.h"
#include "engine/framework/tasks/RoutineTask.h"
#include "engine/framework/tasks/TaskDelegate.h"
#include "engine/framework/tasks/WaitTasks.h"
#include "platform/scene/Loop.h"
#include "support/TinyGame.h"

using namespace Engine;

namespace {

// Reports when it is told to.
class LateTask : public AbstractTask<int> {
public:
    using AbstractTask::NotifyAbort;
    using AbstractTask::NotifyFault;
    using AbstractTask::NotifyResult;
    int runs = 0;

protected:
    // Returns without reporting, so the task stays running until a test calls one of the Notify
    // methods made public above.
    void RunTask() override { ++runs; }
};

class FaultyTask : public AbstractTask<Data> {
protected:
    void RunTask() override { throw std::runtime_error("no boat"); }
};

// Gives Start something to run, and gives chains an owner that can be destroyed.
struct EmptyState : AbstractGameState {
    using AbstractGameState::AbstractGameState;
};

using Lines = std::vector<std::string>;

class Tasks : public TinyGame {
protected:
    Lines log;
    // Drops the result value and the data of faults and aborts: the log tells which outcome came
    // and in what order.
    void Run(ITask& task) {
        task.Execute([this] { log.push_back("result"); }, [this](const Data&) { log.push_back("fault"); },
                     [this](const Data&) { log.push_back("abort"); });
    }
};

}  // namespace

TEST_F(Tasks, OutcomesReachListenersThenTheCallbackOnce) {
    const auto task = std::make_shared<LateTask>();
    task->OnResult += [this](int value) { log.push_back("event " + std::to_string(value)); };
    task->Execute([this](int value) { log.push_back("callback " + std::to_string(value)); });
    EXPECT_TRUE(task->IsRunning);
    task->NotifyResult("", 3);
    // The callback belongs to one Execute and is spent by the first result, while the OnResult
    // listener stays and hears 4 as well.
    task->NotifyResult("", 4);
    EXPECT_EQ(log, (Lines{"event 3", "callback 3", "event 4"}));
}

TEST_F(Tasks, AnAbortIsToldAtOnceAndSwallowsTheLateOutcome) {
    const auto task = std::make_shared<LateTask>();
    Run(*task);
    task->Abort();
    // The abort has already been told, so this late result must add nothing to the log. After the
    // second Run the same call counts again.
    task->NotifyResult();
    EXPECT_EQ(log, (Lines{"abort"}));
    Run(*task);
    task->NotifyResult();
    EXPECT_EQ(log, (Lines{"abort", "result"}));
}

TEST_F(Tasks, ATaskCanBeRunAgainFromItsOwnCallback) {
    const auto task = std::make_shared<LateTask>();
    task->Execute([&] {
        log.push_back("again");
        // Starting the task inside its own callback works only if the finished run is fully closed
        // before the callback is called. Otherwise closing it would wipe out the new run, and
        // IsRunning would be false below.
        Run(*task);
    });
    task->NotifyResult();
    EXPECT_TRUE(task->IsRunning);
    task->NotifyResult();
    EXPECT_EQ(log, (Lines{"again", "result"}));
}

TEST_F(Tasks, WhoWaitsHearsOfTheEndThoughAListenerFails) {
    const auto task = std::make_shared<LateTask>();
    // The throwing listener comes first on purpose: the next listener and the callback must still
    // be reached, and the exception ends up as one recorded fault.
    task->OnResult += [] { throw std::runtime_error("no boat"); };
    task->OnResult += [this] { log.push_back("next listener"); };
    Run(*task);
    task->NotifyResult();
    EXPECT_EQ(log, (Lines{"next listener", "result"}));
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(Tasks, AnExceptionIsAFaultAndReachesTheCallerOfALoneTask) {
    const auto task = std::make_shared<FaultyTask>();
    // The fault callback is told first, then the exception leaves Execute. A chain differs: there
    // a failing entry does not throw to the caller.
    EXPECT_THROW(Run(*task), std::runtime_error);
    EXPECT_EQ(log, (Lines{"fault"}));
    EXPECT_NE(task->FaultTrace.find("Task execution failed: no boat"), std::string::npos);
}

TEST_F(Tasks, ATaskNobodyHoldsLivesUntilItReports) {
    std::weak_ptr<LateTask> watched;
    LateTask* raw = nullptr;
    {
        const auto task = std::make_shared<LateTask>();
        watched = task;
        // A raw pointer, because a shared one would itself keep the task alive and spoil the test.
        // It dangles as soon as NotifyResult has returned.
        raw = task.get();
        Run(*task);
    }
    // The test's own reference is gone here, so a running task has to be kept alive by other means
    // until its outcome is told.
    ASSERT_FALSE(watched.expired());
    raw->NotifyResult();
    EXPECT_TRUE(watched.expired());
    EXPECT_EQ(log, (Lines{"result"}));
}

TEST_F(Tasks, AChainReportsItsProgressTwiceATask) {
    const auto chain = std::make_shared<TaskChain>(nullptr);
    const auto inner = std::make_shared<TaskChain>(nullptr);
    inner->AddFunctionCallTask([] {});
    inner->AddFunctionCallTask([] {});
    chain->Add(inner);
    chain->AddFunctionCallTask([] {});
    std::vector<float> progress;
    chain->ProgressChanged += [&](float value) { progress.push_back(value); };
    EXPECT_EQ(chain->CountTasks(), 3);
    Run(*chain);
    // The values do not simply rise. 1/3 and 2/3 fit the three single tasks that CountTasks finds,
    // while 0.5 fits the outer chain having finished one of its two direct entries.
    const std::vector<float> expected = {1 / 3.0f, 2 / 3.0f, 0.5f, 1, 1};
    EXPECT_EQ(progress, expected);
    EXPECT_EQ(log, (Lines{"result"}));
}

TEST_F(Tasks, FaultsEndAChainOnlyWhereTheyShould) {
    for (const bool abortOnFail : {true, false}) {
        log.clear();
        const auto chain = std::make_shared<TaskChain>(nullptr);
        chain->TaskName = "Outer";
        // With abortOnFail the chain ends in a fault, skips the second entry and puts its own name
        // before the trace. Without it the chain goes on and reports a result. Either way one
        // fault is recorded.
        chain->Add(std::make_shared<FaultyTask>(), abortOnFail);
        chain->AddFunctionCallTask([this] { log.push_back("second"); });
        EXPECT_NO_THROW(Run(*chain));
        EXPECT_EQ(log, abortOnFail ? (Lines{"fault"}) : (Lines{"second", "result"}));
        EXPECT_EQ(chain->FaultTrace.starts_with("Outer: "), abortOnFail) << chain->FaultTrace;
        EXPECT_EQ(TakeFaults().size(), 1u);
    }
}

TEST_F(Tasks, AnEntryThatAbortsItselfDoesNotStopTheWorld) {
    const auto chain = std::make_shared<TaskChain>(nullptr);
    const auto entry = std::make_shared<LateTask>();
    chain->AddTaskDelegate([entry] { return entry; }, false);
    chain->AddFunctionCallTask([this] { log.push_back("next"); });
    Run(*chain);
    // The entry aborts itself while the chain is still running. As it was added with abortOnFail
    // false, this ends only its own turn.
    entry->NotifyAbort("", {});
    EXPECT_EQ(log, (Lines{"next", "result"}));
}

TEST_F(Tasks, EntriesThatFailLateOrAreMissingEndTheirTurn) {
    Start<EmptyState>();
    const auto chain = std::make_shared<TaskChain>(nullptr);
    // This entry throws after a delay, when Execute has long returned, and the next one yields a
    // null task. Each leaves a fault, yet neither may leave the chain waiting.
    chain->AddFunctionCallTask([] { throw std::runtime_error("no boat"); }, false, 20);
    chain->AddTaskDelegate([] { return TaskPointer(); }, false);
    chain->Abort();  // before its turn: it runs when that comes
    Run(*chain);
    Frames(4);
    EXPECT_EQ(log, (Lines{"result"}));
    EXPECT_EQ(TakeFaults().size(), 2u);
}

TEST_F(Tasks, AbortingAChainAbortsEveryEntry) {
    const auto chain = std::make_shared<TaskChain>(nullptr);
    const auto done = std::make_shared<LateTask>(), running = std::make_shared<LateTask>(), waiting = std::make_shared<LateTask>();
    int aborts = 0;
    for (const auto& task : {done, running, waiting}) {
        task->OnAbort += [&](const Data&) { ++aborts; };
        chain->Add(task);
    }
    Run(*chain);
    done->NotifyResult();
    chain->Abort();
    // Abort reaches the finished entry and the one that never started as well as the running one,
    // so a listener on OnAbort can't conclude that its task was under way.
    EXPECT_EQ(aborts, 3);
    EXPECT_EQ(waiting->runs, 0);
    EXPECT_EQ(log, (Lines{"abort"}));
}

TEST_F(Tasks, AChainWorksOnNobodyWhoIsGone) {
    Start<EmptyState>();
    auto& screen = AbstractController::CreateController<EmptyState>(*manager, nullptr);
    const auto late = std::make_shared<LateTask>();
    // The outer chain has no owner, while the nested ones belong to the screen. When the screen is
    // destroyed, their remaining functions and delegates must be skipped, but they must still end,
    // or the outer chain would never get to its next entry.
    const auto chain = std::make_shared<TaskChain>(nullptr), steps = std::make_shared<TaskChain>(&screen);
    const auto work = [this] { log.push_back("worked on a screen that is gone"); };
    const auto delayed = std::make_shared<ParallelTaskChain>(&screen);
    delayed->AddFunctionCallTask(work, true, 20);
    delayed->Add(late);
    steps->Add(delayed);
    steps->AddFunctionCallTask(work);
    steps->AddTaskDelegate([=] {
        work();
        return late;
    });
    chain->AddTaskDelegate([steps] { return steps; });
    chain->AddFunctionCallTask([this] { log.push_back("next"); });
    Run(*chain);
    screen.Destroy();
    late->NotifyResult();
    Frames(4);
    EXPECT_EQ(log, (Lines{"next", "result"}));
}

TEST_F(Tasks, LongChainsNeedNoDeepStack) {
    const auto chain = std::make_shared<TaskChain>(nullptr);
    int calls = 0;
    // These entries finish at once. If each one started the next from its own completion, the
    // stack would grow with every entry and overflow.
    for (int i = 0; i < 200000; ++i) chain->AddFunctionCallTask([&] { ++calls; });
    Run(*chain);
    EXPECT_EQ(calls, 200000);
    EXPECT_EQ(log, (Lines{"result"}));
}

TEST_F(Tasks, ParallelEntriesStartTogether) {
    const auto chain = std::make_shared<ParallelTaskChain>(nullptr);
    const auto first = std::make_shared<LateTask>(), second = std::make_shared<LateTask>();
    chain->Add(first);
    chain->Add(second);
    Run(*chain);
    EXPECT_EQ(first->runs + second->runs, 2);
    second->NotifyResult();
    // One of two parallel entries is done, which is not enough: the result waits for the last,
    // whichever order they finish in.
    EXPECT_TRUE(log.empty());
    first->NotifyResult();
    EXPECT_EQ(log, (Lines{"result"}));
}

TEST_F(Tasks, ASlicedChainLetsFramesGoOn) {
    Start<EmptyState>();
    double clock = 0;
    // Replaces the clock that measures the slice, so the budget depends on the 0.02 added by each
    // call and not on the speed of the machine.
    Platform::Loop::Get().PreciseClock = [&] { return clock; };
    const auto chain = std::make_shared<TaskChain>(nullptr, std::vector<TaskPointer>(), true, true);
    int calls = 0;
    for (int i = 0; i < 4; ++i)
        chain->AddFunctionCallTask([&] {
            ++calls;
            clock += 0.02;
        });
    Run(*chain);
    // After one call 0.02 is still below 0.03, so a second starts; at 0.04 the chain yields, and
    // the next frame runs the other two.
    EXPECT_EQ(calls, 2) << "two tasks of 20 ms fill the budget of 30";
    Frames(1);
    EXPECT_EQ(calls, 4);
    EXPECT_EQ(log, (Lines{"result"}));
}

TEST_F(Tasks, WaitsFollowGameTime) {
    Start<EmptyState>();
    Platform::Loop::Get().SetTimeScale(0.5f);
    Frames(1);
    const auto wait = std::make_shared<WaitForSecondsTask>(0.5f);
    Run(*wait);
    // Half a second of game time at half speed takes one real second, so at 60 frames a second the
    // end falls between frame 58 and frame 62.
    Frames(58);
    EXPECT_TRUE(log.empty());
    Frames(4);
    EXPECT_EQ(log, (Lines{"result"}));
    EXPECT_TRUE(manager->GlobalEntities->UtilsParent->Get<WaitForTime>() == nullptr) << "its component is gone with the outcome";
}

TEST_F(Tasks, ANegativeDelayIsRefused) {
    EXPECT_THROW(FunctionCallTask([] {}, -1), std::invalid_argument);
}

TEST_F(Tasks, AFunctionsValueIsTheResult) {
    const auto note = [this](int value) { log.push_back(std::to_string(value)); };
    std::make_shared<FunctionCallTaskOf<int>>([] { return 5; })->Execute(note);
    std::function<void(int)> later;
    // A function that takes an argument gets a completion callback instead of returning a value.
    // The task outlives the temporary pointer until that is called, and a second call does
    // nothing.
    std::make_shared<FunctionCallTaskOf<int>>([&](const auto& complete) { later = complete; })->Execute(note);
    EXPECT_EQ(log, (Lines{"5"}));
    later(7);
    later(9);
    EXPECT_EQ(log, (Lines{"5", "7"}));
}

TEST_F(Tasks, ARoutineEndsItsTask) {
    const auto twoFrames = []() -> Platform::Routine {
        co_await Platform::NextFrame();
        co_await Platform::NextFrame();
    };
    Start<EmptyState>();
    const auto task = std::make_shared<RoutineTask<>>(twoFrames, [this] { log.push_back("complete"); });
    Run(*task);
    // One frame can't finish a routine that waits for two. When it does end, its own completion
    // function runs before the task reports its result.
    Frames(1);
    EXPECT_TRUE(log.empty());
    Frames(4);
    EXPECT_EQ(log, (Lines{"complete", "result"}));
}
