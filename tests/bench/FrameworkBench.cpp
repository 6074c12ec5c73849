// What the framework costs: a step of a large controller tree, a long chain, an event with many listeners. The yardsticks make the same
// calls without it.
#include <benchmark/benchmark.h>

#include "engine/framework/events/EventSystem.h"
#include "engine/framework/tasks/TaskChain.h"
#include "support/TinyGame.h"

namespace {

// Adds nothing of its own, so the root brings only the framework's cost.
struct PlainState : Engine::AbstractGameState {
    using AbstractGameState::AbstractGameState;
};
struct Busy : Engine::AbstractController {
    using AbstractController::AbstractController;
    void GameUpdate(float dt) override {
        // The same small work as in the yardstick's Update, kept from being optimised away. What
        // the tree costs beyond that is the framework's.
        benchmark::DoNotOptimize(total += dt);
        // This override doesn't visit the children itself; the step goes on to them through the
        // base.
        AbstractController::GameUpdate(dt);
    }
    float total = 0;
};

class Game : public TinyGame {
public:
    void TestBody() override {}
    Engine::AbstractController& Root() { return Start<PlainState>(); }
};

void StepOf200Controllers(benchmark::State& state) {
    Game game;
    Engine::AbstractController& root = game.Root();
    // 20 branches with 9 leaves each: 20 * (1 + 9) = 200 controllers, as many as the yardstick has
    // objects.
    for (int i = 0; i < 20; ++i) {
        Engine::AbstractController& branch = root.CreateController<Busy>();
        branch.Activate();
        for (int k = 0; k < 9; ++k) branch.CreateController<Busy>().Activate();
        // Set directly as well, so that the leaves count as active in the timed steps whatever
        // Activate has left.
        for (Engine::AbstractController* leaf : branch.Children()) leaf->IsActive = true;
    }
    for (auto _ : state) root.GameUpdate(0.02f);
}
BENCHMARK(StepOf200Controllers);

void Yardstick200VirtualCalls(benchmark::State& state) {
    struct Plain {
        virtual ~Plain() = default;
        virtual void Update(float dt) { benchmark::DoNotOptimize(total += dt); }
        float total = 0;
    };
    // Allocated one by one and called through the base pointer, like controllers, but in a flat
    // list without a tree.
    std::vector<std::unique_ptr<Plain>> all(200);
    for (auto& one : all) one = std::make_unique<Plain>();
    for (auto _ : state)
        for (auto& one : all) one->Update(0.02f);
}
BENCHMARK(Yardstick200VirtualCalls);

void ChainOf10000Tasks(benchmark::State& state) {
    const Game game;
    int calls = 0;
    for (auto _ : state) {
        // Made anew in each round, so the time covers filling the chain as well as running it. The
        // yardstick likewise fills a new vector each time.
        const auto chain = std::make_shared<Engine::TaskChain>(nullptr);
        for (int i = 0; i < 10000; ++i) chain->AddFunctionCallTask([&] { ++calls; });
        chain->Execute();
    }
    benchmark::DoNotOptimize(calls);
}
BENCHMARK(ChainOf10000Tasks)->Unit(benchmark::kMillisecond);

void Yardstick10000Functions(benchmark::State& state) {
    int calls = 0;
    for (auto _ : state) {
        std::vector<std::function<void()>> functions;
        for (int i = 0; i < 10000; ++i) functions.emplace_back([&] { ++calls; });
        for (const auto& function : functions) function();
    }
    benchmark::DoNotOptimize(calls);
}
BENCHMARK(Yardstick10000Functions)->Unit(benchmark::kMillisecond);

void EventWith100Listeners(benchmark::State& state) {
    // Declared before the system, so it outlives the listeners that refer to it.
    int heard = 0;
    Engine::BubbleEventSystem system;
    constexpr Engine::NamedEvent NAME{"Event"};
    for (int i = 0; i < 100; ++i) system.AddEventListener(NAME, [&] { ++heard; });
    // Event and listeners are made once, outside the loop; only the handing out is timed.
    Engine::BubbleEvent event(NAME, true);
    for (auto _ : state) system.HandleEvent(event);
    benchmark::DoNotOptimize(heard);
}
BENCHMARK(EventWith100Listeners);

}  // namespace
