// What scene objects cost: a frame with 5,000 hooks, and the loading of the demonstration. The yardsticks make the bare calls, and read
// the same files without building anything.
#include <benchmark/benchmark.h>

#include <fstream>
#include <nlohmann/json.hpp>
#include <sstream>

#include "platform/app/Runtime.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "support/Folders.h"

using namespace Platform;

namespace {

// The least hook there can be: one increment, so the time shows the way to the hook and not its
// work. The bare calls below use the same class, which makes the two results comparable.
class Mover : public Component {
public:
    int frames = 0;
    void OnFrame() override { ++frames; }
    COMPONENT(Mover, Component, frames)
};
REGISTER_COMPONENT(Mover)

RuntimeSettings Demonstration() {
    return {{TestsFolder() + "/demo/assets", TestsFolder() + "/../assets"}, std::filesystem::temp_directory_path()};
}

void FrameWith5000Hooks(benchmark::State& state) {
    Runtime runtime(Demonstration());
    // All objects are made ahead of the timed loop, so only the frames count.
    for (int i = 0; i < 5000; ++i) Object::Make("object").Add<Mover>();
    for (auto _ : state) runtime.Frame();
}
BENCHMARK(FrameWith5000Hooks)->Unit(benchmark::kMicrosecond);

void Bare5000VirtualCalls(benchmark::State& state) {
    // The calls go through pointers to the base class, with no owner, scene or runtime behind
    // them.
    std::vector<std::unique_ptr<Component>> all(5000);
    for (auto& one : all) one = std::make_unique<Mover>();
    for (auto _ : state)
        for (const auto& one : all) one->OnFrame();
}
BENCHMARK(Bare5000VirtualCalls)->Unit(benchmark::kMicrosecond);

void LoadTheDemonstration(benchmark::State& state) {
    for (auto _ : state) {
        // Built and destroyed in each round, so the start and the end of the runtime are in the
        // time as well.
        Runtime runtime(Demonstration());
        // The load is waited for by running whole frames, and these count too.
        const auto load = Scenes::Get().Load("demo");
        while (!load->Done()) runtime.Frame();
    }
}
BENCHMARK(LoadTheDemonstration)->Unit(benchmark::kMillisecond);

void ReadItsFiles(benchmark::State& state) {
    for (auto _ : state)
        for (const std::string& folder :
             {TestsFolder() + "/demo/assets/Scenes", TestsFolder() + "/demo/assets/Prefabs", TestsFolder() + "/../assets/Prefabs/UI/Kit"})
            for (const auto& entry : std::filesystem::directory_iterator(folder)) {
                std::ostringstream text;
                // The unnamed stream lives until the end of this statement, long enough for its
                // buffer to be copied. An empty file leaves the text empty.
                text << std::ifstream(entry.path()).rdbuf();
                benchmark::DoNotOptimize(ParseJson(text.str(), "file"));
            }
}
BENCHMARK(ReadItsFiles)->Unit(benchmark::kMillisecond);

}  // namespace
