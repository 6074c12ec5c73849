#include <fstream>
#include <nlohmann/json.hpp>

#include "LevelRunner.h"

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
    Run(240);
    EXPECT_TRUE(finished) << "stuck at " << Player().CurrentGrid.ToString();
    EXPECT_EQ(orbs.size(), 3u);
    EXPECT_EQ(reached, objectives);
}

INSTANTIATE_TEST_SUITE_P(Chapters, LevelsTest, testing::ValuesIn(Chapters()), [](const auto& chapter) { return chapter.param; });
