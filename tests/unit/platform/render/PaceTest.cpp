/*
 * Feeds made-up frame times to a Pace and checks the drawing quality that the Graphics beside it
 * then reports.
 */
#include <gtest/gtest.h>

#include "platform/render/Graphics.h"
#include "platform/render/Pace.h"

using Platform::Graphics;

class PaceTest : public testing::Test {
protected:
    void Play(double seconds, double frame) {
        for (; seconds > 0; seconds -= frame) pace.Count(frame);
    }

    Graphics graphics;
    Platform::Pace pace;
};

TEST_F(PaceTest, SlowMachinesDrawFewerPixels) {
    Play(60, 1.0 / 31);
    EXPECT_EQ(graphics.Quality(), Graphics::HIGHEST_QUALITY);
    Play(3, 1.0 / 20);
    EXPECT_EQ(graphics.Quality(), Graphics::HIGHEST_QUALITY - 1);
    Play(60, 1.0 / 20);
    EXPECT_EQ(graphics.Quality(), 0);
}

// Half a second per frame is far slower than the 1/20 s that costs quality above, yet it must not
// count.
TEST_F(PaceTest, LoadingIsNotSlowDrawing) {
    Play(60, 0.5);
    EXPECT_EQ(graphics.Quality(), Graphics::HIGHEST_QUALITY);
}

// Three slow seconds cost one level and 40 quick ones win it back. After the second fall 40 quick
// seconds no longer do; it takes 80 to gain a single level.
TEST_F(PaceTest, MoreIsTriedAgainAndLessOftenWhenThatWasInVain) {
    Play(3, 1.0 / 20);
    Play(40, 1.0 / 60);
    EXPECT_EQ(graphics.Quality(), Graphics::HIGHEST_QUALITY);
    Play(6, 1.0 / 20);
    ASSERT_LT(graphics.Quality(), Graphics::HIGHEST_QUALITY - 1);
    const int low = graphics.Quality();
    Play(40, 1.0 / 60);
    EXPECT_EQ(graphics.Quality(), low);
    Play(40, 1.0 / 60);
    EXPECT_EQ(graphics.Quality(), low + 1);
}
