// The tutorial's frame, with phases that end on a word.
#include "engine/framework/tasks/WaitTasks.h"
#include "game/data/profile/VornProfile.h"
#include "game/tutorial/PhaseParts.h"
#include "game/tutorial/TutorialManager.h"
#include "game/tutorial/VerifyGameStateTask.h"
#include "support/PlayedGame.h"

using namespace Game;

static constexpr Engine::NamedEvent WON{"Won"}, HAND_SHOWN{"HandShown"};

class Tutorial : public PlayedGame {
protected:
    static constexpr int PHASES = 10;

    Tutorial() {
        Start();
        Play();
        tutorial = manager->TutorialManager.Get();
        for (int i = 0; i < PHASES; ++i) tutorial->PhaseFactories.push_back([this](TutorialManager&) { return MakePhase(); });
    }
    std::shared_ptr<Engine::PhaseControllerArgs> MakePhase() {
        auto phase = std::make_shared<Engine::PhaseControllerArgs>();
        steps.push_back(phase->AddChildPhaseController<Engine::ParallelPhaseController>());
        return phase;
    }
    // What is announced from now on. The start drops all listeners, so this one comes after it.
    void Begin(int phasesComplete) {
        Record().PhasesComplete = phasesComplete;
        steps.clear();
        tutorial->GetActivationTasks()->Execute();
        tutorial->OnNextTutorialPhase += [this](int phase) { announced.push_back(phase); };
        Frames(2);
    }
    TutorialData& Record() { return manager->Profile().TutorialData; }
    int Saved() {
        VornProfile profile(manager->GameDefinitions);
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
    ASSERT_EQ(steps.size(), static_cast<std::size_t>(PHASES));
    for (int phase = 0; phase < PHASES; ++phase) {
        EXPECT_EQ(Record().PhasesComplete, phase);
        EXPECT_EQ(tutorial->ShowSpireAnimaion, phase > 2);
        steps[phase]->CompletePhase();
        Frames(2);
        EXPECT_EQ(Saved(), std::min(phase + 1, TutorialData::PHASE_COUNT));
    }
    EXPECT_EQ(announced, (std::vector{1, 2, 3, 4, 5, 6, 7, 8, 9, -1}));
    EXPECT_EQ(tutorial->CurrentTutorial(), nullptr);
    EXPECT_FALSE(tutorial->ShowSpireAnimaion);
    steps[3]->CompletePhase();  // a late press on a button of a phase that is over
    EXPECT_EQ(Record().PhasesComplete, PHASES);
}

TEST_F(Tutorial, GoesOnFromTheSecondPhaseWhereverItWasLeft) {
    for (const auto& [left, resumed] : std::map<int, int>{{0, 0}, {1, 1}, {2, 1}, {8, 1}}) {
        Begin(left);
        EXPECT_EQ(Saved(), resumed) << "left at " << left;
        EXPECT_NE(tutorial->CurrentTutorial(), nullptr);
    }
    Begin(9);
    EXPECT_TRUE(steps.empty()) << "the last phase is not shown again";
    EXPECT_EQ(tutorial->CurrentTutorial(), nullptr);
}

TEST_F(Tutorial, NothingOfItSurvivesItsPlayer) {
    Begin(0);
    const Platform::Ref<Engine::SequentialPhaseController> phase = tutorial->CurrentTutorial();
    tutorial->Deinitialise();
    EXPECT_FALSE(phase);
    EXPECT_TRUE(announced.empty());
    steps[0]->CompletePhase();
    EXPECT_EQ(Record().PhasesComplete, 0);
}

TEST_F(Tutorial, FindsElementsOfOtherScreensAgainWhenTheyAreMadeAnew) {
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
    EXPECT_EQ(happens([this] { manager->CurrentGameState->CreateController<LongStory>().Activate(); }), 0);
    EXPECT_EQ(happens(won), 0) << "only this very type counts";
    EXPECT_EQ(happens([this] { manager->CurrentGameState->CreateController<Story>().Activate(); }), 0);
    EXPECT_EQ(happens(won), 1);
    EXPECT_EQ(happens([&] { button.Click(); }), 2);
    EXPECT_EQ(order, "own");
}

TEST_F(Tutorial, APhaseWaitsUntilItsGameStateIsSeen) {
    struct Map : Engine::AbstractGameState {
        using AbstractGameState::AbstractGameState;
    };
    struct Story : Engine::AbstractGameState {
        using AbstractGameState::AbstractGameState;
    };
    int done = 0;
    const auto count = [&] { ++done; };
    std::make_shared<VerifyGameStateTask<Map>>()->Execute(count);
    manager->SetNextState<Story>();  // somebody else is faster
    Frames(120);
    EXPECT_EQ(done, 0);
    manager->SetNextState<Map>();
    for (int i = 0; i < 60 && !dynamic_cast<Map*>(manager->CurrentGameState.Get()); ++i) Frames(1);
    EXPECT_EQ(done, 0) << "it lies below the loading screen";
    Frames(60);
    EXPECT_EQ(done, 1);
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
        phase->PreInitialisationTasks = std::make_shared<Engine::WaitForSecondsTask>(0.1f);
        return phase;
    };
    for (int start = 0; start < 2; ++start) tutorial->GetActivationTasks()->Execute();
    Frames(20);
    ASSERT_EQ(steps.size(), 2u * PHASES);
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
        phase->PreActivationTasks = std::make_shared<VerifyGameStateTask<Map>>();
        phase->AddChildPhaseController<Engine::ParallelPhaseController>()->AddChild<Hand>();
        return phase;
    }};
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
