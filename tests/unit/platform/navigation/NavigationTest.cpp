// Agents on a floor with walls, blocks and ramps.
#include "platform/navigation/NavigationAgent.h"
#include "platform/navigation/NavigationArea.h"
#include "support/SolidWorld.h"

using namespace Platform;

namespace {

// Each test gets a floor of 20 by 20 units and adds its walls, an area to walk in and agents.
// Frames then move the agents, and the tests judge them by their transforms.
class NavigationTest : public SolidWorld {
protected:
    // The floor's top lies at height 0, so a place with y = 0 stands on it.
    NavigationTest() { Box({-10, -0.5f, -10}, {10, 0, 10}); }

    NavigationAgent& Agent(Vector3 place) {
        Object& object = Object::Make("Agent");
        object.Transform.SetPosition(place);
        return object.Add<NavigationAgent>();
    }
    Object& Area() {
        Object& object = Object::Make("Area");
        // Two units wider than the floor on each side, so that the edges of the floor lie inside.
        object.Add<NavigationArea>().Size = {24, 12, 24};
        return object;
    }

    // Frames until it has arrived, or until patience ends. `watch` sees it after each.
    int Follow(NavigationAgent& agent, const std::function<void(Vector3)>& watch = {}) {
        // One frame runs before HasPath is asked, so a path that is only found during that frame
        // counts too. An agent that never arrives ends the loop at 3000 frames, 50 seconds at 60 a
        // second.
        Frames(1);
        int frames = 1;
        for (; agent.HasPath() && frames < 3000; ++frames) {
            Frames(1);
            if (watch) watch(agent.Owner().Transform.Position());
        }
        return frames;
    }
    static float Away(const NavigationAgent& agent, Vector3 place) { return glm::distance(agent.Owner().Transform.Position(), place); }
};

}  // namespace

TEST_F(NavigationTest, GoesRoundObstaclesAndArrives) {
    // The wall reaches the floor's edge at x = 10, so the only way round leads past its other end
    // at x = -6.
    Box({-6, 0, -0.5f}, {10, 2, 0.5f});
    Area();
    NavigationAgent& agent = Agent({0, 0, 5});
    agent.Speed = 2;
    agent.GoTo({0, 0, -5});
    const int frames = Follow(agent, [](Vector3 place) {
        EXPECT_TRUE(place.x < -6.2f || std::abs(place.z) > 0.7f) << "too near to the wall at " << place.x << ", " << place.z;
        EXPECT_NEAR(place.y, 0, 0.03);
    });
    EXPECT_LT(Away(agent, {0, 0, -5}), 0.1);
    // Each half of the way goes from 5 to 0.5 in z and 6.3 units sideways, about 7.74 units. Both
    // halves at speed 2 take about 7.74 seconds; the tolerance covers the walk round the end of
    // the wall.
    EXPECT_NEAR(frames / 60.0, 2 * std::hypot(6.3, 4.5) / 2, 1.5) << "a straight way round the corner, at its speed";
    EXPECT_EQ(agent.Velocity(), Vector3(0));
}

TEST_F(NavigationTest, FacesItsWayUnlessToldNotTo) {
    Area();
    for (const bool turns : {true, false}) {
        // The two agents walk side by side at z = 3 and z = -3 and stay out of each other's way.
        NavigationAgent& agent = Agent({-5, 0, turns ? 3 : -3});
        agent.TurnsObject = turns;
        agent.GoTo({5, 0, turns ? 3 : -3});
        Frames(90);
        // Walking towards +x is a turn of 90 degrees about y. After 90 frames, 1.5 seconds, both
        // are still under way at full speed.
        EXPECT_NEAR(agent.Owner().Transform.Euler().y, turns ? 90 : 0, 2);
        EXPECT_NEAR(agent.DesiredVelocity().x, agent.Speed, 0.1);
        EXPECT_NEAR(agent.Velocity().x, agent.Speed, 0.1);
    }
}

TEST_F(NavigationTest, StopsAtTheNearestReachablePoint) {
    // Runs from edge to edge of the floor, so nothing beyond x = 3 can be reached.
    Box({2, 0, -10}, {3, 3, 10});
    Box({-9, 0, -9}, {-7, 2, -7});
    Area();
    NavigationAgent& agent = Agent({-5, 0, 0});
    agent.GoTo({8, 0, 0});
    Follow(agent);
    // The agent's centre keeps about 0.35 from the wall that starts at x = 2.
    EXPECT_LT(Away(agent, {1.65f, 0, 0}), 0.3) << "the wall closes the floor";
    // This goal lies on top of the block, where no way leads up. The agent has to end beside it on
    // the floor.
    agent.GoTo({-8, 2, -8});
    Follow(agent);
    EXPECT_NEAR(agent.Owner().Transform.Position().y, 0, 0.03) << "nobody climbs the block";
    EXPECT_LT(Away(agent, {-8, 0, -8}), 2.2);
    agent.GoTo({-30, 0, 5});
    Follow(agent);
    EXPECT_LT(Away(agent, {-9.7f, 0, 5}), 0.3) << "beyond the edge";
}

TEST_F(NavigationTest, ClimbsRampsAndSteps) {
    Object& ramp = Box({-2, -0.1f, -1}, {2, 0, 1}).Owner();
    ramp.Transform.SetPosition({0, 0.95f, 0});
    // A plate four units long, tilted by 30 degrees, rises 4 * sin 30 = 2 units, from about the
    // floor to about the top of the block at height 2.
    ramp.Transform.SetLocalEuler({0, 0, 30});
    Box({1.7f, 0, -1}, {5, 2, 1});
    // Stands 0.2 higher than the block it overlaps, so the agent has a step up from the ramp and a
    // step down again before the goal.
    Box({1.7f, 0, -1}, {3, 2.2f, 1});
    Area();
    NavigationAgent& agent = Agent({-5, 0, 0});
    agent.GoTo({4.5f, 2, 0});
    Follow(agent);
    EXPECT_LT(Away(agent, {4.5f, 2, 0}), 0.15);
}

TEST_F(NavigationTest, WithoutASurfaceItStandsStill) {
    NavigationAgent& agent = Agent({0, 0, 0});
    agent.GoTo({5, 0, 0});
    Frames(10);
    EXPECT_FALSE(agent.HasPath());
    EXPECT_EQ(agent.Owner().Transform.Position(), Vector3(0));
    // The floor ends at x = 10, so an area round x = 100 finds nothing to walk on and must count
    // as no area at all.
    Object::Make("Empty").Add<NavigationArea>().Centre = {100, 0, 0};
    agent.GoTo({5, 0, 0});
    Frames(10);
    EXPECT_EQ(agent.Owner().Transform.Position(), Vector3(0));

    Object& area = Area();
    agent.GoTo({5, 0, 0});
    Frames(10);
    EXPECT_TRUE(agent.HasPath());
    area.SetActive(false);
    // No frame runs in between: the path has to be gone as soon as the area sleeps.
    EXPECT_FALSE(agent.HasPath()) << "where it walked has gone";
}

TEST_F(NavigationTest, ACrowdDoesNotWalkThroughItself) {
    Area();
    std::vector<NavigationAgent*> crowd;
    for (int i = 0; i < 20; ++i) {
        // Twenty steps of 0.314 make almost a full circle, 6.28. Each agent heads for the opposite
        // point, so all the ways cross in the middle at about the same time.
        const float angle = static_cast<float>(i) * 0.314f;
        crowd.push_back(&Agent({std::cos(angle) * 8, 0, std::sin(angle) * 8}));
        crowd.back()->GoTo({-std::cos(angle) * 8, 0, -std::sin(angle) * 8});
    }
    float nearest = 10;
    for (int frame = 0; frame < 1500; ++frame) {
        Frames(1);
        // Comparing the addresses measures each pair once and leaves out an agent's distance to
        // itself.
        for (const NavigationAgent* a : crowd)
            for (const NavigationAgent* b : crowd)
                if (a < b) nearest = std::min(nearest, Away(*a, b->Owner().Transform.Position()));
    }
    EXPECT_GT(nearest, 0.35);
    for (const NavigationAgent* agent : crowd) EXPECT_FALSE(agent->HasPath());
}

TEST_F(NavigationTest, FollowsWrittenPositionsAndStops) {
    Area();
    NavigationAgent& agent = Agent({-5, 0, 0});
    agent.GoTo({5, 0, 0});
    Frames(60);
    // Code moves the object while the agent walks. The agent has to go on from there and not pull
    // the object back to where it was.
    agent.Owner().Transform.SetPosition({0, 0, 5});
    Frames(5);
    EXPECT_LT(Away(agent, {0, 0, 5}), 0.5);
    EXPECT_TRUE(agent.HasPath()) << "and it goes on to its goal";
    Follow(agent);
    EXPECT_LT(Away(agent, {5, 0, 0}), 0.1);
    agent.GoTo({0, 0, 0});
    Frames(10);
    agent.Stop();
    const Vector3 place = agent.Owner().Transform.Position();
    Frames(30);
    // Exactly the same place: after Stop it may not even roll out.
    EXPECT_EQ(agent.Owner().Transform.Position(), place);
}
