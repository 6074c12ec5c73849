// What a fixed step of a story level costs, drawing aside: the largest one as it is shipped, and beside it the same level without its player.
#include <benchmark/benchmark.h>

#include "app/Runtime.h"
#include "input/Input.h"
#include "scene/Object.h"
#include "scene/Scenes.h"

using namespace Platform;

namespace {

void StepOfAStory(benchmark::State& state, bool played) {
    const std::filesystem::path data = std::filesystem::temp_directory_path() / "level-bench";
    Runtime runtime({{TESTS_FOLDER "/../assets"}, data});
    const auto load = Scenes::Get().Load("vuv_jesus_and_the_fishermen_area1");
    while (!load->Done()) runtime.Frame();
    for (int i = 0; i < 400; ++i) runtime.Frame();  // the player may run
    if (!played) Scenes::Get().FindTagged("Player")->SetActive(false);
    Input::Get().FeedKey("Right", true);
    runtime.Frame();
    for (auto _ : state) Loop::Get().Step();
}

BENCHMARK_CAPTURE(StepOfAStory, Played, true)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(StepOfAStory, WithoutThePlayer, false)->Unit(benchmark::kMicrosecond);

}  // namespace
