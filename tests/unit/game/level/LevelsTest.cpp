#include <fstream>
#include <nlohmann/json.hpp>

#include "LevelRunner.h"
#include "level/world/Checkpoint.h"
#include "level/world/Tilemap.h"

// The scenes of all chapters of all stories.
static std::vector<std::string> Chapters() {
    std::vector<std::string> scenes;
    for (const auto& file : std::filesystem::directory_iterator(TESTS_FOLDER "/../assets/WorldDefinition/VUV")) {
        const auto story = Platform::Json::parse(std::ifstream(file.path()));
        for (const auto& chapter : story.at("chapters")) scenes.push_back(chapter.at("sceneName"));
    }
    std::sort(scenes.begin(), scenes.end());
    return scenes;
}

class LevelsTest : public LevelRunner, public testing::WithParamInterface<std::string> {};

TEST_P(LevelsTest, CanBeFinishedWithAllThatIsToBeFound) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    Run(240);
    EXPECT_TRUE(finished) << "stuck at " << Player().CurrentGrid.ToString();
    EXPECT_EQ(orbs.size(), 3u);
    EXPECT_EQ(reached, objectives);
}

// It takes three seconds to be back, and two to run so far.
TEST_P(LevelsTest, AMissedJumpCostsFiveSecondsAtMost) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    const int end = Game::Grid::GetRow(Platform::Scenes::Get().FindFirst<Game::EndGameArea>()->Owner().Transform.Position().x);
    bool floor = true;
    int last = 1;  // where one would come back: at first, where the level begins
    for (int row = 1; row < end; ++row) {
        const bool before = std::exchange(floor, false);
        for (int column = -3; column < 8; ++column) {
            const Game::Tile* tile = Game::VUVManager::Instance()->Tilemap->GetTile({row, column, 0});
            if (!tile || tile->TileType != Types::Floor) continue;
            floor = true;
            if (tile->Owner().Get<Game::Checkpoint>()) last = row;
        }
        const int way = before && !floor ? row - last : 0;
        EXPECT_LE(way, 5) << "from the checkpoint before to the gap at x = " << 2 * row;
    }
}

INSTANTIATE_TEST_SUITE_P(Chapters, LevelsTest, testing::ValuesIn(Chapters()), [](const auto& chapter) { return chapter.param; });
