// The mover, driven as the game drives it: the last velocity is handed back, gravity is added, the way ahead is given anew.
#include "platform/physics/MeshCollider.h"
#include "platform/render/Mesh.h"
#include "support/SolidWorld.h"

using namespace Platform;

namespace {

// Drives a CharacterMover across boxes and wedges and compares where its feet end up with simple
// geometry. Walk plays the part of the game loop, while some tests call Move directly to leave
// gravity out. Two distances recur in the expected values: resting feet hover 0.01 above the
// floor, and the mover's middle stops 0.14 from a wall.
constexpr float STEP = Loop::STEP;
constexpr float GRAVITY = 9.81f;
constexpr float RUN = 4.573f;

class CharacterMoverTest : public SolidWorld {
protected:
    // Move takes a way, not a speed, hence the last factor. From rest the first step asks for 9.81
    // * 0.02 * 0.02, about 0.004 downwards. The sideways speed is given afresh, but the vertical
    // one is built on what the last move left over.
    void Walk(CharacterMover& mover, float speed, int steps) {
        while (steps-- > 0) mover.Move(Vector3(speed, mover.Velocity().y - GRAVITY * STEP, 0) * STEP);
    }
    Vector3 Feet(const CharacterMover& mover) { return mover.Owner().Transform.Position(); }

    // A wedge whose surface rises from (0, 0) to (length, height).
    void Ramp(Vector3 foot, float length, float height, bool hull) {
        auto wedge = std::make_shared<Mesh>();
        for (const float z : {-1.0f, 1.0f})
            for (const Vector3& corner : {Vector3(0, 0, z), Vector3(length, 0, z), Vector3(length, height, z)})
                wedge->Vertices.push_back({corner});
        // Corners 0 to 2 lie at z = -1 and 3 to 5 at z = 1. The eight triangles are two ends, then
        // two each for slope, bottom and back. They are all wound the same way as seen from
        // outside, so a changed order would turn a face round.
        wedge->Indices = {0, 1, 2, 3, 5, 4, 0, 2, 5, 0, 5, 3, 0, 3, 4, 0, 4, 1, 1, 4, 5, 1, 5, 2};
        Object& object = Object::Make("Ramp");
        object.Transform.SetPosition(foot);
        auto& collider = object.Add<MeshCollider>();
        collider.Mesh = wedge;
        collider.Hull = hull;
    }
};

}  // namespace

TEST_F(CharacterMoverTest, StandsStillOnFlatGround) {
    Box({-5, -1, -1}, {5, 0, 1});
    CharacterMover& mover = Mover({0, 0.05f, 0});
    Walk(mover, 0, 50);
    const Vector3 feet = Feet(mover);
    EXPECT_NEAR(feet.y, 0.01, 1e-3);
    // If the ground did not take the fall away, 500 steps would add up to 98 units a second.
    Walk(mover, 0, 500);
    EXPECT_EQ(mover.Velocity(), Vector3(0)) << "the gravity that the ground swallows must not pile up";
    EXPECT_NEAR(glm::distance(Feet(mover), feet), 0, 1e-4);
}

TEST_F(CharacterMoverTest, WalksOverSeamsAtFullSpeedAndStopsAtWalls) {
    // Five tiles form one floor from 0 to 10, with seams at 2, 4, 6 and 8 that the run must not
    // catch on.
    for (int tile = 0; tile < 5; ++tile) Box({tile * 2, -0.1f, -1}, {tile * 2 + 2, 0, 1});
    Box({10, 0, -1}, {12, 2, 1});
    CharacterMover& mover = Mover({1, 0.05f, 0});
    Walk(mover, 0, 20);
    const float start = Feet(mover).x;
    Walk(mover, RUN, 80);
    // 80 steps cover about 7.32 units, which crosses all the seams and still ends short of the
    // wall.
    EXPECT_NEAR(Feet(mover).x, start + 80 * RUN * STEP, 1e-3);
    EXPECT_NEAR(mover.Velocity().x, RUN, 1e-2);
    EXPECT_EQ(mover.Velocity().y, 0);
    // Unhindered, this would carry it to about 13.8, well past the wall at 10.
    Walk(mover, RUN, 60);
    EXPECT_NEAR(Feet(mover).x, 10 - 0.14, 1e-3) << "radius and gap away from the wall";
    EXPECT_NEAR(mover.Velocity().x, 0, 1e-2);
    EXPECT_NEAR(Feet(mover).y, 0.01, 1e-3);
}

TEST_F(CharacterMoverTest, StepsOffAnEdgeWithoutAPlunge) {
    Box({-5, -1, -1}, {0, 0, 1});
    CharacterMover& mover = Mover({-2, 0.05f, 0});
    Walk(mover, 0, 50);
    while (Feet(mover).x < 0.2f) Walk(mover, RUN, 1);
    // About three steps lead from the edge to 0.2, so the fall may not be faster than five steps
    // of gravity.
    EXPECT_GT(mover.Velocity().y, -GRAVITY * STEP * 5);
    Walk(mover, RUN, 40);
    // 40 steps, and about three that it had fallen before; the tolerance is worth some two and a
    // half steps.
    EXPECT_NEAR(mover.Velocity().y, -GRAVITY * STEP * 43, 0.5) << "then it falls freely";
}

TEST_F(CharacterMoverTest, NeverRestsOnAnEdgeBesideItsFeet) {
    Box({-5, -1, -1}, {0, 0, 1});
    for (const float beyond : {0.02f, 0.06f, 0.09f, 0.11f, 0.125f, 0.135f}) {
        CharacterMover& mover = Mover({beyond, 0.05f, 0});
        // Two seconds of free fall are over 19 units, so a mover that slips off is far below -1 by
        // the end.
        Walk(mover, 0, 100);
        EXPECT_TRUE(Feet(mover).y < -1 || Feet(mover).x < 0.13f) << beyond;
        mover.Owner().Destroy();
    }
}

TEST_F(CharacterMoverTest, FollowsSlopesUpAndDown) {
    for (const bool hull : {true, false}) {
        // The second track lies ten units to the side, because the first one and its mover stay in
        // the world.
        const float z = hull ? 0 : 10;
        Box({-5, -1, z - 1}, {0, 0, z + 1});
        Ramp({0, 0, z}, 2, 1, hull);
        Box({2, 0, z - 1}, {6, 1, z + 1});
        CharacterMover& mover = Mover({-1, 0.05f, z});
        Walk(mover, 0, 20);
        while (Feet(mover).x < 1) Walk(mover, 3, 1);
        // The surface is at x / 2, but a round foot touches a slope beside its middle, so the feet
        // hang slightly above it.
        EXPECT_NEAR(Feet(mover).y, Feet(mover).x / 2, 0.06);
        EXPECT_NEAR(mover.Velocity().x, 3, 0.05) << "the slope takes no speed away";
        EXPECT_NEAR(mover.Velocity().y, 1.5, 0.1);
        float highest = 0;
        while (Feet(mover).x < 4) {
            Walk(mover, 3, 1);
            // Keeping the climbing speed of 1.5 over the crest would lift it by 1.5² / (2 * 9.81),
            // about 0.11, and break the limit below.
            highest = std::max(highest, Feet(mover).y);
        }
        EXPECT_LT(highest, 1.03) << "no flight over the crest";
        while (Feet(mover).x > -1) {
            Walk(mover, -RUN, 1);
            const float x = Feet(mover).x;
            // The clamp gives the ground height on the lower floor, the slope and the upper floor
            // alike. At this pace the slope drops 0.046 a step while gravity from rest yields
            // 0.004, so falling alone would lose touch.
            EXPECT_LT(Feet(mover).y, std::clamp(x / 2, 0.0f, 1.0f) + 0.09) << "it keeps touch on the way down, at " << x;
        }
    }
}

TEST_F(CharacterMoverTest, SteepSlopesAreWalls) {
    Box({-5, -1, -1}, {0, 0, 1});
    Ramp({0, 0, 0}, 1, 2, true);
    CharacterMover& mover = Mover({-1, 0.05f, 0});
    Walk(mover, RUN, 100);
    EXPECT_LT(Feet(mover).y, 0.1);
    EXPECT_LT(Feet(mover).x, 0.1);
    // The surface is at 1.2 here, so it starts 0.3 above the slope and has to slide back to the
    // floor.
    mover.Owner().Transform.SetPosition({0.6f, 1.5f, 0});
    Walk(mover, 0, 100);
    EXPECT_NEAR(Feet(mover).y, 0.01, 1e-2) << "nobody stands on them";
}

TEST_F(CharacterMoverTest, ClimbsStepsUpToItsStepHeight) {
    struct {
        float Step, Limit, Speed;
        bool Climbs;
    } cases[] = {
        {0.04f, 0.05f, 2, true}, {0.1f, 0.05f, 2, false}, {0.25f, 0.3f, 2, true}, {0.25f, 0.3f, 0.3f, true}, {0.35f, 0.3f, 2, false}};
    for (const auto& [step, limit, speed, climbs] : cases) {
        Object& floor = Box({-5, -1, -1}, {0, 0, 1}).Owner();
        Object& high = Box({0, -1, -1}, {5, step, 1}).Owner();
        CharacterMover& mover = Mover({-0.3f, 0.02f, 0});
        mover.StepHeight = limit;
        // Enough steps for about one unit: 25 at speed 2, 166 at 0.3. A free way would end near x
        // = 0.7, beyond the 0.3 asked for below.
        Walk(mover, speed, static_cast<int>(1 / speed / STEP));
        EXPECT_EQ(Feet(mover).x > 0.3f, climbs) << step << " with a limit of " << limit;
        EXPECT_NEAR(Feet(mover).y, climbs ? step + 0.01f : 0.01f, 0.02) << step;
        // The next case builds its floor and step in the same place.
        for (Object* object : {&floor, &high, &mover.Owner()}) object->Destroy();
    }
}

TEST_F(CharacterMoverTest, ClimbsOnlyAsFarAsItIsCarried) {
    Box({-5, -1, -1}, {0, 0, 1});
    Box({0, -1, -1}, {5, 2, 1});
    CharacterMover& mover = Mover({-1, 0.05f, 0});
    Walk(mover, 0, 20);
    // 24 rises of 0.08 on top of the resting 0.01 make 1.93, which is 0.07 short of the ledge.
    for (int i = 0; i < 24; ++i) mover.Move({RUN * STEP, 0.08f, 0});
    EXPECT_NEAR(Feet(mover).y, 1.93, 1e-3) << "the wall takes nothing from the rise";
    for (int i = 0; i < 50; ++i) mover.Move({RUN * STEP, 0, 0});
    EXPECT_NEAR(Feet(mover).y, 1.93, 1e-3) << "the ledge does not draw a hanging player up";
    EXPECT_NEAR(Feet(mover).x, -0.13, 1e-2);
}

TEST_F(CharacterMoverTest, NothingIsTooFastToStopIt) {
    Box({-5, -1, -1}, {50, 0, 1});
    Box({10, 0, -1}, {10.1f, 2, 1});
    CharacterMover& mover = Mover({0, 0.05f, 0});
    // One move of 40 units against a wall 0.1 thick: looking at the end point alone would miss it.
    mover.Move({40, 0, 0});
    EXPECT_NEAR(Feet(mover).x, 10 - 0.14, 1e-2);
    mover.Move({0, -30, 0});
    EXPECT_NEAR(Feet(mover).y, 0.01, 1e-2);
    mover.Move({0, 30, 0});
    EXPECT_GT(Feet(mover).y, 20) << "nothing is above it";
}

TEST_F(CharacterMoverTest, TriggersAndItsOwnPartsDoNotStopIt) {
    Box({-5, -1, -1}, {50, 0, 1});
    Box({2, 0, -1}, {3, 2, 1}, true);
    CharacterMover& mover = Mover({0, 0.05f, 0});
    // This solid box sits on the mover itself and would block each move if it counted.
    Object::Make("Shield", &mover.Owner()).Add<BoxCollider>();
    Walk(mover, RUN, 100);
    EXPECT_GT(Feet(mover).x, 8);
}

TEST_F(CharacterMoverTest, SolidsMovedInTheSameStepCount) {
    BoxCollider& lift = Box({-1, -0.3f, -1}, {1, 0, 1});
    CharacterMover& mover = Mover({0, 0.05f, 0});
    Walk(mover, 0, 20);
    for (int i = 0; i < 100; ++i) {
        // The floor is written right before the move, with no physics step between, so the move
        // must see the new place. 100 lifts of 0.04 make 4, plus the resting 0.01.
        lift.Owner().Transform.SetPosition(lift.Owner().Transform.Position() + Vector3(0, 0.04f, 0));
        Walk(mover, 0, 1);
    }
    EXPECT_NEAR(Feet(mover).y, 4.01, 1e-2) << "a rising floor carries it";
    BoxCollider& door = Box({1, 0, -1}, {2, 9, 1});
    for (int i = 0; i < 10; ++i) {
        // Ten pushes of 0.1 bring the door's near face from 1 to 0, and the mover ends 0.14 before
        // it.
        door.Owner().Transform.SetPosition(door.Owner().Transform.Position() - Vector3(0.1f, 0, 0));
        Walk(mover, 0, 1);
    }
    EXPECT_NEAR(Feet(mover).x, -0.14, 1e-2) << "a closing door pushes it";
}

TEST_F(CharacterMoverTest, WritingThePositionKeepsTheVelocity) {
    Box({-5, -1, -1}, {50, 0, 1});
    CharacterMover& mover = Mover({0, 0.05f, 0});
    Walk(mover, 2, 10);
    const Vector3 velocity = mover.Velocity();
    // A jump of 30 units must not be taken for speed. The next move starts from the new place and
    // falls by about 0.004.
    mover.Owner().Transform.SetPosition({30, 3, 0});
    EXPECT_EQ(mover.Velocity(), velocity);
    Walk(mover, 0, 1);
    EXPECT_NEAR(Feet(mover).y, 3, 0.01);
}
