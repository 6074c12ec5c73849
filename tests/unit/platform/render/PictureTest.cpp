// Pictures, their sprites, and who may change a shared resource.
#include "render/Graphics.h"
#include "render/MeshRenderer.h"
#include "render/SpriteRenderer.h"
#include "support/TinyWorld.h"

using namespace Platform;

using PictureTest = TinyWorld;

TEST_F(PictureTest, SheetsNameTheirSprites) {
    const auto texture = std::make_shared<Texture>(64, 32);
    texture->ReadSheet(R"({"sprites": {"back": [0, 0, 32, 32], "panel": [32, 8, 20, 10]}, "borders": {"panel": [1, 2, 3, 4]}})");
    EXPECT_EQ(texture->SpriteNames(), (std::vector<std::string>{"back", "panel"}));
    const auto panel = texture->GetSprite("panel");
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->Area.Size(), Vector2(20, 10));
    EXPECT_EQ(panel->Border, Vector4(1, 2, 3, 4));
    EXPECT_EQ(texture->GetSprite("panel"), panel) << "one sprite while anybody holds it";
    EXPECT_FALSE(texture->GetSprite("Panel"));
    for (const char* broken : {"{}", R"({"sprites": {"a": [60, 0, 5, 5]}})", R"({"sprites": {"a": [0, 0, 5]}})", R"({"sprites": {}, "borders": {"b": [0, 0, 0, 0]}})"})
        EXPECT_THROW(std::make_shared<Texture>(64, 32)->ReadSheet(broken), std::runtime_error) << broken;
}

TEST_F(PictureTest, AskingForAMaterialGivesAnOwnCopyThatCopiesKeepApart) {
    Runtime();
    const auto shared = std::make_shared<Material>(Material::Kind::Bar);
    auto& first = Object::Make("first").Add<MeshRenderer>();
    auto& second = Object::Make("second").Add<MeshRenderer>();
    first.Look = second.Look = shared;
    first.Look.Own().Floats["_Progress"] = 0.5f;
    EXPECT_TRUE(shared->Floats.empty());
    EXPECT_EQ(second.Look.Shared(), shared);

    auto& copy = *first.Owner().Clone().Get<MeshRenderer>();
    EXPECT_EQ(copy.Look.Shared()->Floats.at("_Progress"), 0.5f) << "a copy looks like its source";
    first.Look.Own().Floats["_Progress"] = 1;
    EXPECT_EQ(copy.Look.Shared()->Floats.at("_Progress"), 0.5f);
}
