// Saving and loading a player with a long past, beside the bare reading and writing of the same JSON.
#include <benchmark/benchmark.h>

#include <nlohmann/json.hpp>

#include "game/data/profile/VornProfile.h"
#include "platform/core/Files.h"
#include "support/PlayedGame.h"

namespace {

class Player : public PlayedGame {
public:
    Player() {
        Start();
        Play();
        Game::VornProfile& profile = manager->Profile();
        // Distinct IDs from 0 to 999, so the entries aren't repeats of one transaction.
        for (int i = 0; i < 1000; ++i) {
            Game::WalletTransaction one;
            one.ID = i;
            one.SenderID = "FactualQuiz";
            profile.WalletTransactions.Transactions.push_back(one);
        }
        for (int i = 0; i < 300; ++i) profile.HUBCreations.StoreCreation(std::make_shared<Game::PrayerDef>());
        // Puts the long past on disk before any timing: LoadAPlayer and both yardsticks read this
        // file.
        manager->User->Save();
    }
    void TestBody() override {}
    // A reference into the running game, valid only while the Player lives.
    Engine::User& Record() { return *manager->User; }
};

void SaveAPlayer(benchmark::State& state) {
    Player player;
    for (auto _ : state) player.Record().Save();
}
BENCHMARK(SaveAPlayer)->Unit(benchmark::kMillisecond);

void LoadAPlayer(benchmark::State& state) {
    Player player;
    for (auto _ : state) player.Record().Load();
}
BENCHMARK(LoadAPlayer)->Unit(benchmark::kMillisecond);

void YardstickWriteTheSameJson(benchmark::State& state) {
    Player player;
    const std::filesystem::path file = player.Record().Filepath;
    // Parsed once, outside the loop, so only turning it into text and writing are timed. The
    // ordered kind keeps the keys in the file's order.
    const auto json = nlohmann::ordered_json::parse(Platform::Files::ReadText(file));
    for (auto _ : state) Platform::Files::WriteText(file, json.dump());
}
BENCHMARK(YardstickWriteTheSameJson)->Unit(benchmark::kMillisecond);

void YardstickReadTheSameJson(benchmark::State& state) {
    Player player;
    // Reads the file and builds the JSON, but fills no profile; what LoadAPlayer takes beyond this
    // is the cost of the game's own loading.
    for (auto _ : state) benchmark::DoNotOptimize(nlohmann::ordered_json::parse(Platform::Files::ReadText(player.Record().Filepath)));
}
BENCHMARK(YardstickReadTheSameJson)->Unit(benchmark::kMillisecond);

}  // namespace
