// Controllers, game states and what the game manager does around them.
#include <malloc.h>

#include "engine/framework/debug/DebugManager.h"
#include "engine/framework/game/PhaseControllers.h"
#include "engine/framework/tasks/FunctionCallTask.h"
#include "platform/render/Camera.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Scenes.h"
#include "support/TinyGame.h"

using namespace Engine;

namespace {

// Shared by all the controllers below, so that it shows their order among each other.
std::vector<std::string> journal;

class Child : public AbstractController {
public:
    using AbstractController::AbstractController;
    // Runs after the entry in the journal and before the base updates its own children. A test may
    // throw in it or change the tree.
    std::function<void()> onUpdate;
    std::string label = "child";
    void GameUpdate(float dt) override {
        journal.push_back(label + " update");
        if (onUpdate) onUpdate();
        AbstractController::GameUpdate(dt);
    }
};

class FirstState : public AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;
    void ProcessInput(InputState& input) override {
        journal.push_back("first input " + std::to_string(input.GameTouches.Count()));
        AbstractGameState::ProcessInput(input);
    }
    void Deactivate() override {
        // Asks first, so that a call on a state that is already inactive leaves no entry.
        if (IsActive) journal.push_back("first deactivates");
        AbstractGameState::Deactivate();
    }
    void Destroy() override {
        journal.push_back("first destroyed");
        AbstractGameState::Destroy();
    }
};

class SecondState : public AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;
    int given = 0;
    // Notes the number that came with the switch, or 0 when none did. The entry is made when the
    // tasks are asked for, before they run.
    std::shared_ptr<TaskChain> GetActivationTasks(Data data) override {
        given = data ? data.As<int>() : 0;
        journal.push_back("second activates");
        return AbstractGameState::GetActivationTasks(data);
    }
    void OnLoadingScreenFadeComplete() override { journal.push_back("second shown"); }
};

class SlowState : public AbstractGameState {
public:
    // Holds the loading screen for half a second before its fade begins, long enough for an
    // earlier fade to get in the way.
    SlowState(AbstractGameManager& manager, AbstractController* parent) : AbstractGameState(manager, parent) { LoadingScreenDelay = 0.5f; }
    void OnLoadingScreenFadeStarted() override { journal.push_back("slow fades"); }
};

// Fails while its tasks run, since the asset doesn't exist. UnpreparedState fails earlier, before
// there is any chain to run.
class BrokenState : public AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;
    std::shared_ptr<TaskChain> GetInitialisationTasks(Data data) override {
        auto chain = AbstractGameState::GetInitialisationTasks(data);
        chain->Add(CreateLoadAssetsTask({"Prefabs/Missing"}));
        return chain;
    }
};

class UnpreparedState : public AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;
    std::shared_ptr<TaskChain> GetInitialisationTasks(Data) override { throw std::runtime_error("no idea"); }
};

// Takes a while to initialise, then touches itself.
class SlowChild : public AbstractController {
public:
    using AbstractController::AbstractController;
    std::shared_ptr<TaskChain> GetInitialisationTasks(Data data) override {
        // The base's tasks come first; the one added behind them does no work and just keeps the
        // initialisation going.
        auto chain = AbstractController::GetInitialisationTasks(data);
        chain->Add(std::make_shared<FunctionCallTask>([] {}, 100));
        return chain;
    }
    std::shared_ptr<TaskChain> GetActivationTasks(Data data) override {
        journal.push_back("a slow child activates");
        return AbstractController::GetActivationTasks(data);
    }
};

using Lines = std::vector<std::string>;

class States : public TinyGame {
protected:
    // The journal is global and may hold lines of the test before.
    States() { journal.clear(); }
    // Hands over the lines and leaves the journal empty, so each call covers what happened since
    // the last one.
    Lines Take() { return std::exchange(journal, {}); }
};

bool Has(const Lines& lines, const std::string& line) {
    return std::find(lines.begin(), lines.end(), line) != lines.end();
}

}  // namespace

TEST_F(States, TheGameStartsItsFirstState) {
    bool bootstrapped = false;
    // Has to be added before Start, which is when the manager asks for its bootstrap tasks.
    manager->bootstrapTasks.push_back(std::make_shared<FunctionCallTask>([&] { bootstrapped = true; }));
    FirstState& state = Start<FirstState>();
    EXPECT_TRUE(bootstrapped);
    EXPECT_TRUE(state.IsActive);
    // The loading screen has gone its whole way: full progress, a single fade, and inactive at the
    // end.
    EXPECT_EQ(manager->Loading().progress.back(), 1);
    EXPECT_EQ(manager->Loading().fades, 1);
    EXPECT_FALSE(manager->Loading().IsActive);
}

TEST_F(States, ASwitchTearsDownThenBuilds) {
    Start<FirstState>();
    // A reference that turns empty when the state is destroyed, so it can be asked afterwards.
    Platform::Ref<AbstractGameState> old = manager->CurrentGameState;
    AbstractGameState* ended = nullptr;
    // When the listener is called, the state is already inactive but can still be looked at.
    manager->GameStateEnded += [&](AbstractGameState* state) {
        ended = state;
        EXPECT_FALSE(state->IsActive);
    };
    Take();
    // Both requests come before the next frame, so the second replaces the first and 1 is never
    // handed on.
    manager->SetNextState<SecondState>(1);
    manager->SetNextState<SecondState>(2);
    Frames(60);
    EXPECT_NE(ended, nullptr);
    EXPECT_FALSE(old);
    EXPECT_EQ(dynamic_cast<SecondState&>(*manager->CurrentGameState).given, 2) << "the last request counts";
    const Lines lines = Take();
    EXPECT_TRUE(Has(lines, "second shown"));
    // The place of a line in the journal; comparing places shows that the old state is gone before
    // the new one is activated.
    const auto at = [&](const char* line) { return std::find(lines.begin(), lines.end(), line) - lines.begin(); };
    EXPECT_LT(at("first deactivates"), at("first destroyed"));
    EXPECT_LT(at("first destroyed"), at("second activates"));
}

TEST_F(States, ASwitchWhileTheLoadingScreenFadesIsCoveredToItsEnd) {
    Start<FirstState>();
    manager->SetNextState<SecondState>();
    while (!dynamic_cast<SecondState*>(manager->CurrentGameState.Get())) Frames(1);
    // The second state has just become the current one and the loading screen is still on its way
    // out. The new switch must not be uncovered by the end of that older fade.
    manager->SetNextState<SlowState>();
    // 90 frames are 1.5 seconds, enough for SlowState's half second of delay and the fade behind
    // it.
    Frames(90);
    EXPECT_TRUE(Has(Take(), "slow fades"));
    EXPECT_FALSE(manager->Loading().IsActive);
}

TEST_F(States, AStateThatCannotBeBuiltEndsInAMessageAndAWayBack) {
    Start<FirstState>();
    // The state that the manager goes to after a failure; the tests that set it check that the
    // game arrives there.
    manager->recovery = ControllerType::Of<SecondState>();
    manager->SetNextState<BrokenState>();
    Frames(60);
    ASSERT_EQ(manager->faults.size(), 1u);
    // The message names both the switch that failed and the asset that was missing.
    EXPECT_NE(manager->faults[0].find("Switch to BrokenState"), std::string::npos) << manager->faults[0];
    EXPECT_NE(manager->faults[0].find("Prefabs/Missing"), std::string::npos) << manager->faults[0];
    EXPECT_NE(dynamic_cast<SecondState*>(manager->CurrentGameState.Get()), nullptr);
    EXPECT_FALSE(manager->IsLoading());
    // The failure was logged too. Taking the lines accepts them; TearDown would fail the test
    // otherwise.
    TakeFaults();
}

TEST_F(States, WhatFailsBeforeAStateIsBuiltIsNoEndlessLoadingScreenEither) {
    Start<FirstState>();
    manager->recovery = ControllerType::Of<SecondState>();
    // Two things go wrong in one switch: this listener throws when the old state ends, and the new
    // state throws when asked for its tasks. The second alone is shown as a fault, and neither
    // stops the way to the recovery state.
    manager->GameStateEnded += [](AbstractGameState*) { throw std::runtime_error("a listener"); };
    manager->SetNextState<UnpreparedState>();
    Frames(60);
    EXPECT_EQ(manager->faults, Lines{"no idea"});
    EXPECT_NE(dynamic_cast<SecondState*>(manager->CurrentGameState.Get()), nullptr);
    EXPECT_FALSE(manager->IsLoading());
    TakeFaults();
}

TEST_F(States, AControllerCanEndWhileItInitialises) {
    auto& child = Start<FirstState>().CreateController<SlowChild>();
    Take();
    child.GetInitialiseAndActivateTasks()->Execute();
    // The chain has begun but its slow task isn't done. Half a second later the rest of the chain
    // must not have touched the destroyed controller.
    child.Destroy();
    Frames(30);
    EXPECT_FALSE(Has(Take(), "a slow child activates"));
}

TEST_F(States, AScreenThatFailsHoldsNobodyElse) {
    FirstState& state = Start<FirstState>();
    Child &broken = state.CreateController<Child>(), &sound = state.CreateController<Child>();
    // `broken` comes first among the children, so its exception in each update would keep `sound`
    // from its turn if it weren't caught for each child.
    for (Child* child : {&broken, &sound}) child->Activate();
    broken.onUpdate = [] { throw std::runtime_error("broken"); };
    int updates = 0, rings = 0;
    sound.onUpdate = [&] { ++updates; };
    // The same holds for timers: both are due at once, and the one that throws was requested
    // first.
    manager->TimerManager.RequestTimer(0.1f, [] { throw std::runtime_error("a broken timer"); });
    manager->TimerManager.RequestTimer(0.1f, [&] { ++rings; });
    Frames(30);
    // Well below the 30 frames, because updates come in steps of their own and not one to a frame.
    EXPECT_GT(updates, 10);
    EXPECT_EQ(rings, 1);
    // The broken child is still there, and leaving its state must work all the same.
    manager->SetNextState<SecondState>();
    Frames(60);
    EXPECT_NE(dynamic_cast<SecondState*>(manager->CurrentGameState.Get()), nullptr);
    TakeFaults();
}

TEST_F(States, TouchesAndTheWheelReachTheNextStepOnce) {
    Start<FirstState>();
    Take();
    // A reference to the live value, read again after each frame.
    const float& wheel = manager->InputManager->InputState.MouseScroll;
    Platform::Input::Get().FeedTouch(0, Platform::Touch::Phase::Began, {10, 10});
    Platform::Input::Get().FeedScroll(1);
    // Frames without time run no step, so the input has to be kept until one comes.
    Frames(1, 0);
    Frames(1, 0);
    EXPECT_GT(wheel, 0) << "no step has seen it yet";
    Platform::Input::Get().FeedTouch(0, Platform::Touch::Phase::Ended, {10, 10});
    // 0.04 seconds are two steps of 0.02. The first gets both the beginning and the end of the
    // touch, the second gets nothing, and the wheel is back at zero.
    Frames(1, 0.04);
    EXPECT_EQ(Take(), (Lines{"first input 2", "first input 0"}));
    EXPECT_EQ(wheel, 0);
}

TEST_F(States, PlaybackSpeedStopsTheGame) {
    Start<FirstState>();
    // Starts at -1, so that the 0 below proves the event was raised with no time, not left out.
    float handed = -1;
    bool rang = false;
    manager->GameUpdate += [&](float dt) { handed = dt; };
    manager->TimerManager.RequestTimer(0.1f, [&] { rang = true; });
    manager->playbackSpeed = 0;
    Frames(30);
    EXPECT_EQ(handed, 0);
    EXPECT_FALSE(rang);
    manager->playbackSpeed = 1;
    // Ten frames are about 0.17 seconds, more than the 0.1 of the timer, which kept its remaining
    // time during the stop.
    Frames(10);
    EXPECT_TRUE(rang);
}

// An owner has one listener at most: a second one is ignored until the first is removed. So the
// pause reaches `old`, and the resume reaches the listener that was added after the removal.
TEST_F(States, PauseListenersMayRemoveAndAddThemselves) {
    Start<FirstState>();
    struct Owner : Platform::Referable {
    } owner;
    int old = 0, fresh = 0;
    manager->AddApplicationPauseListener(&owner, [&](bool) { ++old; });
    manager->AddApplicationPauseListener(&owner, [&](bool) { ++fresh; });
    Platform::Loop::Get().Pause(true);
    EXPECT_EQ(old, 1);
    EXPECT_EQ(fresh, 0) << "the first listener of an owner stays";
    manager->RemoveApplicationPauseListener(&owner);
    manager->AddApplicationPauseListener(&owner, [&](bool) { ++fresh; });
    Frames(1);
    Platform::Loop::Get().Pause(false);
    EXPECT_EQ(old, 1);
    EXPECT_EQ(fresh, 1) << "removed and added again in one frame";
}

TEST_F(States, ControllersEndEachOtherInsideAPass) {
    FirstState& state = Start<FirstState>();
    Child& first = state.CreateController<Child>();
    Child& second = state.CreateController<Child>();
    first.label = "a";
    second.label = "b";
    first.Activate();
    second.Activate();
    Platform::Ref<AbstractController> watched = &second;
    // In the first pass `a` destroys `b` and adds a new child while the state is walking through
    // its children. `b` still gets its update in that pass and is gone after it, and the new child
    // waits for the next.
    first.onUpdate = [&] {
        if (watched) {
            second.Destroy();
            state.CreateController<Child>().Activate();
        }
        // Comes last, because it gives up the closure that is running, with all that it captured.
        first.onUpdate = nullptr;
    };
    Take();
    state.GameUpdate(0.02f);
    EXPECT_EQ(Take(), (Lines{"a update", "b update"})) << "updated once more, although it has ended";
    EXPECT_FALSE(watched);
    state.GameUpdate(0.02f);
    EXPECT_EQ(Take(), (Lines{"a update", "child update"}));
}

// The event is sent three times, before, during and after the child's activity, and is heard once.
TEST_F(States, OnlyActiveChildrenHearEventsFromAbove) {
    FirstState& state = Start<FirstState>();
    Child& child = state.CreateController<Child>();
    int heard = 0;
    constexpr Engine::NamedEvent E{"E"};
    child.AddEventListener(E, [&] { ++heard; });
    state.BubbleEventDown(E);
    EXPECT_EQ(heard, 0);
    child.Activate();
    state.BubbleEventDown(E);
    child.Deactivate();
    state.BubbleEventDown(E);
    EXPECT_EQ(heard, 1);
}

TEST_F(States, AScreenPlaysItsAnimationsAgain) {
    auto& screen = Start<FirstState>().CreateController<AbstractCanvasController>();
    int plays = 0;
    // One sequence is built and then played twice. A finished sequence must start again from its
    // beginning.
    AnimationSequence& sequence = screen.CreateAndRegisterAnimationSequence().Wait(0.1f);
    for (int i = 0; i < 2; ++i) {
        sequence.Play([&] { ++plays; });
        // Ten steps of 0.02 are 0.2 seconds, twice the wait. The screen is never activated, so it
        // is updated by hand.
        for (int step = 0; step < 10; ++step) screen.GameUpdate(0.02f);
    }
    EXPECT_EQ(plays, 2);
}

TEST_F(States, AServiceThatEndsLeavesTheOthersRunning) {
    FirstState& state = Start<FirstState>();
    int updates = 0;
    state.CreateController<Child>().onUpdate = [&] { ++updates; };
    // The child just created is the state's first one, so this activates it.
    state.Children().front()->Activate();
    manager->AssetDatabase->Destroy();
    Frames(4, 0.02);
    // Four frames of one step each; one may fall short.
    EXPECT_GE(updates, 3);
}

TEST_F(States, DebugTextsAndLinesLastForAFrame) {
    Start<FirstState>();
    Platform::Object::Make("camera").Add<Platform::Camera>();
    DebugManager& debug = DebugManager::Get();
    // The second round shows that the objects are made anew after they were taken away.
    for (int frame = 0; frame < 2; ++frame) {
        debug.AddLogText("3 runners");
        debug.AddText3D("here", {0, 0, 5});
        debug.AddLine3D({0, 0, 5}, {1, 0, 5});
        debug.Draw();
        for (const char* name : {"DebugLabel", "DebugText", "DebugLineRenderer"}) EXPECT_TRUE(Platform::Scenes::Get().Find(name)) << name;
        debug.Update(0);
        for (const char* name : {"DebugLabel", "DebugText", "DebugLineRenderer"}) EXPECT_FALSE(Platform::Scenes::Get().Find(name)) << name;
    }
}

TEST_F(States, ThousandSwitchesLeaveNothingBehind) {
    Start<FirstState>();
    // Counts the living components of all scenes.
    const auto living = [] { return Platform::Scenes::Get().FindAll<Platform::Component>().size(); };
    const std::size_t before = living();
    std::size_t memory = 0;
    for (int i = 0; i < 1000; ++i) {
        if (i == 100) memory = mallinfo2().uordblks;  // pools and lists have grown by now
        // Begins with the second state and ends, at 999, with the first, so the count before and
        // after is taken in the same state.
        if (i % 2)
            manager->SetNextState<FirstState>({}, {}, false);
        else
            manager->SetNextState<SecondState>({}, {}, false);
        Frames(4, 0.02);
        ASSERT_FALSE(manager->IsLoading());
        // Empties the journal, whose lines would otherwise count as growth.
        Take();
    }
    EXPECT_EQ(living(), before);
    // 16 KiB over 900 switches are about 18 bytes for each, so even a small object left behind by
    // each switch would show.
    EXPECT_LT(mallinfo2().uordblks, memory + 16 * 1024);
}

TEST_F(States, PhasesFollowEachOther) {
    FirstState& state = Start<FirstState>();
    // The plan is a child, then two children side by side, then another child. `nested` is the
    // plan of the middle phase and can end it from outside.
    auto args = std::make_shared<PhaseControllerArgs>();
    args->AddChild<Child>();
    const auto nested = args->AddChildPhaseController<ParallelPhaseController>();
    nested->AddChild<Child>();
    nested->AddChild<Child>();
    args->AddChild<Child>();

    auto& phases = state.CreateController<SequentialPhaseController>();
    bool ended = false;
    phases.Deactivated += [&](AbstractController*) { ended = true; };
    phases.Initialise({}, args);
    phases.Activate();
    EXPECT_TRUE(phases.IsActive);
    // The end of a phase starts the next one at once, without a frame in between.
    phases.CurrentPhaseController()->Deactivate();
    auto* parallel = dynamic_cast<ParallelPhaseController*>(phases.CurrentPhaseController());
    ASSERT_NE(parallel, nullptr);
    EXPECT_EQ(parallel->ActiveChildren().size(), 2u);
    // One of two has ended, so the parallel phase goes on; CompletePhase then ends it although the
    // other child is still active.
    parallel->ActiveChildren()[0]->Deactivate();
    EXPECT_TRUE(parallel->IsActive);
    nested->CompletePhase();
    EXPECT_TRUE(phases.IsOnLastPhase());
    EXPECT_FALSE(ended);
    phases.CurrentPhaseController()->Deactivate();
    EXPECT_TRUE(ended);
}

TEST_F(States, PhasesThatAreOverBeforeTheirTurnAreLeftOut) {
    FirstState& state = Start<FirstState>();
    // First the middle phase alone is over early: the end of the first leads straight to the
    // third, whose end closes the whole. Then all three are over, and the controller ends within
    // Activate.
    for (const bool allOver : {false, true}) {
        auto args = std::make_shared<PhaseControllerArgs>();
        const auto first = args->AddChildPhaseController<ParallelPhaseController>(),
                   second = args->AddChildPhaseController<ParallelPhaseController>(),
                   third = args->AddChildPhaseController<ParallelPhaseController>();
        auto& phases = state.CreateController<SequentialPhaseController>();
        int ends = 0;
        phases.Deactivated += [&](AbstractController*) { ++ends; };
        phases.Initialise({}, args);
        second->CompletePhase();
        if (allOver) {
            first->CompletePhase();
            third->CompletePhase();
        }
        phases.Activate();
        if (!allOver) {
            first->CompletePhase();
            EXPECT_TRUE(phases.IsActive);
            third->CompletePhase();
        }
        EXPECT_FALSE(phases.IsActive);
        // Deactivated is raised once in both cases, however many phases were passed over.
        EXPECT_EQ(ends, 1);
    }
    // Without a plan there is nothing to go through, so asking for the tasks already throws.
    EXPECT_THROW(state.CreateController<SequentialPhaseController>().GetInitialisationTasks(), std::invalid_argument);
}
