// What the longest story level costs: to load, beside the bare reading of its models; and a fixed step of it, drawing aside, beside the
// same without its player. A step of the level that has every fixture must take less than a millisecond.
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
    return {{TestsFolder() + "/../assets", TestsFolder() + "/practice"}, std::filesystem::temp_directory_path() / "level-bench"};
}

constexpr const char* LONGEST = "vuv_jesus_feeds_a_crowd_area3";

void Open(Runtime& runtime, const std::string& level) {
    const auto load = Scenes::Get().Load(level);
    while (!load->Done()) runtime.Frame();
}

void LoadingAStory(benchmark::State& state) {
    for (auto _ : state) {
        Runtime runtime(Game());
        Open(runtime, LONGEST);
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

void StepOfAStory(benchmark::State& state, const std::string& level, bool played) {
    Runtime runtime(Game());
    Open(runtime, level);
    for (int i = 0; i < 400; ++i) runtime.Frame();  // the player may run
    if (!played) Scenes::Get().FindTagged("Player")->SetActive(false);
    Input::Get().FeedKey("Right", true);
    runtime.Frame();
    for (auto _ : state) Loop::Get().Step();
}

BENCHMARK_CAPTURE(StepOfAStory, Played, LONGEST, true)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(StepOfAStory, WithoutThePlayer, LONGEST, false)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(StepOfAStory, WithEveryFixture, "practise_everything", true)->Unit(benchmark::kMicrosecond);

}  // namespace
