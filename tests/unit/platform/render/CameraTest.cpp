// What cameras answer without drawing anything.
#include "platform/render/Camera.h"
#include "platform/render/MeshRenderer.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/render/Stage.h"
#include "platform/scene/Object.h"
#include "platform/scene/Scenes.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// Checks the answers a camera computes from its transform, projection and target: conversions
// between world, screen and viewport, the choice of the main camera, and whether a box is in view.
// The tests build a small scene with MakeCamera and MakeBox and then ask directly, without running
// frames. MakeCamera puts its camera at z -10, looking along +z, and the depths expected below
// follow from that place.
class CameraTest : public TinyWorld {
protected:
    CameraTest() { Runtime(); }

    static Camera& MakeCamera(Object* parent = nullptr) {
        Object& object = Object::Make("camera", parent);
        object.Transform.SetLocalPosition({0, 0, -10});
        return object.Add<Camera>();
    }
    static MeshRenderer& MakeBox(Vector3 position, Object* parent = nullptr) {
        Object& object = Object::Make("box", parent);
        object.Transform.SetLocalPosition(position);
        auto& box = object.Add<MeshRenderer>();
        box.Geometry = Mesh::Box();
        return box;
    }
};

void ExpectNear(Vector3 a, Vector3 b) {
    EXPECT_LT(glm::distance(a, b), 1e-3f) << a.x << " " << a.y << " " << a.z;
}

}  // namespace

TEST_F(CameraTest, PointsGoToTheScreenAndBack) {
    Camera& camera = MakeCamera();
    for (const bool orthographic : {false, true}) {
        camera.orthographic = orthographic;
        camera.Owner().Transform.SetLocalEuler({0, 0, 0});
        // The middle of the 1920 by 1080 screen is (960, 540); the third number is the depth from
        // the camera, 5 - (-10) = 15, in both projections.
        ExpectNear(camera.WorldToScreen({0, 0, 5}), {960, 540, 15});
        EXPECT_GT(camera.WorldToScreen({1, 0, 5}).x, 960) << "x goes right";
        EXPECT_GT(camera.WorldToScreen({0, 1, 5}).y, 540) << "y goes up";

        camera.Owner().Transform.SetLocalEuler({20, 130, 10});
        const Vector3 point = camera.ScreenToWorld({300, 900, 7});
        ExpectNear(camera.WorldToScreen(point), {300, 900, 7});
        const Ray ray = camera.RayThrough({300, 900});
        // Goes along the ray as far as the point's projection onto it, which meets the point if
        // the ray passes through it and Direction has length 1.
        ExpectNear(ray.Origin + ray.Direction * glm::dot(point - ray.Origin, ray.Direction), point);
    }
    camera.Owner().Transform.SetLocalEuler({0, 0, 0});
    // Relies on the loop having ended with orthographic set: half the height is 5, half the width
    // 5 * 16 / 9, and depth 3 from z -10 gives -7.
    ExpectNear(camera.ViewportToWorld({1, 1, 3}), {5 * 16 / 9.0f, 5, -7});
}

TEST_F(CameraTest, ATargetGivesItsShapeAndPixels) {
    Camera& camera = MakeCamera();
    camera.Target = std::make_shared<RenderTexture>(512, 256);
    camera.SetEnabled(false);
    EXPECT_EQ(camera.Aspect(), 2);
    ExpectNear(camera.WorldToScreen({0, 0, 0}), {256, 128, 10});

    camera.background = {1, 0, 0, 1};
    camera.Draw();
    const Pixels pixels = camera.Target->ReadPixels();
    ASSERT_EQ(pixels.Bytes.size(), 512u * 256 * 4);
    EXPECT_EQ(pixels.Bytes[0], 255) << "cleared to red";
    EXPECT_EQ(pixels.Bytes[1], 0);
}

TEST_F(CameraTest, TheMainCameraIsMarkedEnabledAndOfThisScene) {
    EXPECT_EQ(Camera::Main(), nullptr);
    Camera &portrait = MakeCamera(), &plain = MakeCamera(), &start = MakeCamera(), &level = MakeCamera();
    portrait.Target = std::make_shared<RenderTexture>(8, 8);
    start.main = level.main = true;
    Scenes::Get().MakePermanent(start.Owner());
    EXPECT_EQ(Camera::Main(), &level);
    level.SetEnabled(false);
    // A marked camera goes before an unmarked one even when it is permanent and the other belongs
    // to the scene.
    EXPECT_EQ(Camera::Main(), &start);
    start.Owner().SetActive(false);
    EXPECT_EQ(Camera::Main(), &plain);
    plain.Owner().Destroy();
    // Portrait is still enabled, but a camera with a target is not chosen.
    EXPECT_EQ(Camera::Main(), nullptr);
}

TEST_F(CameraTest, SeenIsComputedFromPlaceLayerAndStage) {
    Camera& camera = MakeCamera();
    EXPECT_TRUE(MakeBox({0, 0, 0}).SeenByAnyCamera()) << "also before it was ever drawn";
    EXPECT_FALSE(MakeBox({0, 0, -20}).SeenByAnyCamera()) << "behind";
    EXPECT_FALSE(MakeBox({50, 0, 0}).SeenByAnyCamera()) << "beside";
    EXPECT_FALSE(MakeBox({0, 0, 400}).SeenByAnyCamera()) << "too far away";

    Object& editor = Object::Make("editor");
    editor.Add<Stage>();
    MeshRenderer& staged = MakeBox({0, 0, 0}, &editor);
    EXPECT_FALSE(staged.SeenByAnyCamera()) << "a stage has its own cameras";
    Camera& own = MakeCamera(&editor);
    EXPECT_TRUE(staged.SeenByAnyCamera());
    camera.SetEnabled(false);
    EXPECT_FALSE(MakeBox({0, 0, 0}).SeenByAnyCamera()) << "which see nothing else";
    own.SetEnabled(false);
    EXPECT_FALSE(staged.SeenByAnyCamera());
}
