// The tutorial's frame, with phases that end on a word.
#include "engine/framework/tasks/FunctionCallTask.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/tutorial/PhaseParts.h"
#include "game/tutorial/TutorialPhases.h"
#include "game/tutorial/VerifyGameStateTask.h"
#include "support/PlayedGame.h"

using namespace Game;

// Replaces the tutorial's phases by simple ones made here and watches how the manager leads
// through them: where it starts, when it goes on, what it saves and what it announces. The
// factories are swapped first, then Begin sets the recorded progress and starts, which makes the
// phases and fills steps. Completing an entry of steps ends that phase, and a few frames later the
// next one should run. Later tests use phases that wait for events, buttons or game states, that
// fail, or that lose their player.
static constexpr Engine::NamedEvent WON{"Won"}, HAND_SHOWN{"HandShown"};

class Tutorial : public PlayedGame {
protected:
    static constexpr int PHASES = 10;

    Tutorial() {
        Start();
        Play();
        tutorial = manager->TutorialManager.Get();
        tutorial->PhaseFactories.clear();
        // The swap comes before the start, because the start calls the factories. Tests that need
        // other phases replace the list again before Begin.
        for (int i = 0; i < PHASES; ++i) tutorial->PhaseFactories.push_back([this](TutorialManager&) { return MakePhase(); });
    }
    // The parallel controller gets no children, so the phase lasts until a test calls
    // CompletePhase on it. Each call adds to steps, in the order in which phases are made.
    std::shared_ptr<Engine::PhaseControllerArgs> MakePhase() {
        auto phase = std::make_shared<Engine::PhaseControllerArgs>();
        steps.push_back(phase->AddChildPhaseController<Engine::ParallelPhaseController>());
        return phase;
    }
    // What is announced from now on. The start drops all listeners, so this one comes after it.
    void Begin(int phasesComplete) {
        Record().PhasesComplete = phasesComplete;
        // Emptied before the start fills it, so that steps[0] belongs to the first phase made in
        // this run.
        steps.clear();
        tutorial->GetActivationTasks()->Execute();
        tutorial->OnNextTutorialPhase += [this](int phase) { announced.push_back(phase); };
        Frames(2);
    }
    TutorialData& Record() { return manager->Profile().TutorialData; }
    int Saved() {
        VornProfile profile(manager->GameDefinitions);
        // The profile lives on the stack, so the shared pointer gets a deleter that does nothing.
        // It is declared before the user and therefore outlives it.
        Engine::User copy({&profile, [](auto*) {}}, manager->User->Descriptor);
        copy.Load();
        return profile.TutorialData.PhasesComplete;
    }

    Platform::Ref<TutorialManager> tutorial;
    std::vector<std::shared_ptr<Engine::PhaseControllerArgs>> steps;
    std::vector<int> announced;
};

TEST_F(Tutorial, EachPhaseEndsInsideItsOwnCallsAndTheNextOneBegins) {
    Begin(0);
    // All phases are made at the start, not each when its turn comes.
    ASSERT_EQ(steps.size(), static_cast<std::size_t>(PHASES));
    for (int phase = 0; phase < PHASES; ++phase) {
        EXPECT_EQ(Record().PhasesComplete, phase);
        // Off for the phases 0 to 2 and on from 3; once the tutorial is over it is off again.
        EXPECT_EQ(tutorial->ShowSpireAnimaion, phase > 2);
        steps[phase]->CompletePhase();
        Frames(2);
        EXPECT_EQ(Saved(), std::min(phase + 1, TutorialData::PHASE_COUNT));
    }
    // Each number is the phase that comes next, so the list begins with 1, and -1 tells that none
    // is left.
    EXPECT_EQ(announced, (std::vector{1, 2, 3, 4, 5, 6, 7, 8, 9, -1}));
    EXPECT_EQ(tutorial->CurrentTutorial(), nullptr);
    EXPECT_FALSE(tutorial->ShowSpireAnimaion);
    // The controller still exists because steps holds it. Its second ending must not raise the
    // count above 10.
    steps[3]->CompletePhase();  // a late press on a button of a phase that is over
    EXPECT_EQ(Record().PhasesComplete, PHASES);
}

TEST_F(Tutorial, GoesOnFromTheSecondPhaseWhereverItWasLeft) {
    // Whoever got past the first phase is set back to 1, whether 1, 2 or 8 phases were done, and
    // that is saved at once. Who had done none starts at 0.
    for (const auto& [left, resumed] : std::map<int, int>{{0, 0}, {1, 1}, {2, 1}, {8, 1}}) {
        Begin(left);
        EXPECT_EQ(Saved(), resumed) << "left at " << left;
        EXPECT_NE(tutorial->CurrentTutorial(), nullptr);
    }
    Begin(9);
    // With nine of ten done only the last phase is missing, and the tutorial counts as over: no
    // factory is even called.
    EXPECT_TRUE(steps.empty()) << "the last phase is not shown again";
    EXPECT_EQ(tutorial->CurrentTutorial(), nullptr);
}

TEST_F(Tutorial, WhoHasWonTheFirstChapterIsNotLedThereAgain) {
    const VUVDefinition& story = **manager->GameDefinitions->BPMs.Find("jesus_and_the_fishermen_vuv");
    manager->Profile().VUVData.StartNewPlaythrough(story, *story.OrderedChapter.front())->NotifyComplete();
    // With the chapter won, any progress leads to 6, forwards from 1 as well as backwards from 8.
    // Only a player who had done nothing still starts at 0.
    for (const auto& [left, resumed] : std::map<int, int>{{0, 0}, {1, 6}, {6, 6}, {8, 6}}) {
        Begin(left);
        EXPECT_EQ(Saved(), resumed) << "left at " << left;
        const auto isInCity = [&] { return manager->CurrentGameState && manager->CurrentGameState->Name() == "OlvaneMapState"; };
        // The wait is for those who resume later on; at 0 the player must not be taken to the
        // city.
        for (int i = 0; i < 600 && left > 0 && !isInCity(); ++i) Frames(1);
        EXPECT_EQ(isInCity(), left > 0) << "where the next phase waits";
        // Leaves the city again, so that the next round can't pass merely because the last one
        // ended there.
        manager->SetNextState<EmptyState>();
        Frames(120);
    }
}

TEST_F(Tutorial, NothingOfItSurvivesItsPlayer) {
    Begin(0);
    // This reference doesn't keep the controller alive: it turns false once the controller is
    // gone, which is what the test asks after Deinitialise.
    const Platform::Ref<Engine::SequentialPhaseController> phase = tutorial->CurrentTutorial();
    tutorial->Deinitialise();
    EXPECT_FALSE(phase);
    EXPECT_TRUE(announced.empty());
    // The steps outlive the tutorial here, as the test shares them. Completing one must no longer
    // touch the player's record.
    steps[0]->CompletePhase();
    EXPECT_EQ(Record().PhasesComplete, 0);
}

TEST_F(Tutorial, FindsElementsOfOtherScreensAgainWhenTheyAreMadeAnew) {
    // Made before the canvas exists, so it must answer null now and look again later. The name is
    // given without the "(Clone)" that the built canvas carries.
    ComponentGrabber<Platform::RectTransform> grabber("MapCanvas", "SpireButton");
    EXPECT_EQ(grabber.GetComponent(), nullptr);
    const auto build = [this] {
        Platform::Object& canvas = Platform::Object::MakeElement("MapCanvas(Clone)", manager->GlobalEntities->CanvasParent.Get());
        Platform::Object::MakeElement("SpireButton", &canvas);
        return Platform::Ref<Platform::Object>(&canvas);
    };
    const auto first = build();
    EXPECT_EQ(grabber.GetComponentRectTransform(), first->Find("SpireButton")->Rect());
    first->Destroy();
    const auto second = build();
    // A grabber that kept its first find would still hold the destroyed button here.
    EXPECT_EQ(grabber.GetComponentRectTransform(), second->Find("SpireButton")->Rect());
}

TEST_F(Tutorial, APhaseEndsWithWhatHappensOnOtherScreens) {
    struct Story : Engine::AbstractController {
        using AbstractController::AbstractController;
    };
    struct LongStory : Story {
        using Story::Story;
    };
    Platform::Object& canvas = Platform::Object::MakeElement("MapCanvas(Clone)", manager->GlobalEntities->CanvasParent.Get());
    auto& button = Platform::Object::MakeElement("SpireButton", &canvas).Add<Platform::Button>();
    std::string order;
    button.Clicked += [&] { order += "own"; };
    tutorial->PhaseFactories = {[](TutorialManager&) {
                                    auto phase = std::make_shared<Engine::PhaseControllerArgs>();
                                    const auto steps = phase->AddChildPhaseController<Engine::SequentialPhaseController>();
                                    // The two steps run in sequence: the event counts only after a
                                    // Story controller was activated, and one that came earlier is
                                    // not remembered.
                                    PhaseConfigExtensions::ListenForControllerActivated<Story>(*steps);
                                    PhaseConfigExtensions::ListenForGlobalEvent(*steps, WON);
                                    return phase;
                                },
                                [](TutorialManager&) {
                                    auto phase = std::make_shared<Engine::PhaseControllerArgs>();
                                    PhaseConfigExtensions::OverrideButton(
                                        phase->AddChildPhaseController<Engine::ParallelPhaseController>(),
                                        std::make_shared<ComponentGrabber<Platform::Button>>("MapCanvas", "SpireButton"));
                                    return phase;
                                }};
    Begin(0);
    const auto happens = [this](auto&& what) {
        what();
        Frames(2);
        return Record().PhasesComplete;
    };
    const auto won = [] { Engine::GlobalEventSystem::Get().HandleEvent(WON); };
    EXPECT_EQ(happens(won), 0) << "its turn has not come";
    // LongStory derives from Story, yet it must not pass for it, so the event sent after it still
    // changes nothing.
    EXPECT_EQ(happens([this] { manager->CurrentGameState->CreateController<LongStory>().Activate(); }), 0);
    EXPECT_EQ(happens(won), 0) << "only this very type counts";
    EXPECT_EQ(happens([this] { manager->CurrentGameState->CreateController<Story>().Activate(); }), 0);
    EXPECT_EQ(happens(won), 1);
    EXPECT_EQ(happens([&] { button.Click(); }), 2);
    // The phase listens to the button in addition to the button's own listener, which must still
    // run, and just once.
    EXPECT_EQ(order, "own");
}

TEST_F(Tutorial, APhaseWaitsUntilItsGameStateIsSeen) {
    struct Map : Engine::AbstractGameState {
        using AbstractGameState::AbstractGameState;
    };
    struct Story : Engine::AbstractGameState {
        using AbstractGameState::AbstractGameState;
    };
    int done = 0, failed = 0;
    const auto count = [&] { ++done; };
    // This task asks for the Map state, but Story is asked for before a frame has passed. The task
    // must then report failure instead of waiting for a state that isn't coming.
    std::make_shared<VerifyGameStateTask<Map>>()->Execute(count, [&] { ++failed; });
    manager->SetNextState<Story>();  // somebody else is faster, or the map can't be built
    Frames(120);
    EXPECT_EQ(done, 0);
    EXPECT_EQ(failed, 1) << "nobody waits for it for ever";
    std::make_shared<VerifyGameStateTask<Map>>()->Execute(count);
    // Map becomes the current state while the loading screen still covers it. The task has to wait
    // for the player to see it, so done stays at 0 until later frames.
    for (int i = 0; i < 60 && !dynamic_cast<Map*>(manager->CurrentGameState.Get()); ++i) Frames(1);
    EXPECT_EQ(done, 0) << "it lies below the loading screen";
    Frames(60);
    EXPECT_EQ(done, 1);
    // No frame passes before the check: if the state is already there, the task finishes inside
    // Execute.
    std::make_shared<VerifyGameStateTask<Map>>()->Execute(count);
    EXPECT_EQ(done, 2) << "there already";
    std::make_shared<VerifyGameStateTask<Story>>(Engine::Data(), false)->Execute(count);
    for (int i = 0; i < 60 && done < 3; ++i) Frames(1);
    EXPECT_EQ(done, 3);
    EXPECT_EQ(manager->CurrentGameState->Name(), "Story");
}

TEST_F(Tutorial, AStateThatIsAskedForWhileAnotherIsBuiltComesNext) {
    struct Map : Engine::AbstractGameState {
        using AbstractGameState::AbstractGameState;
    };
    struct Story : Engine::AbstractGameState {
        using AbstractGameState::AbstractGameState;
        std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data data = {}) override {
            auto chain = AbstractGameState::GetActivationTasks(std::move(data));
            // Asks for Map from within Story's own activation, while the manager is still busy
            // with Story. The request must be kept and carried out afterwards.
            chain->AddFunctionCallTask([] { std::make_shared<VerifyGameStateTask<Map>>()->Execute(); });
            return chain;
        }
    };
    manager->SetNextState<Story>();
    Frames(300);
    EXPECT_TRUE(dynamic_cast<Map*>(manager->CurrentGameState.Get()));
}

TEST_F(Tutorial, StartedTwiceItRunsOnce) {
    tutorial->PhaseFactories.front() = [this](TutorialManager&) {
        auto phase = MakePhase();
        // The first phase waits 0.1 seconds before it is initialised, so the second start falls
        // into the middle of the first.
        phase->PreInitialisationTasks = std::make_shared<Engine::WaitForSecondsTask>(0.1f);
        return phase;
    };
    Record().Restart();
    for (int start = 0; start < 2; ++start) tutorial->GetActivationTasks()->Execute();
    Frames(20);
    ASSERT_EQ(steps.size(), 2u * PHASES);
    // Both starts made their ten phases, so index 10 is the first phase of the second run.
    // Completing it must count one phase, not two.
    steps[PHASES]->CompletePhase();
    Frames(2);
    EXPECT_EQ(Record().PhasesComplete, 1);
}

// The player leaves while the first phase still waits for its place in the game.
TEST_F(Tutorial, WhatItWaitedForFindsNobodyOnceItIsOver) {
    struct Map : Engine::AbstractGameState {
        using AbstractGameState::AbstractGameState;
    };
    struct Hand : Engine::AbstractController {
        using AbstractController::AbstractController;
        std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data data = {}) override {
            auto chain = AbstractController::GetActivationTasks(std::move(data));
            chain->AddFunctionCallTask([] { Engine::GlobalEventSystem::Get().HandleEvent(HAND_SHOWN); });
            return chain;
        }
    };
    int shown = 0;
    Engine::GlobalEventSystem::Get().AddEventListener(HAND_SHOWN, Platform::Bind(tutorial.Get(), [&] { ++shown; }));
    tutorial->PhaseFactories = {[](TutorialManager&) {
        auto phase = std::make_shared<Engine::PhaseControllerArgs>();
        // The phase asks for Map and is not activated before it is there; only then can its Hand
        // send the event.
        phase->PreActivationTasks = std::make_shared<VerifyGameStateTask<Map>>();
        phase->AddChildPhaseController<Engine::ParallelPhaseController>()->AddChild<Hand>();
        return phase;
    }};
    // In the first round the hand is shown once. In the second the player leaves while the phase
    // still waits: Map comes all the same, but shown must stay at 1.
    for (const bool leaves : {false, true}) {
        manager->SetNextState(Engine::GameStateNamed("OlvaneMapState"));
        Frames(120);
        Begin(0);
        if (leaves) tutorial->Deinitialise();
        Frames(120);
        EXPECT_TRUE(dynamic_cast<Map*>(manager->CurrentGameState.Get()));
        EXPECT_EQ(shown, 1);
    }
}

// A file is missing, or damaged: the player still gets through.
TEST_F(Tutorial, PhasesThatCantBeMadeOrShownAreLeftOut) {
    struct Broken : Engine::AbstractController {
        using AbstractController::AbstractController;
        std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data data = {}) override {
            auto chain = AbstractController::GetActivationTasks(std::move(data));
            chain->AddFunctionCallTask([] { throw std::runtime_error("broken"); });
            return chain;
        }
    };
    const auto unknown = [](TutorialManager&) -> PhaseConfig { throw std::runtime_error("no such story"); };
    const auto withoutCanvas = [](TutorialManager&) {
        auto phase = std::make_shared<Engine::PhaseControllerArgs>();
        phase->PreInitialisationTasks = std::make_shared<Engine::FunctionCallTask>([] { throw std::runtime_error("no such canvas"); });
        return phase;
    };
    const auto broken = [](TutorialManager&) {
        auto phase = std::make_shared<Engine::PhaseControllerArgs>();
        phase->AddChildPhaseController<Engine::ParallelPhaseController>()->AddChild<Broken>();
        return phase;
    };
    const auto good = [this](TutorialManager&) { return MakePhase(); };
    // The three ways to fail differ in when they throw: while the phase is made, before it is
    // initialised, or while it is activated. Only the phases 2 and 4 can be played, and only these
    // two enter steps.
    tutorial->PhaseFactories = {unknown, withoutCanvas, good, broken, good, broken, unknown};
    Begin(0);
    EXPECT_EQ(Record().PhasesComplete, 2);
    steps[0]->CompletePhase();
    Frames(2);
    EXPECT_EQ(Record().PhasesComplete, 4);
    steps[1]->CompletePhase();
    Frames(2);
    EXPECT_EQ(tutorial->CurrentTutorial(), nullptr);
    // Phases that are passed over are not announced: after 2 comes 4, and after 4 the end, though
    // 5 and 6 were still listed. The jump to 2 is missing because it happened during the start,
    // before the listener was added.
    EXPECT_EQ(announced, (std::vector{4, -1}));
    EXPECT_EQ(TakeFaults().size(), 7u);
}
