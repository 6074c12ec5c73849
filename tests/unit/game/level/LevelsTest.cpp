#include "LevelRunner.h"

// Every chapter can be played from its start to its end, with all that there is to find on the way.
class LevelsTest : public LevelRunner, public testing::WithParamInterface<const char*> {};

TEST_P(LevelsTest, CanBeFinished) {
    Open(GetParam());
    const double seconds = Run(240);
    EXPECT_TRUE(finished) << "stuck at " << Player().CurrentGrid.ToString();
    EXPECT_EQ(orbs.size(), 3u);
    RecordProperty("seconds", static_cast<int>(seconds));
    std::cout << GetParam() << ": " << seconds << " s, " << objectives << " found\n";
}

INSTANTIATE_TEST_SUITE_P(Chapters, LevelsTest,
                         testing::Values("vuv_tutorial_area1", "vuv_jesus_and_the_fishermen_area1", "vuv_jesus_and_the_fishermen_area2",
                                         "vuv_jesus_feeds_a_crowd_area1", "vuv_jesus_feeds_a_crowd_area2",
                                         "vuv_jesus_feeds_a_crowd_area3"));
