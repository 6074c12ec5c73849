// Reading what the game knows, with as much content as it has, with ten and with a hundred times as much. The cost must grow no faster.
#include <benchmark/benchmark.h>

#include <fstream>
#include <nlohmann/json.hpp>

#include "support/Folders.h"
#include "support/PlayedGame.h"

namespace {

class Content : public PlayedGame {
public:
    // With `times` 1 the lists keep their shipped entries. The files are written before Start, so
    // the game starts with the enlarged lists in place.
    explicit Content(int times) {
        Multiply("VUVList", "VUV/", "jesus_and_the_fishermen_vuv", times);
        Multiply("StickersList", "HUB/Stickers/", "lake_stickers", times);
        Multiply("BibleStoriesList", "Stories/", "", times);
        MultiplyQuestions("All_Factual_Quiz_List", times);
        MultiplyQuestions("All_Prompt_Config", times);
        Start();
    }
    void Read() {
        // Without this, objects kept from the round before could be handed out again instead of
        // being read.
        manager->AssetDatabase->ClearLoadedObjects();
        Game::GameDefinitions definitions;
        // The second set of tasks starts only when the first has reported its end. The callback
        // writes to the local `done`, which the waiting loop keeps alive until then.
        for (const Engine::TaskPointer& tasks : {definitions.GetLoadStaticContentTasks(), definitions.GetLoadContentItemsTasks()}) {
            bool done = false;
            tasks->Execute(Platform::Bind(manager.Get(), [&done] { done = true; }));
            while (!done) Frames(1);
        }
        benchmark::DoNotOptimize(definitions);
        items = definitions.VornContent.Size();
    }
    std::size_t items = 0;

private:
    void TestBody() override {}

    static nlohmann::json Shipped(const std::string& file) {
        std::ifstream stream(TestsFolder() + "/../assets/WorldDefinition/" + file + ".json");
        // The last two arguments make a malformed file throw and let the JSON contain comments.
        return nlohmann::json::parse(stream, nullptr, true, true);
    }
    // More entries of a list, each with the config of `source`.
    void Multiply(const std::string& list, const std::string& folder, const std::string& source, int times) {
        auto file = Shipped(list);
        // Counted once, before the list grows: 12 items and `times` 10 give 108 more, 120 in all.
        // `times` must be at least 1, as the count is unsigned.
        const std::size_t more = file["Items"].size() * (times - 1);
        for (std::size_t i = 0; i < more; ++i) {
            // For VUVList the first new id is VUVList0, and its config goes to
            // VUV/VUVList0_Config.json.
            const std::string id = list + std::to_string(i);
            file["Items"].push_back(id);
            if (!source.empty()) Write("WorldDefinition/" + folder + id + "_Config.json", Shipped(folder + source + "_Config").dump());
        }
        Write("WorldDefinition/" + list + ".json", file.dump());
    }
    void MultiplyQuestions(const std::string& list, int times) {
        const auto shipped = Shipped(list);
        auto file = shipped;
        // Goes through the untouched `shipped`, because `file` grows meanwhile. `entry` is a copy
        // whose first field gets the round's number: with `times` 3, "a" is joined by "a1" and
        // "a2".
        for (int i = 1; i < times; ++i)
            for (auto entry : shipped) {
                entry[0] = entry[0].get<std::string>() + std::to_string(i);
                file.push_back(entry);
            }
        Write("WorldDefinition/" + list + ".json", file.dump());
    }
};

void ReadTheContent(benchmark::State& state) {
    Content content(static_cast<int>(state.range(0)));
    for (auto _ : state) content.Read();
    state.counters["items"] = static_cast<double>(content.items);
}
BENCHMARK(ReadTheContent)->Arg(1)->Arg(10)->Arg(100)->Unit(benchmark::kMillisecond);

}  // namespace
