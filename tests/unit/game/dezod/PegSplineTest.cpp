/*
 * Lays a closed ring of points on a circle and compares the spline's places and both of its
 * lengths with the geometry of that circle.
 */
#include <numbers>

#include "game/dezod/pegs/PegKinds.h"
#include "platform/scene/Object.h"
#include "support/TinyWorld.h"

using namespace Platform;

class DezodSpline : public TinyWorld {};

TEST_F(DezodSpline, LeadsRoundThroughItsPointsAndKnowsItsLength) {
    Runtime();
    constexpr int CORNERS = 12;
    constexpr float RADIUS = 2, ROUND = 2 * std::numbers::pi_v<float> * RADIUS;
    Object& object = Object::Make("Way");
    object.Transform.SetPosition({5, 0, 0});
    auto& spline = object.Add<Spline>();
    auto& way = object.Add<Game::Dezod::PegSpline>();
    way.spline = &spline;
    EXPECT_EQ(way.LengthByPoints() + way.LengthBySamples(), 0) << "no points yet";

    // Thirteen points, 30 degrees apart; the last repeats the first and closes the ring.
    for (int i = 0; i <= CORNERS; ++i) {
        const float angle = 2 * std::numbers::pi_v<float> * i / CORNERS;
        spline.points.emplace_back(RADIUS * std::cos(angle), RADIUS * std::sin(angle), 0);
    }
    // A straight line between two points would pass 0.068 inside the circle, so the tolerance
    // demands a curve.
    for (int i = 0; i <= 2 * CORNERS; ++i)  // on the points, and half way between them
        EXPECT_NEAR(glm::distance(spline.At(i / (2.0f * CORNERS)), Vector3(5, 0, 0)), RADIUS, 0.05f) << i;
    // Twelve chords make 12.42, the circle 12.57.
    EXPECT_NEAR(way.LengthByPoints(), CORNERS * 2 * RADIUS * std::sin(std::numbers::pi_v<float> / CORNERS), 0.001f);
    EXPECT_NEAR(way.LengthBySamples(), ROUND, 0.005f * ROUND);
}
