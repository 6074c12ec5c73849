// Dates and the clock that tells them.
#include "platform/core/Clock.h"
#include "platform/core/DateTime.h"
#include "platform/core/Ref.h"
#include "platform/scene/Loop.h"
#include "support/TinyWorld.h"

using namespace Platform;

TEST(DateTimeTest, ReadsAndWritesTheFormsOfSavedRecords) {
    // The month comes first in forms with slashes, and a missing time is midnight. 5:07 PM is hour
    // 17 and 12 AM is hour 0; fractions of a second are dropped.
    const std::pair<const char*, DateTime> cases[] = {
        {"12/31/2019 23:05:09", {2019, 12, 31, 23, 5, 9}},
        {"12/31/2019 12:30:00", {2019, 12, 31, 12, 30}},
        {"01/01/0001 00:00:00", DateTime()},
        {"2/29/2020", {2020, 2, 29}},
        {"2/3/2020 5:07 PM", {2020, 2, 3, 17, 7}},
        {"02/03/2020 12:00:00 AM", {2020, 2, 3}},
        {"2020-12-31", {2020, 12, 31}},
        {"2020-12-31T01:02:03.456Z", {2020, 12, 31, 1, 2, 3}},
        {" 12/31/2020 ", {2020, 12, 31}},
    };
    for (const auto& [text, expected] : cases) {
        // Stops the test here, since the next line uses the result without asking whether there is
        // one.
        ASSERT_TRUE(DateTime::Parse(text)) << text;
        EXPECT_EQ(*DateTime::Parse(text), expected) << text << " reads as " << DateTime::Parse(text)->ToText();
        EXPECT_EQ(DateTime::Parse(expected.ToText()), expected);
    }
    // Refused are days and months that don't exist, hour 24, minutes of one digit, 13 with PM,
    // text after the end and years too large to hold.
    for (const char* text : {"", "soon", "02/30/2020", "13/01/2020", "0/1/2020", "12/31/2020 24:00:00", "12/31/2020 12", "12/31/2020 1:2:3",
                             "12/31/2020 13:00 PM", "2020-12", "12/31/2020 10:00:00 and more", "1/1/99999999999"})
        EXPECT_FALSE(DateTime::Parse(text)) << text;
}

TEST(DateTimeTest, CountsSecondsSinceYearOne) {
    // 719162 days of 86400 seconds.
    EXPECT_EQ(DateTime(1970, 1, 1).Seconds, 62135596800);
    const DateTime time(2020, 2, 28, 23, 59, 59);
    // 2020 is a leap year, so the second after February 28 belongs to the 29th, and March 1 is two
    // days after the 28th.
    EXPECT_EQ((time + 1).ToText(), "02/29/2020 00:00:00");
    EXPECT_EQ(DateTime(2020, 3, 1) - time.Midnight(), 2 * DateTime::DAY);
    EXPECT_EQ(time.Year() * 10000 + time.Month() * 100 + time.Day(), 20200228);
    EXPECT_LT(DateTime(), time);
}

class ClockTest : public TinyWorld {};

TEST_F(ClockTest, MovesWithTheFramesOnceItIsSet) {
    Runtime();
    Clock::Get().Set({2021, 3, 1, 23, 59});
    const double before = Clock::Get().Milliseconds();
    // Game time stands still, yet the clock has to go on: 60 frames of one second take it from
    // 23:59 to the next midnight.
    Loop::Get().SetTimeScale(0);
    Frames(60, 1);
    EXPECT_EQ(DateTime::Now().ToText(), "03/02/2021 00:00:00");
    EXPECT_NEAR(Clock::Get().Milliseconds() - before, 60000, 1e-6);
    Clock::Get().UseMachine();
    EXPECT_GE(DateTime::Now().Year(), 2024);
}
