// Triggers, rays and bodies.
#include "platform/physics/Body.h"
#include "platform/physics/HingeJoint.h"
#include "platform/physics/Physics.h"
#include "platform/physics/SphereCollider.h"
#include "platform/physics/SpringJoint.h"
#include "platform/resources/Resources.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "support/SolidWorld.h"

using namespace Platform;

namespace {

using Lines = std::vector<std::string>;

// Writes down what its object is told, as "who: what other".
class Witness : public Component {
public:
    // Shared by all witnesses, so the lines show the order of notices across objects.
    static inline Lines Told;
    // Runs after the line is written, so a handler that destroys objects still leaves its own
    // notice in the list.
    std::function<void()> OnTold;

    void OnTriggerEnter(Collider& other) override { Note("enters " + other.Owner().Name); }
    void OnTriggerExit(Collider& other) override { Note("leaves " + other.Owner().Name); }
    void OnTriggerStay(Collider& other) override { Note("stays in " + other.Owner().Name); }
    void OnCollisionEnter(const Collision& collision) override { Note("hits " + collision.Other.Owner().Name); }
    void OnCollisionExit(const Collision& collision) override { Note("lets go of " + collision.Other.Owner().Name); }
    COMPONENT(Witness, Component)

private:
    void Note(const std::string& what) {
        Told.push_back(Owner().Name + " " + what);
        if (OnTold) OnTold();
    }
};
REGISTER_COMPONENT(Witness)

class PhysicsTest : public SolidWorld {
protected:
    // The list is static and would otherwise carry lines over from the test before.
    PhysicsTest() { Witness::Told.clear(); }

    // Takes the collider that Box returns but hands back its object, which is what the tests go on
    // to move, hide or destroy.
    Object& Named(std::string name, Collider& collider) {
        collider.Owner().Name = std::move(name);
        collider.Owner().Add<Witness>();
        return collider.Owner();
    }
    // Gives the lines of these steps alone: older ones are dropped first, and the list is left
    // empty afterwards.
    Lines After(int steps) {
        Witness::Told.clear();
        Steps(steps);
        return std::exchange(Witness::Told, {});
    }
};

}  // namespace

// --- Triggers ---

TEST_F(PhysicsTest, WhoMeetsWhom) {
    // Each case puts two colliders into one place. They meet when one is a trigger and one is carried.
    enum Kind { Solid, Trigger, CarriedTrigger, Player };
    const auto make = [&](Kind kind) -> Object& {
        if (kind == Player) return Mover({0, 0, 0}).Owner();
        Object& object = Box({-1, -1, -1}, {1, 1, 1}, kind != Solid).Owner();
        // Without gravity it stays where the other collider is.
        if (kind == CarriedTrigger) object.Add<Body>().UseGravity = false;
        return object;
    };
    // The player is carried too, but meets a solid without a word because neither of the two is a
    // trigger.
    const struct {
        Kind A, B;
        bool Meet;
    } cases[] = {{Solid, Trigger, false},
                 {Trigger, Trigger, false},
                 {CarriedTrigger, Solid, true},
                 {CarriedTrigger, Trigger, true},
                 {CarriedTrigger, CarriedTrigger, true},
                 {Player, Trigger, true},
                 {Player, Solid, false},
                 {Player, CarriedTrigger, true}};
    for (const auto& [a, b, meet] : cases) {
        Object& first = make(a);
        Object& second = make(b);
        first.Add<Witness>();
        second.Add<Witness>();
        // Both objects have a witness, so a meeting gives two lines, one from each side.
        EXPECT_EQ(After(1).size(), meet ? 2u : 0u) << a << " and " << b;
        // Removed so that the next pair finds the place empty.
        first.Destroy();
        second.Destroy();
    }
}

TEST_F(PhysicsTest, APlayersPartsIgnoreEachOtherAndLayersKeepApart) {
    CharacterMover& player = Mover({0, 0, 0});
    Object& sensor = Object::Make("Sensor", &player.Owner());
    sensor.Add<BoxCollider>().IsTrigger = true;
    sensor.Add<Witness>();
    Object& feeler = Object::Make("Feeler", &sensor);
    feeler.Add<SphereCollider>().IsTrigger = true;
    // With its own body the feeler is a carried trigger inside the sensor and the capsule. What
    // keeps them silent is that they all hang below one player.
    feeler.Add<Body>().UseGravity = false;
    EXPECT_EQ(After(2), Lines{});
    Object& shy = Named("Shy", Box({-1, -1, -1}, {1, 1, 1}, true));
    // The zone overlaps all three of the player's colliders, so its layer alone accounts for the
    // silence.
    shy.Layer = ProjectSettings::Get().LayerIndex("Shy");
    EXPECT_EQ(After(2), Lines{});
    // Nothing moves here; the change of layer is enough to make them meet at the next step.
    shy.Layer = 0;
    EXPECT_EQ(After(1).size(), 4u) << "capsule, sensor and feeler, and the sensor's own witness";
}

TEST_F(PhysicsTest, NoticesComeInOrder) {
    CharacterMover& player = Mover({0, 0, 0});
    Named("Old", Box({-1, -1, -1}, {1, 1, 1}, true));
    Named("Far", Box({9, -1, -1}, {11, 1, 1}, true));
    // Reaches from -1 to 11 and so holds the player both before and after the jump to 10.
    Named("New", Box({-1, -1, -1}, {11, 1, 1}, true));
    EXPECT_EQ(After(1), (Lines{"Old enters Player", "New enters Player"}));
    player.Owner().Transform.SetPosition({10, 0, 0});
    // The order follows the age of the zones, not the sort of notice: a leave, an enter and a stay
    // come mixed.
    EXPECT_EQ(After(1), (Lines{"Old leaves Player", "Far enters Player", "New stays in Player"}));
}

TEST_F(PhysicsTest, HidingDisablingAndDestroyingSendNoExit) {
    CharacterMover& player = Mover({0, 0, 0});
    player.Owner().Add<Witness>();
    // Each round makes a fresh zone. Zones carry no witness, so a meeting gives the player's line
    // alone.
    for (int way = 0; way < 3; ++way) {
        BoxCollider& zone = Box({-1, -1, -1}, {1, 1, 1}, true);
        EXPECT_EQ(After(1).size(), 1u);
        if (way == 0) zone.Owner().SetActive(false);
        if (way == 1) zone.SetEnabled(false);
        if (way == 2) zone.Owner().Destroy();
        EXPECT_EQ(After(2), Lines{}) << way;
    }
}

TEST_F(PhysicsTest, ATouchedColliderMayChangeWithoutAWord) {
    CharacterMover& player = Mover({0, 0, 0});
    Object& sensor = Object::Make("Sensor", &player.Owner());
    sensor.Add<BoxCollider>().IsTrigger = true;
    sensor.Add<Witness>();
    BoxCollider& cloud = Box({-1, -1, -1}, {1, -0.2f, 1});
    EXPECT_EQ(After(1), (Lines{"Sensor enters Solid"}));
    // Both changes fall between two steps and the shapes still overlap: the top sinks from -0.2 to
    // -0.24. The pair must go on as a stay, not as a leave and a new enter.
    cloud.IsTrigger = true;
    cloud.Size *= 0.9f;
    EXPECT_EQ(After(1), (Lines{"Sensor stays in Solid"}));
}

TEST_F(PhysicsTest, HandlersMayHideAndDestroyWhatFollows) {
    CharacterMover& player = Mover({0, 0, 0});
    player.Owner().Add<Witness>();
    Object& first = Named("First", Box({-1, -1, -1}, {1, 1, 1}, true));
    Object& second = Named("Second", Box({-1, -1, -1}, {1, 1, 1}, true));
    // Second is destroyed while the notices of this step are being given out, so neither it nor
    // the player may report their meeting any more.
    first.Get<Witness>()->OnTold = [&] { second.Destroy(); };
    EXPECT_EQ(After(1), (Lines{"First enters Player", "Player enters First"}));
    // Replaces the handler above, which would otherwise destroy the second zone again. The player
    // goes during First's notice, so its own line about the same pair must not follow.
    first.Get<Witness>()->OnTold = [&] { player.Owner().Destroy(); };
    EXPECT_EQ(After(1), (Lines{"First stays in Player"}));
    EXPECT_EQ(After(2), Lines{});
    Frames(2);
}

TEST_F(PhysicsTest, TriggersMeetByTheirRealShapes) {
    Object& ball = Object::Make("Ball");
    ball.Add<SphereCollider>().IsTrigger = true;
    ball.Add<Body>().UseGravity = false;
    ball.Add<Witness>();
    Box({1, 1, -1}, {2, 2, 1}, true);
    // The zone's corner at (1, 1) is 0.4 away along each axis but 0.57 in a straight line, which
    // is further than the ball reaches.
    ball.Transform.SetPosition({0.6f, 0.6f, 0});
    EXPECT_EQ(After(1), Lines{}) << "its box would touch, the ball does not";
    // Stretching one axis is enough for the ball to reach the corner.
    ball.Transform.SetLocalScale({1, 3, 1});
    EXPECT_EQ(After(1), Lines{"Ball enters Trigger"}) << "it grows with its object";
}

// --- Rays ---

TEST_F(PhysicsTest, RaysFindTheNearestColliderOfTheirLayers) {
    Physics& physics = Physics::Get();
    // A miss has no collider to ask for a name, so the hit itself is tested first.
    const auto seen = [&](const RayHit& hit) { return hit ? hit.Collider->Owner().Name : "nothing"; };
    const auto layer = [](const char* name) { return ProjectSettings::Get().LayerMask({name}); };
    Named("Here", Box({-1, -1, -1}, {1, 1, 1}));
    Named("Ghost", Box({2, -1, -1}, {3, 1, 1})).Layer = ProjectSettings::Get().LayerIndex("Ignore Raycast");
    Named("Zone", Box({4, -1, -1}, {5, 1, 1}, true));
    Object& ground = Named("Ground", Box({6, -1, -1}, {7, 1, 1}));
    ground.Layer = ProjectSettings::Get().LayerIndex("Ground");

    // The direction has length 2, yet the distance is expected in world units: 4, not 2.
    const RayHit hit = physics.Raycast({0, 0, 0}, {2, 0, 0});
    EXPECT_EQ(seen(hit), "Zone") << "triggers count; the one it starts in and the ignored layer do not";
    EXPECT_NEAR(hit.Distance, 4, 1e-3);
    EXPECT_NEAR(glm::distance(hit.Point, Vector3(4, 0, 0)), 0, 1e-3);
    EXPECT_NEAR(glm::distance(hit.Normal, Vector3(-1, 0, 0)), 0, 1e-3);
    EXPECT_EQ(seen(physics.Raycast({0, 0, 0}, {1, 0, 0}, Physics::ENDLESS, layer("Ground"))), "Ground");
    // The ground begins at 6, beyond the length of 5.
    EXPECT_EQ(seen(physics.Raycast({0, 0, 0}, {1, 0, 0}, 5, layer("Ground"))), "nothing");
    // Naming the layer finds what a ray without a mask passes by.
    EXPECT_EQ(seen(physics.Raycast({0, 0, 0}, {1, 0, 0}, 50, layer("Ignore Raycast"))), "Ghost");
    // A ray without a direction hits nothing.
    EXPECT_EQ(seen(physics.Raycast({0, 0, 0}, {0, 0, 0})), "nothing");
    // The box is one wide and is placed by its middle, so its near face is now at 1.5. No step
    // runs before the ray.
    ground.Transform.SetPosition({2, 0, 0});
    EXPECT_NEAR(physics.Raycast({0, 0, 0}, {1, 0, 0}, 50, layer("Ground")).Distance, 1.5, 1e-3) << "it sees what was just written";
    ground.SetActive(false);
    EXPECT_EQ(seen(physics.Raycast({0, 0, 0}, {1, 0, 0}, 50, layer("Ground"))), "nothing");
}

// --- Bodies ---

TEST_F(PhysicsTest, BodiesFallLandAndTell) {
    Named("Floor", Box({-5, -1, -5}, {5, 0, 5}));
    Object& rock = Named("Rock", Box({-0.5f, 2, -0.5f}, {0.5f, 3, 0.5f}));
    rock.Add<Body>().Mass = 5;
    // Ten steps are 0.2 seconds, too short to fall the two units to the floor, so the speed is
    // still that of a free fall.
    Steps(10);
    EXPECT_NEAR(rock.Get<Body>()->Velocity().y, -9.81 * 0.2, 1e-3);
    // Resting on the floor for the remaining steps adds no lines.
    EXPECT_EQ(After(100), (Lines{"Rock hits Floor", "Floor hits Rock"}));
    EXPECT_NEAR(rock.Transform.Position().y, 0.5, 0.02);
    // 25 / 5 gives 5 units a second, which can be read at once, before a step has run.
    rock.Get<Body>()->AddImpulse({0, 25, 0});
    EXPECT_NEAR(rock.Get<Body>()->Velocity().y, 5, 1e-3) << "an impulse is mass times speed";
    EXPECT_EQ(After(10), (Lines{"Rock lets go of Floor", "Floor lets go of Rock"}));
}

TEST_F(PhysicsTest, BodiesFollowWrittenTransforms) {
    Object& citizen = Object::Make("Citizen");
    Object& sensor = Object::Make("Sensor", &citizen);
    sensor.Transform.SetLocalPosition({0, 1, 0});
    sensor.Add<SphereCollider>().IsTrigger = true;
    sensor.Add<Body>().UseGravity = false;
    sensor.Add<Witness>();
    Box({9, 0, -1}, {11, 2, 1}, true);
    for (int i = 0; i < 10; ++i) {
        // The parent is written, not the body. The sensor must follow by its transform, and the
        // step must not write a changed local place back.
        citizen.Transform.SetPosition({i + 1, 0, 0});
        Steps(1);
    }
    EXPECT_EQ(sensor.Transform.LocalPosition(), Vector3(0, 1, 0));
    // The parent's last two places are 9 and 10: the first brings the enter, the second the stay.
    // The list is read directly because After would keep one call's lines and the loop makes ten.
    EXPECT_EQ(Witness::Told, (Lines{"Sensor enters Trigger", "Sensor stays in Trigger"}));
}

TEST_F(PhysicsTest, KinematicBodiesMoveByCodeAloneAndPush) {
    Object& plate = Box({-2, 0, -2}, {2, 1, 2}).Owner();
    Body& body = plate.Add<Body>();
    body.IsKinematic = true;
    Object& ball = Object::Make("Ball");
    ball.Transform.SetPosition({0, 1.5f, 0});
    ball.Add<SphereCollider>();
    ball.Add<Body>();
    for (int i = 0; i < 50; ++i) {
        // 50 lifts of 0.04 raise the plate by 2 and carry the ball with it from 1.5 to 3.5.
        // Gravity must not pull the plate down meanwhile.
        plate.Transform.SetPosition(plate.Transform.Position() + Vector3(0, 0.04f, 0));
        Steps(1);
    }
    EXPECT_NEAR(plate.Transform.Position().y, 2.5, 1e-4);
    EXPECT_NEAR(ball.Transform.Position().y, 3.5, 0.1);
    // Handed over to physics, the plate falls about 4.9 units in one second, from 2.5 to below 0.
    body.IsKinematic = false;
    Steps(50);
    EXPECT_LT(plate.Transform.Position().y, 0);
}

TEST_F(PhysicsTest, AChainOfSpringsHangsAndLetsGo) {
    Object& top = Object::Make("Top");
    top.Transform.SetPosition({0, 10, 0});
    // Walks down the chain: each new node hangs on the body before it, and the end hangs on the
    // last node.
    Body* above = &top.Add<Body>();
    above->IsKinematic = true;
    std::vector<Object*> nodes;
    for (int i = 0; i < 5; ++i) {
        Object& node = Object::Make("Node");
        node.Transform.SetPosition({0, 9.0f - i, 0});
        Body& body = node.Add<Body>();
        // Without some drag the swing started below might not settle in time for the measurements.
        body.Drag = 0.2f;
        SpringJoint& spring = node.Add<SpringJoint>();
        spring.Spring = 500;
        spring.ConnectedBody = above;
        above = &body;
        nodes.push_back(&node);
    }
    Object& end = Object::Make("End");
    end.Transform.SetPosition({0, 4, 0});
    end.Add<Body>();
    HingeJoint& hinge = end.Add<HingeJoint>();
    // Even with no axis the joint must hold the end one unit from the last node.
    hinge.Axis = {0, 0, 0};
    hinge.ConnectedBody = above;

    nodes[2]->Get<Body>()->AddImpulse({3, 0, 3});
    Steps(1000);
    // The five springs carry 6, 5, 4, 3 and 2 bodies of mass 1, together 20. That makes the chain
    // 20 * 9.81 / 500, about 0.39, longer.
    EXPECT_NEAR(end.Transform.Position().y, 4 - 20 * 9.81 / 500, 0.1) << "each spring gives by the weight below it";
    EXPECT_NEAR(glm::distance(nodes[4]->Transform.Position(), end.Transform.Position()), 1, 0.05);
    // Clearing the body frees the node; it must not stay tied to its old place.
    nodes[0]->Get<SpringJoint>()->ConnectedBody = nullptr;
    Steps(50);
    EXPECT_LT(end.Transform.Position().y, 0) << "cut loose";
    // Takes away bodies that joints were made with, the last node even between its own spring and
    // the end's hinge. The frames after it must cope with that.
    top.Destroy();
    nodes[4]->Destroy();
    Frames(2);
}

TEST_F(PhysicsTest, BodiesAndSceneFilesKnowEachOther) {
    // "#Hook" points to a child that the file describes further down, and the joint expects that
    // child's Body. A bare "Body" stands for a component without settings.
    Write("Rock.template", R"({"name": "Rock", "components": [{"type": "Body", "mass": 3, "isKinematic": true},
        {"type": "SphereCollider", "radius": 2, "centre": [0, 1, 0]}, {"type": "HingeJoint", "connectedBody": "#Hook"}],
        "children": [{"name": "Hook", "components": ["Body", {"type": "CapsuleCollider", "isTrigger": true}]}]})");
    Object& rock = Resources::Get().Load<Template>("Rock")->Instantiate();
    EXPECT_EQ(rock.Get<Body>()->Mass, 3);
    EXPECT_EQ(rock.Get<HingeJoint>()->ConnectedBody.Get(), rock.Child("Hook")->Get<Body>());
    // The sphere's middle is at 1 and its radius is 2, so its top is at 3, seven below the start
    // of the ray.
    EXPECT_NEAR(Physics::Get().Raycast({0, 10, 0}, {0, -1, 0}).Distance, 7, 1e-3);
}
