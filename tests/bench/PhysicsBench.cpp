// What a fixed step costs in a full level and among the pegs, beside the bare library with the same shapes.
#include <benchmark/benchmark.h>
#include <box2d/box2d.h>
#include <btBulletDynamicsCommon.h>

#include "platform/app/Runtime.h"
#include "platform/physics/Body.h"
#include "platform/physics/BoxCollider.h"
#include "platform/physics/CharacterMover.h"
#include "platform/physics2d/Body2D.h"
#include "platform/physics2d/CircleCollider2D.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"

using namespace Platform;

namespace {

constexpr int TILES = 300, SENSORS = 40, PEGS = 100;
// The way covered in one fixed step at 4.5 units a second.
constexpr float PACE = 4.5f * Loop::STEP;

RuntimeSettings Nothing() {
    return {{std::filesystem::temp_directory_path()}, std::filesystem::temp_directory_path()};
}

// Three floors of 100 tiles, 4 apart in height. Tile 205 is at x 10 and y 7.95; the whole-number
// divisions pick the floor. The 0.05 is half a tile's thickness, which puts the lowest floor's top
// at 0.
Vector3 TilePlace(int i) {
    return {i % 100 * 2, i / 100 * 4 - 0.05f, 0};
}
// The last one, 39, is at x 195, still over the tiles. At height 1 and 2 tall, a sensor reaches
// from 0 to 2.
Vector3 SensorPlace(int i) {
    return {i * 5, 1, 0};
}

// `place` is relative to `parent`, or to the world without one.
BoxCollider& AddBox(Vector3 place, Vector3 size, bool trigger, Object* parent = nullptr) {
    Object& object = Object::Make("Box", parent);
    object.Transform.SetLocalPosition(place);
    auto& box = object.Add<BoxCollider>();
    box.Size = size;
    box.IsTrigger = trigger;
    return box;
}

// A player runs through the level, to and fro, with its own three sensors.
void StepOfALevel(benchmark::State& state) {
    Runtime runtime(Nothing());
    for (int i = 0; i < TILES; ++i) AddBox(TilePlace(i), {2, 0.1f, 2}, false);
    for (int i = 0; i < SENSORS; ++i) AddBox(SensorPlace(i), {2, 2, 2}, true);
    Object& player = Object::Make("Player");
    player.Transform.SetPosition({10, 0.05f, 0});
    auto& mover = player.Add<CharacterMover>();
    mover.Radius = 0.12f;
    mover.Height = 1.42f;
    mover.Centre = {0, 0.72f, 0};
    // As children of the player, these three move along with it in each step.
    AddBox({0, -0.05f, 0}, {0.26f, 0.3f, 0.26f}, true, &player);
    AddBox({0.9f, 1.9f, 0}, {1.7f, 0.7f, 0.6f}, true, &player);
    AddBox({2.5f, 1.9f, 0}, {2.6f, 0.7f, 0.6f}, true, &player);
    float way = PACE;
    for (auto _ : state) {
        const float x = player.Transform.Position().x;
        // Turns at both ends, before the tiles run out near 199: beyond 190 x is over 100, so it
        // goes back, and below 5 it goes forward. In between `way` stays as it was.
        if (x > 190 || x < 5) way = x > 100 ? -PACE : PACE;
        // Move takes a distance, so the speed of falling is multiplied by the step. The extra
        // 0.004 in each step stands in for gravity and holds the player to the floor.
        mover.Move({way, mover.Velocity().y * Loop::STEP - 0.004f, 0});
        Loop::Get().Step();
    }
}
BENCHMARK(StepOfALevel)->Unit(benchmark::kMicrosecond);

// The same level with sensors that walk about: each belongs to a body that its owner carries.
void StepOfACrowd(benchmark::State& state) {
    Runtime runtime(Nothing());
    for (int i = 0; i < TILES; ++i) AddBox(TilePlace(i), {2, 0.1f, 2}, false);
    std::vector<Object*> walkers;
    for (int i = 0; i < SENSORS; ++i) {
        Object& walker = Object::Make("Walker");
        // Owner() is the box's own object, so the body sits beside the collider, and the walker
        // above it carries both. With gravity the body would fall away from its walker.
        AddBox({0, 1.14f, 0}, {3.4f, 3.4f, 3.4f}, true, &walker).Owner().Add<Body>().UseGravity = false;
        walkers.push_back(&walker);
    }
    float time = 0;
    for (auto _ : state) {
        time += Loop::STEP;
        // Each walker goes round an ellipse, 4 to either side along x and 1 along z, one radian
        // ahead of its neighbour, so the overlaps keep changing.
        for (int i = 0; i < SENSORS; ++i) walkers[i]->Transform.SetPosition({i * 2 + std::sin(time + i) * 4, 0, std::cos(time + i)});
        Loop::Get().Step();
    }
}
BENCHMARK(StepOfACrowd)->Unit(benchmark::kMicrosecond);

void StepOfTheBareLibrary(benchmark::State& state) {
    btDefaultCollisionConfiguration configuration;
    btCollisionDispatcher dispatcher(&configuration);
    btDbvtBroadphase broadphase;
    btSequentialImpulseConstraintSolver solver;
    btDiscreteDynamicsWorld world(&dispatcher, &broadphase, &solver, &configuration);
    // Bullet takes half the size: {1, 0.05, 1} is the tile of {2, 0.1, 2} above.
    btBoxShape tile({1, 0.05f, 1}), sensor({1, 1, 1});
    // Bullet's capsule height leaves out the round ends: 1.18 + 2 * 0.12 = 1.42, the mover's
    // Height.
    btCapsuleShape capsule(0.12f, 1.18f);
    std::vector<std::unique_ptr<btCollisionObject>> objects;
    const auto add = [&](btCollisionShape& shape, Vector3 place) {
        auto& object = objects.emplace_back(std::make_unique<btCollisionObject>());
        object->setCollisionShape(&shape);
        object->setWorldTransform(btTransform(btQuaternion::getIdentity(), {place.x, place.y, place.z}));
        // Static against everything but static: tiles and sensors are never paired with each
        // other, only with the player.
        world.addCollisionObject(object.get(), btBroadphaseProxy::StaticFilter, ~btBroadphaseProxy::StaticFilter);
    };
    for (int i = 0; i < TILES; ++i) add(tile, TilePlace(i));
    for (int i = 0; i < SENSORS; ++i) add(sensor, SensorPlace(i));
    btRigidBody player(1, nullptr, &capsule);
    // Otherwise the resting body would fall asleep and the later steps would cost less.
    player.setActivationState(DISABLE_DEACTIVATION);
    player.setWorldTransform(btTransform(btQuaternion::getIdentity(), {10, 0.8f, 0}));
    world.addRigidBody(&player);
    // With 0 substeps Bullet makes one step of exactly this length in each call, without
    // interpolation.
    for (auto _ : state) world.stepSimulation(Loop::STEP, 0);
    world.removeRigidBody(&player);
}
BENCHMARK(StepOfTheBareLibrary)->Unit(benchmark::kMicrosecond);

// --- Pegs ---

b2Vec2 PegPlace(int i) {
    // A grid of ten by ten from -9 to 9 on both axes: peg 37 is at (5, -3).
    return {i % 10 * 2 - 9.0f, i / 10 * 2 - 9.0f};
}

void StepAmongPegs(benchmark::State& state) {
    Runtime runtime(Nothing());
    // Full bounce and no friction keep the ball from slowing down, so it goes on hitting pegs
    // however long the benchmark runs.
    auto elastic = std::make_shared<PhysicsMaterial2D>();
    elastic->Bounce = 1;
    elastic->Friction = 0;
    const auto add = [&](b2Vec2 place, float radius) -> Object& {
        Object& object = Object::Make("Peg");
        object.Transform.SetPosition({place.x, place.y, 0});
        auto& circle = object.Add<CircleCollider2D>();
        circle.Radius = radius;
        circle.Material = elastic;
        return object;
    };
    for (int i = 0; i < PEGS; ++i) add(PegPlace(i), 0.4f);
    // Starts between the four middle pegs. The nearest centre, (1, 1), is about 1.2 away, more
    // than the two radii of 0.65 together.
    Object& ball = add({0.1f, 0.2f}, 0.25f);
    Body2D& body = ball.Add<Body2D>();
    body.GravityFactor = 0;
    body.SetVelocity({17, 21});
    for (auto _ : state) {
        Loop::Get().Step();
        // Brings the ball back when it leaves the pegs; outside it would meet nothing and the
        // steps would become cheap.
        if (glm::length(ball.Transform.Position()) > 12) ball.Transform.SetPosition({0.1f, 0.2f, 0});
    }
}
BENCHMARK(StepAmongPegs)->Unit(benchmark::kMicrosecond);

void StepOfTheBareLibrary2D(benchmark::State& state) {
    b2World world({0, 0});
    b2CircleShape circle;
    const auto add = [&](b2Vec2 place, float radius, b2BodyType type) {
        b2BodyDef body;
        body.type = type;
        body.position = place;
        body.bullet = true;
        body.allowSleep = false;
        b2FixtureDef fixture;
        // One shape serves for all: CreateFixture clones it, so changing the radius later leaves
        // earlier bodies alone.
        circle.m_radius = radius;
        fixture.shape = &circle;
        fixture.density = 1;
        fixture.friction = 0;
        fixture.restitution = 1;
        b2Body* made = world.CreateBody(&body);
        made->CreateFixture(&fixture);
        return made;
    };
    for (int i = 0; i < PEGS; ++i) add(PegPlace(i), 0.4f, b2_staticBody);
    b2Body* ball = add({0.1f, 0.2f}, 0.25f, b2_dynamicBody);
    ball->SetLinearVelocity({17, 21});
    for (auto _ : state) {
        world.Step(Loop::STEP, 8, 3);
        if (ball->GetPosition().Length() > 12) ball->SetTransform({0.1f, 0.2f}, 0);
    }
}
BENCHMARK(StepOfTheBareLibrary2D)->Unit(benchmark::kMicrosecond);

}  // namespace
