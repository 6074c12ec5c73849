// The peg game's world: a fast ball, pegs that change while they are hit, triggers and rays.
#include "platform/physics2d/Body2D.h"
#include "platform/physics2d/BoxCollider2D.h"
#include "platform/physics2d/CircleCollider2D.h"
#include "platform/physics2d/Physics2D.h"
#include "platform/physics2d/PolygonCollider2D.h"
#include "platform/resources/Resources.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "support/SolidWorld.h"

using namespace Platform;

namespace {

using Lines = std::vector<std::string>;

// Writes down trigger and collision notices in one list shared by all witnesses. The fixture puts
// a witness on each peg, wall, zone and ball it builds, so a meeting of two such objects normally
// gives two lines. After runs some steps and takes the lines out, and the tests compare them as a
// whole, order included.
class Witness2D : public Component {
public:
    static inline Lines Told;
    Vector2 Normal{0}, Point{0};
    std::function<void()> OnTold;

    void OnTriggerEnter2D(Collider2D& other) override { Note("enters " + other.Owner().Name); }
    void OnTriggerExit2D(Collider2D& other) override { Note("leaves " + other.Owner().Name); }
    void OnCollisionEnter2D(const Collision2D& collision) override {
        // Stored before the note, so a handler run by it already sees this hit. Later hits
        // overwrite both values.
        Normal = collision.Normal;
        Point = collision.Point;
        Note("hits " + collision.Other.Owner().Name);
    }
    COMPONENT(Witness2D, Component)

private:
    void Note(const std::string& what) {
        Told.push_back(Owner().Name + " " + what);
        if (OnTold) OnTold();
    }
};
REGISTER_COMPONENT(Witness2D)

class Physics2DTest : public SolidWorld {
protected:
    Physics2DTest() {
        Witness2D::Told.clear();
        // The material is made by its member initializer, which runs before this body although it
        // is declared at the end of the class.
        elastic->Bounce = 1;
        elastic->Friction = 0;
    }

    Object& Make(const std::string& name, Vector2 place) {
        Object& object = Object::Make(name);
        object.Transform.SetPosition({place, 0});
        object.Add<Witness2D>();
        return object;
    }
    Object& Peg(Vector2 place, float radius = 0.5f) {
        Object& peg = Make("Peg", place);
        peg.Add<CircleCollider2D>().Radius = radius;
        return peg;
    }
    // Takes corners but places the object in their middle. A trigger is named "Zone" instead of
    // "Wall", which the expected lines rely on.
    Object& Wall(Vector2 min, Vector2 max, bool trigger = false) {
        Object& wall = Make(trigger ? "Zone" : "Wall", (min + max) * 0.5f);
        auto& box = wall.Add<BoxCollider2D>();
        box.Size = max - min;
        box.IsTrigger = trigger;
        return wall;
    }
    // Flies without gravity, and loses nothing when it bounces.
    Object& Ball(Vector2 place, Vector2 velocity) {
        Object& ball = Make("Ball", place);
        auto& circle = ball.Add<CircleCollider2D>();
        circle.Radius = 0.25f;
        circle.Material = elastic;
        Body2D& body = ball.Add<Body2D>();
        body.GravityFactor = 0;
        body.SetVelocity(velocity);
        return ball;
    }
    // Drops lines left from earlier steps, so the result covers these steps alone.
    Lines After(int steps) {
        Witness2D::Told.clear();
        Steps(steps);
        return std::exchange(Witness2D::Told, {});
    }

    std::shared_ptr<PhysicsMaterial2D> elastic = std::make_shared<PhysicsMaterial2D>();
};

}  // namespace

TEST_F(Physics2DTest, AFastBallKeepsItsEnergyAmongPegs) {
    Wall({-11, -11}, {-10, 11});
    Wall({10, -11}, {11, 11});
    Wall({-11, -11}, {11, -10});
    Wall({-11, 10}, {11, 11});
    // 25 pegs, where the columns at -4 and 4 sit one unit higher because x % 8 is not zero there.
    for (int x = -8; x <= 8; x += 4)
        for (int y = -8; y <= 8; y += 4) Peg({x, y + (x % 8 ? 1 : 0)});
    // The speed is about 27, so a step covers 0.54 units, more than the ball's width of 0.5.
    Object& ball = Ball({1.7f, 2.3f}, {17, 21});
    const float speed = glm::length(Vector2(17, 21));
    // Halved because ball and peg or wall each write a line for the same hit.
    const std::size_t hits = After(3000).size() / 2;
    EXPECT_GT(hits, 200u);
    EXPECT_NEAR(glm::length(ball.Get<Body2D>()->Velocity()), speed, speed * 0.01);
    const Vector3 place = ball.Transform.Position();
    EXPECT_LT(std::max(std::abs(place.x), std::abs(place.y)), 10) << "it never leaves through a wall";
}

TEST_F(Physics2DTest, AHitIsToldOnceToBothWithTheNormalOutOfTheOther) {
    Object& peg = Peg({0, 0});
    Object& ball = Ball({-5, 0}, {25, 0});
    EXPECT_EQ(After(50), (Lines{"Ball hits Peg", "Peg hits Ball"}));
    // The normal points out of the other collider towards the one that is told, so the two sides
    // get opposite signs.
    EXPECT_NEAR(glm::distance(ball.Get<Witness2D>()->Normal, Vector2(-1, 0)), 0, 1e-3);
    EXPECT_NEAR(glm::distance(peg.Get<Witness2D>()->Normal, Vector2(1, 0)), 0, 1e-3);
    EXPECT_NEAR(peg.Get<Witness2D>()->Point.x, -0.5, 0.02);
    EXPECT_NEAR(ball.Get<Body2D>()->Velocity().x, -25, 0.1);
}

TEST_F(Physics2DTest, EveryHitOfAQuickRallyIsTold) {
    Wall({-2, -1}, {-1, 1});
    Wall({1, -1}, {2, 1});
    Ball({0, 0}, {30, 0});
    // 1.5 units to and fro, less than three steps each way.
    EXPECT_NEAR(static_cast<double>(After(500).size()) / 2, 500 * 0.02 * 30 / 1.5, 3);
}

TEST_F(Physics2DTest, ChangingATouchedPegReportsNothingAnew) {
    Object& peg = Peg({0, -0.5f});
    // The peg's top is at 0 and the ball's lowest point at 0.05, so it drops a little and comes to
    // rest.
    Object& ball = Ball({0, 0.3f}, {0, 0});
    ball.Get<Body2D>()->GravityFactor = 1;
    // Together with the plain material below, this keeps the ball lying still, so that any line in
    // the loop would come from the changes.
    ball.Get<Body2D>()->FixedRotation = true;
    ball.Get<CircleCollider2D>()->Material = nullptr;
    EXPECT_EQ(After(50), (Lines{"Ball hits Peg", "Peg hits Ball"}));
    auto& collider = *peg.Get<CircleCollider2D>();
    for (int i = 0; i < 20; ++i) {
        // Grows in hundredths up to 1.19, while layer, material and trigger change on the way.
        // Even becoming a trigger gives neither an enter nor an exit.
        peg.Transform.SetLocalScale(Vector3(1 + 0.01f * i));
        if (i == 5) peg.Layer = ProjectSettings::Get().LayerIndex("Ground");
        if (i == 10) collider.Material = elastic;
        if (i == 15) collider.IsTrigger = true;
        EXPECT_EQ(After(1), Lines{}) << i;
    }
}

TEST_F(Physics2DTest, CollidersFollowScaleDownToNothing) {
    Object& peg = Peg({0, 0});
    const auto layers = ProjectSettings::Get().LayerMask({"Default"});
    // The ray starts at -5 and stops at the peg's left side, so 5 minus the distance is its
    // present radius.
    const auto width = [&] { return 5 - Physics2D::Get().Raycast({-5, 0}, {1, 0}, 100, layers).Distance; };
    EXPECT_NEAR(width(), 0.5, 1e-4);
    peg.Transform.SetLocalScale(Vector3(2));
    EXPECT_NEAR(width(), 1, 1e-4);
    // At scale zero the peg has no extent: rays miss it and the ball passes without a notice.
    peg.Transform.SetLocalScale(Vector3(0));
    EXPECT_FALSE(Physics2D::Get().Raycast({-5, 0}, {1, 0}, 100, layers));
    Ball({-5, 0}, {25, 0});
    EXPECT_EQ(After(30), Lines{});
    // The ball has flown on to about x = 10 by now, so the peg is again the first thing on the
    // ray.
    peg.Transform.SetLocalScale(Vector3(1));
    EXPECT_NEAR(width(), 0.5, 1e-4);
}

TEST_F(Physics2DTest, TriggersTellOfBodiesThatComeAndGo) {
    Object& zone = Wall({0, -1}, {3, 1}, true);
    // A hidden zone in the same place, which must add no lines.
    Wall({0, -1}, {3, 1}, true).SetActive(false);
    Object& ball = Ball({-2, 0}, {20, 0});
    // 15 steps of 0.4 take the ball from -2 to 4, right through the zone.
    EXPECT_EQ(After(5 * 3), (Lines{"Ball enters Zone", "Zone enters Ball", "Ball leaves Zone", "Zone leaves Ball"}));
    ball.Get<Body2D>()->SetVelocity({0, 0});
    // Being put inside counts as entering, just like flying in.
    ball.Transform.SetPosition({1, 0, 0});
    EXPECT_EQ(After(2), (Lines{"Ball enters Zone", "Zone enters Ball"}));
    zone.Add<CircleCollider2D>().IsTrigger = true;
    EXPECT_EQ(After(2), (Lines{"Zone enters Ball", "Ball enters Zone"})) << "a new collider is entered where it is made";
    zone.SetActive(false);
    EXPECT_EQ(After(2), Lines{}) << "hiding sends no exit";
}

TEST_F(Physics2DTest, TriggersAreToldBeforeHitsAndHandlersMayDestroy) {
    Object& block = Wall({0, -1}, {1, 1});
    block.Add<BoxCollider2D>().IsTrigger = true;
    // The second box is the trigger. It stands out 0.05 on each side, less than the ball's 0.4 a
    // step, so trigger and solid are reached in the same step.
    block.GetAllBelow<BoxCollider2D>()[1]->Size = {1.1f, 2};
    Object& ball = Ball({-0.5f, 0}, {20, 0});
    Lines told;
    // Goes one step at a time and stops at the first lines, which proves that all four come from a
    // single step.
    for (int i = 0; i < 10 && told.empty(); ++i) told = After(1);
    EXPECT_EQ(told, (Lines{"Ball enters Wall", "Wall enters Ball", "Ball hits Wall", "Wall hits Ball"})) << "all in one step";
    ball.Transform.SetPosition({-3, 0, 0});
    ball.Get<Body2D>()->SetVelocity({20, 0});
    // Takes up whatever the jump away causes before the handler is set, which would otherwise
    // destroy the ball too early.
    After(1);
    ball.Get<Witness2D>()->OnTold = [&] { ball.Destroy(); };
    // The ball is gone after its first line, so neither the wall's answer nor the hit may follow.
    EXPECT_EQ(After(20), (Lines{"Ball enters Wall"}));
    Frames(2);
}

TEST_F(Physics2DTest, RaysFindTheNearestSolidOfALayer) {
    const auto layer = [](const char* name) { return ProjectSettings::Get().LayerMask({name}); };
    // Lies on the way in the same layer, but unlike the 3D rays these pass through triggers.
    Wall({1, -1}, {2, 1}, true);
    Peg({5, 0}).Layer = ProjectSettings::Get().LayerIndex("Ground");
    Object& wall = Wall({8, -1}, {9, 1});
    Physics2D& physics = Physics2D::Get();
    const RayHit2D hit = physics.Raycast({0, 0}, {2, 0}, 50, layer("Default"));
    EXPECT_EQ(hit.Collider->Owner().Name, "Wall");
    // The direction has length 2, but distances are in world units.
    EXPECT_NEAR(hit.Distance, 8, 0.01);
    EXPECT_NEAR(glm::distance(hit.Normal, Vector2(-1, 0)), 0, 1e-4);
    EXPECT_NEAR(physics.Raycast({0, 0}, {2, 0}, 50, layer("Ground")).Distance, 4.5, 0.01);
    // 7 ends before the wall at 8; a length of zero or less finds nothing.
    for (const float length : {7.0f, 0.0f, -5.0f}) EXPECT_FALSE(physics.Raycast({0, 0}, {1, 0}, length, layer("Default"))) << length;
    wall.Transform.SetPosition({4, 0, 0});
    EXPECT_NEAR(physics.Raycast({0, 0}, {1, 0}, 50, layer("Default")).Distance, 3.5, 0.01) << "a ray sees what was just written";
}

TEST_F(Physics2DTest, ImpulsesGoAlongTheBodysOwnAxesAndForcesDoNot) {
    Object& ball = Ball({0, 0}, {0, 0});
    Body2D& body = *ball.Get<Body2D>();
    body.Mass = 2;
    body.SetRotation(90);
    EXPECT_NEAR(body.Rotation(), 90, 1e-3);
    // Turned by 90 degrees, the body's own x axis points up, so 4 / 2 gives a speed of 2 upwards.
    body.AddRelativeImpulse({4, 0});
    EXPECT_NEAR(glm::distance(body.Velocity(), Vector2(0, 2)), 0, 1e-4);
    body.SetVelocity({0, 0});
    // The body is still turned, yet the force acts along the world's x: 100 / 2 * 0.02 gives 1.
    body.AddForce({100, 0});
    Steps(1);
    EXPECT_NEAR(body.Velocity().x, 100 / 2 * 0.02, 1e-3);
    body.GravityFactor = 0.5f;
    body.SetVelocity({0, 0});
    Steps(10);
    EXPECT_NEAR(body.Velocity().y, -9.81 * 0.5 * 0.2, 1e-3);
}

TEST_F(Physics2DTest, ABodyRidesOnItsParentAndKeepsItsDepth) {
    Object& turret = Make("Turret", {0, 0});
    Object& ball = Ball({2, 0}, {0, 0});
    ball.SetParent(&turret);
    ball.Transform.SetLocalPosition({2, 0, 5});
    // Turning the parent takes the child from (2, 0, 5) to (0, 2, 5), and the steps must not pull
    // the body back.
    turret.Transform.SetLocalEuler({0, 0, 90});
    Steps(3);
    EXPECT_NEAR(glm::distance(ball.Transform.Position(), Vector3(0, 2, 5)), 0, 1e-4);
    // Let go, the ball keeps its place in the world. Ten steps at speed 10 then add 2 along x and
    // leave the depth at 5.
    ball.SetParent(nullptr);
    ball.Get<Body2D>()->SetVelocity({10, 0});
    Steps(10);
    EXPECT_NEAR(glm::distance(ball.Transform.Position(), Vector3(2, 2, 5)), 0, 1e-3);
}

TEST_F(Physics2DTest, ScenesNameCollidersAndShareMaterials) {
    Write("Rubber.surface", R"({"bounce": 0.9, "friction": 0.1})");
    Write("Peg.template", R"({"name": "Peg", "components": [
        {"type": "PolygonCollider2D", "points": [[-1, 0], [1, 0], [0, 1]], "material": "Rubber"},
        {"type": "BoxCollider2D", "size": [4, 4], "isTrigger": true}]})");
    Write("Bad.template", R"({"name": "Bad", "components": [{"type": "PolygonCollider2D", "points": [[-1, 0], [1, 0]]}]})");
    Object& peg = Resources::Get().Load<Template>("Peg")->Instantiate();
    EXPECT_NEAR(peg.Get<PolygonCollider2D>()->Material->Bounce, 0.9, 1e-6);
    // The triangle's tip is at 1, eight below the start. The box reaches up to 2, but as a trigger
    // it does not stop the ray.
    EXPECT_NEAR(Physics2D::Get().Raycast({0, 9}, {0, -1}, 100, ~0u).Distance, 8, 0.02);
    // Two points make no polygon, so loading reports one fault and does not throw into the test.
    // The sound template before it must have added none.
    Resources::Get().Load<Template>("Bad");
    EXPECT_EQ(TakeFaults().size(), 1u);
}
