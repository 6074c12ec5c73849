// Models from glTF files: trees, meshes, bones and clips in the game's axes.
#include "platform/animation/Animator.h"
#include "platform/animation/GltfFile.h"
#include "platform/animation/Model.h"
#include "platform/animation/Puppet.h"
#include "platform/animation/SkinnedMeshRenderer.h"
#include "platform/physics/MeshCollider.h"
#include "platform/physics/Physics.h"
#include "platform/render/Camera.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "support/TinyGlb.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

class ModelTest : public TinyWorld {
protected:
    Object& Load() {
        Write("Figure.glb", TinyGlb().Bytes());
        // The clip settings go with the model of the same name, and "Raise" has to be an animation
        // in it: a name that the model lacks makes loading fail, as the test of broken models
        // shows.
        Write("Figure.clips", R"({"Raise": {"root": {"forward": [[0, 0], [1, 2]]}}})");
        Write("Figure.animator", R"({"states": [{"name": "Raise", "clip": "Raise"}]})");
        // Person builds on Figure, sets the speed of the Animator it gets from there, and adds a
        // Lamp whose "#Person" must lead to the skeleton of the same copy.
        Write("Person.template", R"({"name": "Person", "template": "Figure", "set": {"Animator.speed": 2},
            "children": [{"name": "Lamp", "components": [{"type": "SkinnedMeshRenderer", "skeleton": "#Person"}]}]})");
        Runtime();
        return Resources::Get().Load<Template>("Person")->Instantiate();
    }

    // The sleeve's one stays in its file.
    static Mesh Whole(const MeshRenderer& renderer) { return renderer.Geometry.Shared()->Whole(); }

    static void ExpectNear(Vector3 actual, Vector3 expected) {
        EXPECT_LT(glm::length(actual - expected), 1e-4f) << actual.x << " " << actual.y << " " << actual.z;
    }
};

}  // namespace

TEST_F(ModelTest, AModelIsATemplateWithItsBonesAndClips) {
    Object& person = Load();
    Object& hand = *person.At("Arm/Hand");
    Animator& animator = *person.Get<Animator>();
    // In the rest pose the hand is one unit beyond the arm's pivot at (-1, 0, 0).
    ExpectNear(hand.Transform.Position(), {-2, 0, 0});
    EXPECT_EQ(animator.Bone("LeftHand"), &hand) << "of this copy";
    EXPECT_EQ(animator.Bone("Tail"), nullptr);
    EXPECT_EQ(animator.speed, 2);
    EXPECT_EQ(person.Find("Lamp")->Get<SkinnedMeshRenderer>()->skeleton.Get(), person.Get<Skeleton>());
    EXPECT_EQ(Resources::Get().Load<AnimationClip>("Figure:Raise")->Length, 1);
    // One second at speed 2 is enough for the whole clip of length 1. The arm has then made a
    // quarter turn about z, which takes the hand's offset from (-1, 0, 0) to (0, 1, 0) and the
    // hand to (-1, 1, 0).
    Frames(60);
    ExpectNear(hand.Transform.Position(), {-1, 1, 0});
}

TEST_F(ModelTest, SkinsFollowTheirBonesFromTheRestPose) {
    Object& person = Load();
    person.Transform.SetPosition({10, 0, 0});
    // The negative x mirrors the figure, so that the bounds are also tried where the least and
    // greatest x change places.
    person.Transform.SetLocalScale({-2, 2, 2});
    const auto& sleeve = *person.Child("Sleeve")->Get<SkinnedMeshRenderer>();
    const Mesh mesh = Whole(sleeve);
    // Works out by hand where a vertex is seen: rest position, then its bone's matrix, then the
    // person's world matrix. Only the first bone is used, without its weight, so this holds for
    // vertices that hang on one bone alone.
    const auto drawn = [&](std::size_t vertex) {
        const Matrix4 bone = sleeve.skeleton->Matrices().at(mesh.Skin[vertex].Bones[0]);
        return Vector3(person.Transform.WorldMatrix() * bone * Vector4(mesh.Vertices[vertex].Position, 1));
    };
    // Vertex 1 rests at (-2, 0, 0), and -2 * -2 + 10 = 14.
    ExpectNear(drawn(1), {14, 0, 0});
    Frames(60);
    // The vertex has gone with the hand to (-1, 1, 0), which scale and position turn into (-1 * -2
    // + 10, 1 * 2, 0).
    ExpectNear(drawn(1), {12, 2, 0});
    // The bounds are taken after the movement and must hold each moved vertex; bounds of the rest
    // pose would not do. The small margin is for rounding.
    const Bounds bounds = sleeve.WorldBounds();
    for (std::size_t i = 0; i < mesh.Vertices.size(); ++i)
        EXPECT_TRUE(glm::all(glm::greaterThanEqual(drawn(i), bounds.Min - 1e-4f)) &&
                    glm::all(glm::lessThanEqual(drawn(i), bounds.Max + 1e-4f)))
            << i;
}

TEST_F(ModelTest, TrianglesShowTheirFrontAndMaterialsTheirColour) {
    Object& person = Load();
    for (const char* name : {"Sleeve", "Plate"}) {
        const auto& renderer = *person.Child(name)->Get<MeshRenderer>();
        Mesh mesh = Whole(renderer);
        // The file's own normal is compared with one worked out from the order of the triangle's
        // corners. If the change of axes mirrored the positions but left that order as it was, the
        // two would point opposite ways.
        const Vector3 written = mesh.Vertices[0].Normal;
        mesh.RecomputeNormals();
        ExpectNear(mesh.Vertices[0].Normal, written);
        ExpectNear(written, {0, 0, 1});
    }
    EXPECT_EQ(person.Child("Plate")->Get<MeshRenderer>()->Look.Shared()->MainColor, (Color{1, 0.5f, 0, 1}));
    // The same orange arrives in two places: the plate has it as its main colour, the sleeve under
    // a name of its own in Colors.
    EXPECT_EQ(person.Child("Sleeve")->Get<MeshRenderer>()->Look.Shared()->Colors.at("_InputColor"), (Color{1, 0.5f, 0, 1}));
}

TEST_F(ModelTest, EachCornerSaysHowMuchItTakesOfTheWearersColour) {
    const Mesh sleeve = Whole(*Load().Child("Sleeve")->Get<MeshRenderer>());
    EXPECT_EQ(sleeve.Vertices[0].Tint.A, 1);
    EXPECT_EQ(sleeve.Vertices[1].Tint.A, 0.5f);
    EXPECT_EQ(sleeve.Vertices[2].Tint.A, 0);
}

TEST_F(ModelTest, ClothesWhoseFileHasGoneAreNotSeen) {
    const auto& sleeve = *Load().Child("Sleeve")->Get<MeshRenderer>();
    // The count has to be taken while the file is still there, since the sleeve's mesh is read
    // from it on demand.
    const std::size_t corners = Whole(sleeve).Indices.size();
    std::filesystem::remove(folder / "assets/Figure.glb");
    const Mesh mesh = Whole(sleeve);
    EXPECT_EQ(TakeFaults().size(), 1u);
    // With three corners these are six zeros: three for the near form and three for the coarse one
    // behind it. Each triangle has all its corners at vertex 0 and so covers no area, while the
    // ranges that the renderer draws stay valid.
    EXPECT_EQ(mesh.Indices, std::vector<std::uint32_t>(2 * corners)) << "as many as are drawn, from afar, too, all at one place";
    EXPECT_EQ(mesh.Skin.size(), 1u);
}

TEST_F(ModelTest, FromAfarTheCoarseFormIsDrawn) {
    auto& sleeve = *Load().Child("Sleeve")->Get<SkinnedMeshRenderer>();
    auto& camera = Object::Make("camera").Add<Camera>();
    // Gives the first index of the part that is drawn from a distance, or 99 if there isn't
    // exactly one item with three indices, so that a wrong number of items fails the comparison
    // too.
    const auto drawn = [&](float away) {
        camera.Owner().Transform.SetPosition({0, 0, -away});
        std::vector<DrawItem> items;
        sleeve.Collect(camera, items);
        return items.size() == 1 && items[0].Part.Count == 3 ? items[0].Part.First : 99;
    };
    EXPECT_EQ(drawn(5), 0u);
    // The fine form takes indices 0 to 2, the coarse one begins at 3.
    EXPECT_EQ(drawn(50), 3u) << "which stands behind the fine one";
    camera.orthographic = true;
    EXPECT_EQ(drawn(50), 0u) << "here the way doesn't count";
    // Without perspective it is the height of the view that makes things small, so even at a
    // distance of 5 the coarse form is chosen.
    camera.halfHeight = 50;
    EXPECT_EQ(drawn(5), 3u);
}

TEST_F(ModelTest, AMeshThatStaysInItsFileIsThereForWhoWantsIt) {
    auto& sleeve = *Load().Child("Sleeve")->Get<SkinnedMeshRenderer>();
    // The shared mesh has no indices in memory. Without this condition the test would not show
    // that the collider gets its triangles from the file.
    ASSERT_TRUE(sleeve.Geometry.Shared()->Indices.empty());
    auto& solid = Object::Make("solid").Add<MeshCollider>();
    solid.Mesh = sleeve.Geometry.Shared();
    // The ray starts at z = -5 and runs along z to the sleeve at z = 0, hence the distance of 5.
    const RayHit hit = Physics::Get().Raycast({-0.5f, 0.2f, -5}, {0, 0, 1});
    EXPECT_EQ(hit.Collider, &solid);
    EXPECT_NEAR(hit.Distance, 5, 1e-3);
    EXPECT_FALSE(Physics::Get().Raycast({-1.5f, 0.8f, -5}, {0, 0, 1}).Collider) << "beside it";
    EXPECT_EQ(sleeve.Geometry.Own().Vertices.size(), 3u);
    EXPECT_EQ(sleeve.Geometry.Own().Indices.size(), 3u) << "without the coarse form";
}

TEST_F(ModelTest, AnimationsRunFromKeyToKeyAsTheFileSays) {
    Runtime();
    // The share of the turn that is done at 0.25 s, a quarter of the way between the keys: the
    // straight line gives 0.25, a step still holds the first key, and the cubic with level
    // tangents gives 3 * 0.25² - 2 * 0.25³ = 0.15625.
    for (const auto& [way, share] : {std::pair("LINEAR", 0.25f), {"STEP", 0.0f}, {"CUBICSPLINE", 0.15625f}}) {
        const GltfFile file(TinyGlb().Bytes(way), Json::object());
        Object& figure = Object::Make("figure");
        const Object& arm = Object::Make("Arm", &figure);
        Puppet puppet;
        puppet.Bind(figure, *file.Clips);
        // The clip is added with full weight between Begin and EndLayer, and the arm's rotation is
        // looked at only after Write has put the result into the objects.
        puppet.Begin();
        file.Clips->Find("Raise")->AddTo(puppet, 0.25, 1);
        puppet.EndLayer(1);
        puppet.Write(false);
        // Sine and cosine of 45 degrees, the half angle in the quaternion of a quarter turn.
        const float half = 0.70710678f;
        // Mixes no turn (1, 0, 0, 0) with the full one (half, 0, 0, -half) part by part and
        // normalizes the result. The constructor takes w first.
        const Quaternion expected = glm::normalize(Quaternion(1 - share + share * half, 0, 0, -share * half));
        // A quaternion and its negative are the same rotation, so the sign of the product is
        // dropped.
        EXPECT_NEAR(std::abs(glm::dot(arm.Transform.LocalRotation(), expected)), 1, 1e-5f) << way;
    }
}

TEST_F(ModelTest, BrokenModelsAreFaultsNotCrashes) {
    const std::string good = TinyGlb().Bytes();
    Write("Cut.glb", good.substr(0, good.size() - 300));
    Write("Text.glb", "no model");
    Write("Lacking.glb", good);
    // This model is whole, but its settings name a clip "Wave" that it doesn't have. The fault has
    // to name the missing clip, not blame the glTF data.
    Write("Lacking.clips", R"({"Raise": {}, "Wave": {"length": 1}})");
    Runtime();
    for (const auto& [path, fault] : {std::pair("Cut", "glTF"), {"Text", "glTF"}, {"Lacking", "no animations for the clips Wave"}}) {
        EXPECT_FALSE(Resources::Get().LoadAny(path));
        const auto told = TakeFaults();
        ASSERT_EQ(told.size(), 1u);
        EXPECT_NE(told[0].find(fault), std::string::npos) << told[0];
    }
}

TEST_F(ModelTest, AFileThatNamesASceneItLacksIsBroken) {
    std::string bytes = TinyGlb().Bytes();
    // Old and new text are both nine characters long, so the lengths written in the file stay
    // right and the scene's number is the only thing wrong.
    bytes.replace(bytes.find("\"scene\":0"), 9, "\"scene\":7");
    EXPECT_THROW(GltfFile(bytes, Json::object()), std::exception);
}
