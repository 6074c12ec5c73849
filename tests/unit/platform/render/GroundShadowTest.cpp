/*
 * Lets a mover stand, jump and float above solid boxes and checks where GroundShadow puts its
 * shadow and how strong it is.
 */
#include "platform/render/Camera.h"
#include "platform/render/GroundShadow.h"
#include "support/SolidWorld.h"

using namespace Platform;

TEST_F(SolidWorld, ShadowsLieOnTheGroundAndPaleInTheAir) {
    Box({-5, -1, -5}, {5, 0, 5});
    Box({-1, 0.1f, -1}, {1, 1, 1}, true);  // a trigger is nothing to stand on
    auto& mover = Mover({0, 0, 0});
    auto& shadow = mover.Owner().Add<GroundShadow>();
    auto& camera = Object::Make("camera").Add<Camera>();
    const auto seen = [&](float height) {
        mover.Owner().Transform.SetPosition({2, height, 0});
        // Stopped time keeps the mover at the height it was given while the frame runs.
        Loop::Get().SetTimeScale(0);
        Frames(1);
        std::vector<DrawItem> items;
        shadow.Collect(camera, items);
        return items;
    };
    const auto standing = seen(0), jumping = seen(2);
    ASSERT_EQ(standing.size(), 1u);
    ASSERT_EQ(jumping.size(), 1u);
    EXPECT_NEAR(jumping[0].World[3].y, 0, 0.05);
    EXPECT_NEAR(jumping[0].World[3].x, 2, 0.01);
    EXPECT_LT(jumping[0].Tint.A, standing[0].Tint.A * 0.6f);
    // At 10 above the ground no item is collected at all.
    EXPECT_TRUE(seen(10).empty());
    Box({-5, 8, -5}, {5, 9, 5});
    // The new box has its top at 9, one below the mover, so the shadow returns there instead of at
    // 0.
    EXPECT_NEAR(seen(10).at(0).World[3].y, 9, 0.05) << "the nearest ground counts";
}
