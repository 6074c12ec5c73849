// Worlds, what lives in them, and who looks at them.
#include "engine/framework/world/AbstractWorldController.h"
#include "engine/framework/world/CameraManagerBehaviour.h"
#include "engine/framework/world/Cameras.h"
#include "engine/framework/world/InteractiveObject.h"
#include "engine/framework/world/TransitionController.h"
#include "platform/physics/BoxCollider.h"
#include "platform/render/Camera.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"
#include "support/TinyGame.h"

using namespace Engine;

namespace {

// An entity that counts its updates and can run a test's code in the middle of one. The count goes
// up before onUpdate is called, so that code already sees the new number.
class Sheep : public GameEntity {
public:
    int updates = 0, lateUpdates = 0;
    std::function<void()> onUpdate;
    void OnGameUpdate(float) override {
        ++updates;
        if (onUpdate) onUpdate();
    }
    void OnGameLateUpdate(float) override { ++lateUpdates; }
    COMPONENT(Sheep, GameEntity)
};
REGISTER_COMPONENT(Sheep)

class Meadow : public AbstractWorldController {
public:
    using AbstractWorldController::AbstractWorldController;
};

// The world holds a camera at z = -10, a mother, and a lamb as the mother's child, so a walk
// through the tree meets the mother first. The controller is active but has no world yet: a test
// that wants the two joined calls SetWorld itself.
class Worlds : public TinyGame {
protected:
    Worlds() {
        Platform::Object& ground = Platform::Object::Make("World");
        world = &ground.Add<World>();
        auto& eye = Platform::Object::Make("Camera", &ground).Add<Platform::Camera>();
        eye.orthographic = true;
        eye.Owner().Transform.SetPosition({0, 0, -10});
        mother = &Platform::Object::Make("Mother", &ground).Add<Sheep>();
        lamb = &Platform::Object::Make("Lamb", &mother->Owner()).Add<Sheep>();
        meadow = &Start<QuietState>().CreateController<Meadow>();
        meadow->Activate();
    }

    Platform::Ref<World> world;
    Platform::Ref<Sheep> mother, lamb;
    Platform::Ref<Meadow> meadow;
};

}  // namespace

TEST_F(Worlds, EveryEntityIsUpdatedByTheRootAndSeenByAll) {
    Platform::Object& hidden = Platform::Object::Make("Hidden", &world->Owner());
    hidden.Add<Sheep>();
    // A Sheep on an inactive object doesn't count among the world's children: the list below holds
    // only the mother and the lamb, parent before child.
    hidden.SetActive(false);
    Meadow& nested = meadow->CreateController<Meadow>();
    nested.Activate();
    // The world is set on the nested controller alone, yet the root answers with it as well.
    nested.SetWorld(*world);
    EXPECT_EQ(world->Children(), (std::vector<Platform::Ref<GameEntity>>{mother.Get(), lamb.Get()}));
    EXPECT_EQ(meadow->World(), world.Get());
    meadow->GameUpdate(0.02f);
    meadow->GameLateUpdate(0.02f);
    EXPECT_EQ(lamb->updates, 1);
    // With two controllers in the chain, one GameUpdate gives the lamb one update, but one
    // GameLateUpdate gives it two late ones.
    EXPECT_EQ(lamb->lateUpdates, 2);
    meadow->Deactivate();
    // A Ref reads false once its object is gone: the world doesn't outlive the controller's
    // deactivation.
    EXPECT_FALSE(world);
}

TEST_F(Worlds, WhoIsRemovedLeavesWithTheNextUpdateAndIsToldOnce) {
    meadow->SetWorld(*world);
    int told = 0;
    // The mother is updated before the lamb, so the removal is asked for while the walk is still
    // on its way to the lamb. It is asked for twice to show that the callback still comes once.
    mother->onUpdate = [&] {
        for (int i = 0; i < 2; ++i) world->RemoveChild(*lamb, [&](GameEntity& gone) { told += &gone == lamb.Get(); });
    };
    world->GameUpdate(0.02f);
    EXPECT_EQ(lamb->updates, 1) << "it is still in the walk";
    EXPECT_EQ(told, 0);
    // Without this the second update would ask for the removal again.
    mother->onUpdate = {};
    world->GameUpdate(0.02f);
    EXPECT_EQ(lamb->updates, 1);
    EXPECT_EQ(told, 1);
    EXPECT_FALSE(lamb->Parent);
    EXPECT_TRUE(lamb) << "it isn't destroyed";
}

TEST_F(Worlds, AShortTapReachesTheNearestInteractiveObject) {
    auto& bell = Platform::Object::Make("Bell", &world->Owner()).Add<InteractiveObject>();
    bell.eventName = "rung";
    // The collider sits on a child, while the InteractiveObject is on its parent: the tap has to
    // climb from what it hits to the nearest object that can answer.
    Platform::Object& clapper = Platform::Object::Make("Clapper", &bell.Owner());
    clapper.Layer = Platform::ProjectSettings::Get().LayerIndex("InteractiveObject");
    clapper.Add<Platform::BoxCollider>();
    meadow->SetWorld(*world);
    Frames(2);
    int rung = 0;
    world->AddEventListener(NamedEvent<InteractiveObject*>("rung"), [&](InteractiveObject* which) { rung += which == &bell; });

    const Platform::Vector2 middle = world->MainCamera->WorldToScreen(Platform::Vector3(0));
    const float slip = InteractiveObject::MoveTolerance();
    const struct {
        float Moved;
        bool Covered;  // by a screen
        // 0 leaves the default of MoveTolerance() in force and -1 lifts the limit: a slip of 1.1
        // times the default rings nothing with 0, but rings with -1.
        float Tolerance;
        int Rung;
    } CASES[] = {{0.9f * slip, false, 0, 1}, {1.1f * slip, false, 0, 0}, {0, true, 0, 0}, {1.1f * slip, false, -1, 1}};
    for (const auto& [moved, covered, tolerance, expected] : CASES) {
        bell.moveTolerance = tolerance;
        InputState input;
        // The whole tap arrives in one input. Only its end is displaced, so the distance between
        // beginning and end decides.
        input.GameTouches.CreateObj().Initialise(GameTouchState::Began, middle, 0);
        input.GameTouches.CreateObj().Initialise(GameTouchState::Moved, middle, 0);
        input.GameTouches.CreateObj().Initialise(GameTouchState::Ended, middle + Platform::Vector2(moved, 0), 0);
        for (GameTouch* touch : input.GameTouches) touch->Handled = covered;
        meadow->ProcessInput(input);
        // The exchange also sets the count back to 0 for the next case.
        EXPECT_EQ(std::exchange(rung, 0), expected);
    }
}

TEST_F(Worlds, ACameraBacksAwayAndSettles) {
    // No SetWorld was called here, so the main camera may not be known yet; the child named Camera
    // is the same object.
    auto& camera = world->MainCamera ? world->MainCamera->Owner() : *world->Owner().Child("Camera");
    auto& follower = camera.Add<PlayerCamera>();
    follower.Setup(&Platform::Object::Make("Shepherd"), 10, 0, 0);
    follower.Initialise();
    follower.GameLateUpdate(0.02f);
    // The camera starts out from its target, not from its old place at z = -10. The first step of
    // 0.02 s covers 6% of the distance of 10, which is 0.6.
    EXPECT_NEAR(camera.Transform.Position().z, -0.6, 1e-4);
    follower.SetTargetFramingOffset({0.25f, 0.5f});
    // 1000 steps of 0.02 s are 20 s, enough for the smoothing to die out.
    for (int i = 0; i < 1000; ++i) follower.GameLateUpdate(0.02f);
    // Size is half the height of the view, so twice the size times the aspect is its full width. A
    // framing offset of 0.25 then moves the camera by a quarter of that.
    const float width = 2 * follower.Size() * camera.Get<Platform::Camera>()->Aspect();
    EXPECT_NEAR(camera.Transform.Position().x, width / 4, 1e-3);
    EXPECT_NEAR(camera.Transform.Position().z, -10, 1e-3);

    follower.TransitionIn({0, 0, 0}, 1);
    const Platform::Vector3 start = camera.Transform.Position();
    // Turned after the transition has begun, the heading moves the goal from z = -10 to z = 10.
    // The transition follows: after half of its one second it is midway, near 0, and after the
    // whole second it is at 10.
    follower.heading = 180;
    follower.GameLateUpdate(0.5f);
    EXPECT_NEAR(camera.Transform.Position().z, glm::mix(start.z, 10.0f, 0.5f), 0.1);
    follower.GameLateUpdate(0.5f);
    EXPECT_NEAR(camera.Transform.Position().z, 10, 0.1);
}

TEST_F(Worlds, AMoveBeginsWhereItWasMeantToAndTellsOfItsEnd) {
    Platform::Object &camera = *world->Owner().Child("Camera"), &goal = Platform::Object::Make("Goal");
    camera.Transform.SetPosition({0, 0, 0});
    goal.Transform.SetPosition({0, 0, 10});
    const Platform::Ref<TransitionController> move = &meadow->CreateController<TransitionController>();
    // The start of the move is taken down here, while the camera is at the origin. Setting the
    // camera to (5, 5, 5) afterwards doesn't change the path.
    move->GetInitialiseAndActivateTasks(std::make_shared<TransitionDataProvider>(camera, goal))->Execute();
    bool told = false;
    move->OnTransitionCompleted += [&] { told = true; };
    camera.Transform.SetPosition({5, 5, 5});
    move->PlayTransition();
    // The path eases in and out as 10 * (1 - cos(pi * t)) / 2, with t in seconds. At t = 0.1 that
    // is 0.245 and at t = 0.5 exactly half, 5.
    for (const float expected : {0.245f, 0.955f, 2.061f, 3.455f, 5.0f}) {
        for (int i = 0; i < 5; ++i) meadow->GameUpdate(0.02f);
        EXPECT_NEAR(camera.Transform.Position().z, expected, 0.01);
    }
    // 25 steps would complete the second; one more makes sure that the end is passed despite
    // rounding.
    for (int i = 0; i < 26; ++i) meadow->GameUpdate(0.02f);
    EXPECT_EQ(camera.Transform.Position(), goal.Transform.Position());
    EXPECT_TRUE(told);
    // The controller is gone once its move is over, so only a Ref may be kept to it.
    EXPECT_FALSE(move);
}

TEST_F(Worlds, ACameraGoesWhereItWasSentLast) {
    auto& mover = Platform::Object::Make("Mover").Add<CameraManagerBehaviour>();
    mover.targetCamera = world->Owner().Child("Camera");
    mover.cameraAnimationCurve = Platform::Curve({{0, 0}, {1, 1}});
    Platform::Object &there = Platform::Object::Make("There"), &here = Platform::Object::Make("Here");
    here.Transform.SetPosition({1, 2, 3});
    here.Transform.SetEuler({0, 90, 0});
    std::string came;
    mover.StartCameraTween(there, 1, [&] { came += "there "; });
    // The second tween takes the place of the first, whose callback doesn't come.
    mover.StartCameraTween(here, 0.5f, [&] { came += "here "; });
    // About 0.67 s at 60 frames a second, past the 0.5 s of the second tween.
    Frames(40);
    EXPECT_EQ(came, "here ");
    EXPECT_EQ(mover.targetCamera->Transform.Position(), here.Transform.Position());
    // The tween turns the camera too: a yaw of 90 degrees points forward along +x. The distance
    // leaves room for the rounding of the rotation.
    EXPECT_LT(glm::distance(mover.targetCamera->Transform.Forward(), Platform::Vector3(1, 0, 0)), 1e-3f);
}
