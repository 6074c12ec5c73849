// Chance that repeats itself on every system.
#include <gtest/gtest.h>

#include <set>

#include "platform/core/Random.h"
#include "platform/core/Ref.h"
#include "platform/core/StableHash.h"

using namespace Platform;

TEST(RandomTest, TheSameSeedGivesTheSameDrawsEverywhere) {
    Random random;
    random.Seed(5489);
    // Divided by the largest 32-bit number, so that Value can reach 1 itself.
    EXPECT_FLOAT_EQ(random.Value(), static_cast<float>(3499211612u) / 4294967295.0f)
        << "the generator's first number, as the standard fixes it";
    random.Seed(7);
    const float first = random.Value();
    random.Value();
    const int third = random.Index(1000);
    random.Seed(7);
    EXPECT_EQ(random.Value(), first);
    // Takes the place of the two draws' second one: Range must use up exactly one number, as Value
    // did, for the third draw to match.
    random.Range(3, 9);
    EXPECT_EQ(random.Index(1000), third) << "every kind of draw takes one number";
}

TEST(RandomTest, DrawsReachTheirEndsAndStayWithin) {
    Random random;
    // Prepared draws, one for each of the seven calls below. 0 and 1 are the ends: Range reaches
    // both of its bounds, while Index(4) stops at 3 and Between(1, 3) at 2. Index(0) gives 0 even
    // for a draw of 1.
    random.Next = {0, 1, 0, 1, 0, 1, 1};
    EXPECT_EQ(random.Range(-2, 3), -2);
    EXPECT_EQ(random.Range(-2, 3), 3);
    EXPECT_EQ(random.Index(4), 0);
    EXPECT_EQ(random.Index(4), 3);
    EXPECT_EQ(random.Between(1, 3), 1);
    EXPECT_EQ(random.Between(1, 3), 2);
    EXPECT_EQ(random.Index(0), 0);
    std::set<int> seen;
    for (int i = 0; i < 1000; ++i) seen.insert(random.Index(5));
    EXPECT_EQ(seen, (std::set{0, 1, 2, 3, 4}));
}

TEST(RandomTest, HashesStayTheSame) {
    // Being checked at compile time, the hash has to stay usable in constant expressions.
    static_assert(StableHash("") == 0x811c9dc5);
    EXPECT_EQ(StableHash("foobar"), 0xbf9cf968);
}
