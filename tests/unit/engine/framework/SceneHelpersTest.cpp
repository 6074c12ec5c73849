/*
 * Runs the world's small helpers in a drawn scene and measures the result: pixels for the painter,
 * positions and scales for the billboard and the movers. Components run through Frames where the
 * loop drives them; the sprite mover and the slider are stepped by hand with a chosen time.
 * Positions are compared with a tolerance, as they come out of float arithmetic.
 */
#include "engine/framework/world/OrthographicBillboarder.h"
#include "engine/framework/world/SceneHelpers.h"
#include "platform/render/MeshRenderer.h"
#include "platform/scene/Loop.h"
#include "platform/screen/Canvas.h"
#include "support/DrawnWorld.h"

using namespace Engine;
using namespace Platform;

class SceneHelpers : public DrawnWorld {
protected:
    static void ExpectNear(Vector3 a, Vector3 b) { EXPECT_LT(glm::distance(a, b), 1e-3f) << a.x << " " << a.y << " " << a.z; }
};

TEST_F(SceneHelpers, AMaterialIsPaintedOnceIntoATexture) {
    const Ref<Object> studio = &Object::Make("Studio");
    // The studio sleeps while it is put together, so plane, camera and painter are all there when
    // it wakes.
    studio->SetActive(false);
    Object& plane = Object::Make("Plane", studio.Get());
    plane.Add<MeshRenderer>().Geometry = Mesh::Quad();
    plane.Transform.SetLocalScale({20, 20, 1});
    Object& eye = Object::Make("Eye", studio.Get());
    eye.Transform.SetLocalPosition({0, 0, -5});
    eye.Add<Camera>().orthographic = true;
    eye.Add<TextureRenderCamera>();
    auto& painter = studio->Add<TextureRenderer>();
    studio->SetActive(true);
    std::shared_ptr<RenderTexture> painted;
    painter.Setup(std::make_shared<Material>(Material::Kind::Unlit), {1, 0, 0}, 8, 4, [&](auto picture) { painted = picture; });
    Frames(2);
    ASSERT_TRUE(painted);
    // The painter has removed its whole studio once the picture was handed over; the picture lives
    // on through the shared pointer.
    EXPECT_FALSE(studio);
    const Pixels pixels = painted->ReadPixels();
    EXPECT_EQ(pixels.Width, 8);
    // The first pixel must be red, with room for rounding: much in the first channel, little in
    // the second.
    EXPECT_GT(pixels.Bytes[0], 200);
    EXPECT_LT(pixels.Bytes[1], 50);
}

TEST_F(SceneHelpers, ASignFacesTheCameraAndGrowsWithItsView) {
    Object &citizen = Object::Make("Citizen"), &sign = Object::MakeElement("Sign");
    sign.Add<Canvas>().SetMode(Canvas::Space::World);
    citizen.Transform.SetPosition({1, 2, 30});
    camera.halfHeight = 10;
    camera.Owner().Transform.SetEuler({20, 40, 0});
    // The sign belongs one unit above the citizen, at (1, 3, 30). Its scale is 0.1 of the camera's
    // half height, so 10 gives 1 and 20 gives 2, and it stays the same size on the screen.
    CreateBillboardedObject(citizen, &sign, {{0, 1, 0}, &camera, 0.1f, 5});
    Frames(1);
    const Transform& eye = camera.Owner().Transform;
    ExpectNear(sign.Transform.Forward(), eye.Forward());
    // The factor drops the depth: the sign covers the same point of the screen, but stands 5 units
    // in front of the camera instead of at the citizen's distance.
    ExpectNear(camera.WorldToScreen(sign.Transform.Position()) * Vector3(1, 1, 0), camera.WorldToScreen({1, 3, 30}) * Vector3(1, 1, 0));
    EXPECT_NEAR(eye.ToLocal(sign.Transform.Position()).z, 5, 1e-3);
    ExpectNear(sign.Transform.LocalScale(), {1, 1, 1});
    camera.halfHeight = 20;
    Frames(1);
    ExpectNear(sign.Transform.LocalScale(), {2, 2, 2});
}

TEST_F(SceneHelpers, ThingsMoveAlongOrRound) {
    auto &along = Object::Make("Along").Add<ObjectMover>(), &round = Object::Make("Round").Add<ObjectMover>();
    along.moveType = MoveType::Linear;
    along.linearVelocity = {1, 0, 0};
    round.moveType = MoveType::Circular;
    // The velocity counts by the frame, not by the second: 15 frames at 1 lead to x = 15.
    Frames(15, 1.0 / 60);
    ExpectNear(along.Owner().Transform.Position(), {15, 0, 0});
    ExpectNear(round.Owner().Transform.Position(), {0, 2, 0});

    auto& cloud = Object::Make("Cloud").Add<SpriteMover>();
    cloud.Initialise();
    // Five seconds take the cloud one unit along x at its default speed.
    cloud.GameUpdate(5);
    ExpectNear(cloud.Owner().Transform.Position(), {1, 0, 0});

    LinearSlider slider;
    slider.Slide({10, 0, 0}, 2);
    // Update returns the way of this step, not the place: 10 units in 2 seconds are 2.5 for each
    // half second. After four steps the way is used up and the fifth gives zero.
    for (const float step : {2.5f, 2.5f, 2.5f, 2.5f, 0.0f}) ExpectNear(slider.Update(0.5f), {step, 0, 0});
}
