// A fixed step of the Spire's district: fifteen people on their ways.
#include <benchmark/benchmark.h>

#include "game/manager/WaysOut.h"
#include "platform/scene/Loop.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

namespace {

class SpireDistrict : public PlayedGame {
public:
    SpireDistrict() {
        Start();
        Play();
        Game::WaysOut::ToSpireDistrict(*manager);
        while (!Platform::Hands::Find("DistrictVisitCanvas")) Frames(1);
        // The district gets these frames to settle after its canvas appears, outside the timing.
        Frames(180);
    }

private:
    void TestBody() override {}
};

void StepOfTheSpiresDistrict(benchmark::State& state) {
    // The timed loop doesn't name `game`, but needs it alive: it holds the running game that Loop
    // steps.
    SpireDistrict game;
    for (auto _ : state) Platform::Loop::Get().Step();
}
BENCHMARK(StepOfTheSpiresDistrict)->Unit(benchmark::kMicrosecond);

}  // namespace
