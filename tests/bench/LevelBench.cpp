// What the longest story level costs: to load, beside the bare reading of its models; and a fixed step of it, drawing aside, beside the
// same without its player.
#include <benchmark/benchmark.h>

#include <fstream>
#include <sstream>

#include "platform/app/Runtime.h"
#include "platform/input/Input.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/Scenes.h"
#include "support/Folders.h"

using namespace Platform;

namespace {

RuntimeSettings Game() {
    return {{TestsFolder() + "/../assets"}, std::filesystem::temp_directory_path() / "level-bench"};
}

void OpenTheLongestLevel(Runtime& runtime) {
    const auto load = Scenes::Get().Load("vuv_jesus_feeds_a_crowd_area3");
    while (!load->Done()) runtime.Frame();
}

void LoadingAStory(benchmark::State& state) {
    for (auto _ : state) {
        Runtime runtime(Game());
        OpenTheLongestLevel(runtime);
    }
}
BENCHMARK(LoadingAStory)->Unit(benchmark::kMillisecond);

void ReadingTheLandscape(benchmark::State& state) {
    for (auto _ : state)
        for (const auto& file : std::filesystem::recursive_directory_iterator(TestsFolder() + "/../assets/Scenery")) {
            std::ostringstream bytes;
            if (file.is_regular_file()) bytes << std::ifstream(file.path(), std::ios::binary).rdbuf();
            benchmark::DoNotOptimize(bytes.str());
        }
}
BENCHMARK(ReadingTheLandscape)->Unit(benchmark::kMillisecond);

void StepOfAStory(benchmark::State& state, bool played) {
    Runtime runtime(Game());
    OpenTheLongestLevel(runtime);
    for (int i = 0; i < 400; ++i) runtime.Frame();  // the player may run
    if (!played) Scenes::Get().FindTagged("Player")->SetActive(false);
    Input::Get().FeedKey("Right", true);
    runtime.Frame();
    for (auto _ : state) Loop::Get().Step();
}

BENCHMARK_CAPTURE(StepOfAStory, Played, true)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(StepOfAStory, WithoutThePlayer, false)->Unit(benchmark::kMicrosecond);

}  // namespace
