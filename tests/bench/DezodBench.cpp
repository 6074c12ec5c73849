// A fixed step of the peg game with sixty lamps, while a firebug flies and pegs come, break and go.
#include <benchmark/benchmark.h>

#include "game/data/definitions/ContentDefines.h"
#include "game/data/profile/VornProfile.h"
#include "game/dezod/DezodState.h"
#include "game/dezod/launcher/FirebugLauncherBehaviour.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

namespace {

class SixtyPegs : public PlayedGame {
public:
    SixtyPegs() {
        std::string rows;
        // Ten rows with six lamps each make the sixty. Odd rows begin with a blank, which shifts
        // them by one cell of 0.4, so the lamps stand staggered.
        for (int row = 0; row < 10; ++row)
            rows += std::string(row ? "," : "") + (row % 2 ? "\" o  o  o  o  o  o \"" : "\"o  o  o  o  o  o  \"");
        // The scene must be written before the state below asks for the level "sixty". The million
        // firebugs keep the supply from running out however many rounds are timed.
        Write("Scenes/sixty.scene", R"({"objects": [{"name": "Level", "components": [{"type": "DezodLevelBehaviour", "levelData":
            {"firebugs": 1000000, "objective": "DestroyOrangePeg", "objectiveAmount": 60}}], "children": [{"name": "Pegs", "position": [-7.8, -4, 0],
            "cell": [0.4, 0.8], "legend": "Dezod/Pegs/Legend", "rows": [)" +
                                        rows + "]}, {\"template\": \"Dezod/Pegs/Frame\"}]}]}");
        Start();
        Game::DezodTutorialData& tutorial = Play().DezodTutorialData;
        tutorial.SkipAll();
        tutorial.InstructionalPhaseCompleted = true;
        manager->SetNextState<Game::Dezod::DezodState>(
            std::make_shared<Game::DezodStateArgs>(std::make_shared<Game::Quest>(Game::ContentDefines::ContentType::DEZOD_LEVEL, "sixty")));
        while (!Platform::Hands::Find("DezodIntroductionCanvas")) Frames(1);
        // The canvas can be found before it's ready for a tap, so frames pass first; more follow
        // the tap before the launcher is looked up.
        Frames(200);
        Platform::Hands::Tap("PlayButton");
        Frames(60);
        launcher = Platform::Scenes::Get().FindFirst<Game::Dezod::FirebugLauncherBehaviour>();
    }
    void Step() {
        // Shoots again as soon as the launcher allows it, so the flight goes on through the whole
        // measurement. Only the fixed step follows, not a whole frame.
        if (launcher->ReadyToFire()) launcher->Shoot();
        Platform::Loop::Get().Step();
    }

private:
    void TestBody() override {}
    // Found once in the constructor, so that the search isn't timed with the steps.
    Platform::Ref<Game::Dezod::FirebugLauncherBehaviour> launcher;
};

void StepOfSixtyPegs(benchmark::State& state) {
    SixtyPegs game;
    for (auto _ : state) game.Step();
}
BENCHMARK(StepOfSixtyPegs)->Unit(benchmark::kMicrosecond);

}  // namespace
