// Models from glTF files: trees, meshes, bones and clips in the game's axes.
#include "platform/animation/Animator.h"
#include "platform/animation/GltfFile.h"
#include "platform/animation/Model.h"
#include "platform/animation/SkinnedMeshRenderer.h"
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
        Write("Figure.clips", R"({"Raise": {"root": {"forward": [[0, 0], [1, 2]]}}})");
        Write("Figure.animator", R"({"states": [{"name": "Raise", "clip": "Raise"}]})");
        Write("Person.template", R"({"name": "Person", "template": "Figure", "set": {"Animator.speed": 2},
            "children": [{"name": "Lamp", "components": [{"type": "SkinnedMeshRenderer", "skeleton": "#Person"}]}]})");
        Runtime();
        return Resources::Get().Load<Template>("Person")->Instantiate();
    }

    static void ExpectNear(Vector3 actual, Vector3 expected) {
        EXPECT_LT(glm::length(actual - expected), 1e-4f) << actual.x << " " << actual.y << " " << actual.z;
    }
};

}  // namespace

TEST_F(ModelTest, AModelIsATemplateWithItsBonesAndClips) {
    Object& person = Load();
    Object& hand = *person.At("Arm/Hand");
    Animator& animator = *person.Get<Animator>();
    ExpectNear(hand.Transform.Position(), {-2, 0, 0});
    EXPECT_EQ(animator.Bone("LeftHand"), &hand) << "of this copy";
    EXPECT_EQ(animator.Bone("Tail"), nullptr);
    EXPECT_EQ(animator.speed, 2);
    EXPECT_EQ(person.Find("Lamp")->Get<SkinnedMeshRenderer>()->skeleton.Get(), person.Get<Skeleton>());
    EXPECT_EQ(Resources::Get().Load<AnimationClip>("Figure:Raise")->Length, 1);
    Frames(60);
    ExpectNear(hand.Transform.Position(), {-1, 1, 0});
}

TEST_F(ModelTest, SkinsFollowTheirBonesFromTheRestPose) {
    Object& person = Load();
    person.Transform.SetPosition({10, 0, 0});
    person.Transform.SetLocalScale({-2, 2, 2});
    const auto& sleeve = *person.Child("Sleeve")->Get<SkinnedMeshRenderer>();
    const Mesh& mesh = *sleeve.Geometry.Shared();
    const auto drawn = [&](std::size_t vertex) {
        const Matrix4 bone = sleeve.skeleton->Matrices().at(mesh.Skin[vertex].Bones[0]);
        return Vector3(person.Transform.WorldMatrix() * bone * Vector4(mesh.Vertices[vertex].Position, 1));
    };
    ExpectNear(drawn(1), {14, 0, 0});
    Frames(60);
    ExpectNear(drawn(1), {12, 2, 0});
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
        Mesh mesh = *renderer.Geometry.Shared();
        const Vector3 written = mesh.Vertices[0].Normal;
        mesh.RecomputeNormals();
        ExpectNear(mesh.Vertices[0].Normal, written);
        ExpectNear(written, {0, 0, 1});
    }
    EXPECT_EQ(person.Child("Plate")->Get<MeshRenderer>()->Look.Shared()->MainColor, (Color{1, 0.5f, 0, 1}));
    EXPECT_EQ(person.Child("Sleeve")->Get<MeshRenderer>()->Look.Shared()->Colors.at("_InputColor"), (Color{1, 0.5f, 0, 1}));
}

TEST_F(ModelTest, BrokenModelsAreFaultsNotCrashes) {
    const std::string good = TinyGlb().Bytes();
    Write("Cut.glb", good.substr(0, good.size() - 300));
    Write("Text.glb", "no model");
    Write("Lacking.glb", good);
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
    bytes.replace(bytes.find("\"scene\":0"), 9, "\"scene\":7");
    EXPECT_THROW(GltfFile(bytes, Json::object()), std::exception);
}
