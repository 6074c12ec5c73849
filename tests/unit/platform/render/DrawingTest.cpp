// What really appears: small pictures drawn without a display, compared by the colours at some places.
#include <cmath>

#include "platform/app/Window.h"
#include "platform/render/Graphics.h"
#include "platform/render/MeshRenderer.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/render/Stage.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "support/DrawnWorld.h"

using namespace Platform;

namespace {

// Draws small scenes and compares the colours at chosen places with the expected ones. A test puts
// squares before the camera of DrawnWorld, and Seen runs one frame, reads the screen back and
// picks a pixel, so a change made between two calls shows in the second. Some tests go round the
// frame: they call Draw on the camera or on Graphics and read the target or the screen themselves.
// ExpectColor leaves room for rounding and blending.
constexpr Color RED = {1, 0, 0, 1}, GREEN = {0, 1, 0, 1}, BLUE = {0, 0, 1, 1}, WHITE = {1, 1, 1, 1}, BLACK = {0, 0, 0, 1},
                CLEAR = {0, 0, 0, 0};

class DrawingTest : public DrawnWorld {
protected:
    // A flat square that faces the camera.
    static MeshRenderer& Put(Vector3 position, float size, const Color& color, Material::Kind kind = Material::Kind::Unlit) {
        Object& object = Object::Make("square");
        object.Transform.SetLocalPosition(position);
        object.Transform.SetLocalScale(Vector3(size));
        auto& square = object.Add<MeshRenderer>();
        square.Geometry = Mesh::Quad();
        square.Look = std::make_shared<Material>(kind);
        square.color = color;
        return square;
    }
    static std::shared_ptr<Texture> Plain(const Color& color) {
        // Adding 0.5 rounds to the nearest byte instead of cutting off: 0.5 becomes 128, which
        // reads back as 0.502.
        const auto byte = [](float part) { return static_cast<std::uint8_t>(part * 255 + 0.5f); };
        return std::make_shared<Texture>(Pixels{1, 1, {byte(color.R), byte(color.G), byte(color.B), byte(color.A)}});
    }

    static Color At(const Pixels& pixels, int x, int y) {
        // Four bytes a pixel, row after row: (25, 45) in a picture 90 wide starts at byte (45 * 90
        // + 25) * 4 = 16300. Nothing checks the range, so x and y must lie within the picture.
        const std::uint8_t* pixel = &pixels.Bytes[(std::size_t(y) * pixels.Width + x) * 4];
        return {pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f, pixel[3] / 255.0f};
    }
    // Draws a frame and reads the colour at a place in units, seen from the middle.
    Color Seen(float x, float y) {
        Frames(1);
        // One unit is 10 pixels and (80, 45) is the middle, so (-3, -2) reads pixel (50, 25). Row
        // 0 is the lowest.
        return At(Graphics::Get().ReadScreen(), static_cast<int>(80 + x * 10), static_cast<int>(45 + y * 10));
    }
};

class Masked : public Renderer {
public:
    std::vector<Clip> clips;
    void Collect(const Camera&, std::vector<DrawItem>& items) override {
        static const auto QUAD = Mesh::Quad({8, 8});
        DrawItem item = MakeItem(*QUAD, Material::Default(Material::Kind::UI));
        // The item points into clips, so adding a clip may leave an item collected earlier with
        // stale pointers; drawing a new frame collects again.
        for (std::size_t i = 0; i < clips.size(); ++i) item.Clips[i] = &clips[i];
        items.push_back(item);
    }
    // Matches the 8 by 8 quad around the origin; it does not follow the object's transform.
    Bounds WorldBounds() const override { return {{-4, -4, 0}, {4, 4, 0}}; }
    COMPONENT(Masked, Renderer)
};
REGISTER_COMPONENT(Masked)

void ExpectColor(const Color& seen, const Color& expected, const std::string& what = "") {
    // The channel that is furthest off decides; 0.06 is about 15 steps of 255.
    const float distance = std::max(
        {std::abs(seen.R - expected.R), std::abs(seen.G - expected.G), std::abs(seen.B - expected.B), std::abs(seen.A - expected.A)});
    EXPECT_LT(distance, 0.06f) << what << ": " << seen.R << " " << seen.G << " " << seen.B << " " << seen.A;
}

}  // namespace

TEST_F(DrawingTest, ThingsStandWhereTheyShould) {
    Put({3, 2, 0}, 2, RED);
    Put({0, 0, 5}, 4, BLUE);
    // The green square covers -1 to 1 and the blue one behind it -2 to 2, so (1.5, 1.5) shows
    // blue. Blue was made before green and red before both, so depth has to be told from position.
    Put({0, 0, 0}, 2, GREEN);
    ExpectColor(Seen(3, 2), RED, "right and up");
    ExpectColor(Seen(0, 0), GREEN, "the nearer one hides the other");
    ExpectColor(Seen(1.5f, 1.5f), BLUE);
    ExpectColor(Seen(-3, -2), BLACK, "the background");
}

// The window's guest gets a card without anything on it.
TEST_F(DrawingTest, AfterAFilmAllLooksAsBefore) {
    Put({-3, 0, 0}, 2, RED);
    Put({0, 0, 0}, 2, WHITE).Look.Own().MainTexture = Plain(GREEN);
    auto& changed = Put({3, 0, 0}, 2, WHITE);
    changed.Look.Own().MainTexture = Plain(RED);
    // Brings the textures into use before the first film, so that the change below concerns a
    // picture that was already drawn.
    Frames(1);
    for (int film = 0; film < 2; ++film) {
        {
            // The guest lives until the inner block ends. The pixel is changed while it is there,
            // and the checks come after it has gone: the window must then show blue, and the two
            // untouched squares must look as before.
            const Window::Guest guest(Window::Get());
            changed.Look.Own().MainTexture->SetPixels(0, 0, {1, 1, {0, 0, 255, 255}});
        }
        ExpectColor(Seen(-3, 0), RED);
        ExpectColor(Seen(0, 0), GREEN);
        ExpectColor(Seen(3, 0), BLUE);
    }
}

TEST_F(DrawingTest, PicturesAreTheSameWayUpEverywhere) {
    // The bytes start with the lowest row: red and green below, blue and white above. On a quad 4
    // units wide a pixel covers 2 units, so (-1, -1) is the middle of the red one.
    const auto picture = std::make_shared<Texture>(Pixels{2, 2, {255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255}});
    picture->Smooth = false;
    const auto target = std::make_shared<RenderTexture>(20, 20);
    const auto expectUpright = [&](const char* what) {
        ExpectColor(Seen(-1, -1), RED, what);
        ExpectColor(Seen(1, -1), GREEN, what);
        ExpectColor(Seen(-1, 1), BLUE, what);
    };
    auto& quad = Put({0, 0, 0}, 4, WHITE);
    quad.Look.Own().MainTexture = picture;
    expectUpright("on a quad");

    // Filmed by a second camera into a texture, which the first one sees.
    Object& stage = Object::Make("stage");
    stage.Add<Stage>();
    // Under the stage the quad is out of the first camera's sight, so what that camera shows from
    // here on can come just from the square with the target on it.
    quad.Owner().SetParent(&stage);
    Object& filming = Object::Make("filming", &stage);
    filming.Transform.SetLocalPosition({0, 0, -5});
    auto& second = filming.Add<Camera>();
    second.orthographic = true;
    // Half a height of 2 fits the quad of 4 units exactly, at 5 target pixels a unit; pixel (5, 5)
    // is thus the middle of the lower left quarter.
    second.halfHeight = 2;
    second.Target = target;
    Put({0, 0, 0}, 4, WHITE).Look.Own().MainTexture = target;
    expectUpright("through a render texture");
    ExpectColor(At(target->ReadPixels(), 5, 5), RED, "read back");

    picture->SetPixels(0, 0, {1, 1, {255, 255, 0, 255}});
    // The change has to pass through the quad and the target within the single frame that Seen
    // draws.
    ExpectColor(Seen(-1, -1), {1, 1, 0, 1}, "a changed part follows");
}

TEST_F(DrawingTest, WhatCanBeDecodedAgainIsKeptOnTheCardAlone) {
    int decoded = 0;
    const Pixels pixels{1, 1, {255, 0, 0, 255}};
    const auto picture = std::make_shared<Texture>(pixels);
    picture->Source = [&] {
        ++decoded;
        return pixels;
    };
    Put({0, 0, 0}, 4, WHITE).Look.Own().MainTexture = picture;
    ExpectColor(Seen(0, 0), RED);
    ExpectColor(Seen(0, 0), RED);
    // The texture was made with its pixels, so drawing it twice needs no decoding.
    EXPECT_EQ(decoded, 0);
    EXPECT_EQ(picture->ReadPixels().Bytes, pixels.Bytes);
    // Reading after drawing goes back to Source, which shows that the pixels were not kept in
    // memory.
    EXPECT_EQ(decoded, 1);
    picture->SetPixels(0, 0, {1, 1, {0, 0, 255, 255}});
    ExpectColor(Seen(0, 0), BLUE);
    EXPECT_EQ(picture->ReadPixels().Bytes[2], 255) << "a changed one is no longer what it was decoded from";
}

TEST_F(DrawingTest, PicturesTooLargeForTheCardAreShownSmaller) {
    constexpr int WIDTH = 70000;
    Pixels wide{WIDTH, 3, {}};
    // Fills three rows, red in the left 35000 pixels and blue in the right 35000, so a wrong scale
    // would move the border in the middle.
    for (int i = 0; i < WIDTH * 3; ++i)
        for (const int part : {i % WIDTH < WIDTH / 2 ? 255 : 0, 0, i % WIDTH < WIDTH / 2 ? 0 : 255, 255})
            wide.Bytes.push_back(static_cast<std::uint8_t>(part));
    const auto picture = std::make_shared<Texture>(std::move(wide));
    Put({0, 0, 0}, 4, WHITE).Look.Own().MainTexture = picture;
    ExpectColor(Seen(-1, 0), RED);
    ExpectColor(Seen(1, 0), BLUE);
    Pixels patch{20000, 3, {}};
    for (int i = 0; i < 60000; ++i) patch.Bytes.insert(patch.Bytes.end(), {0, 255, 0, 255});
    // The patch is given in pixels of the full picture, whatever size the card holds. It covers
    // 20000 / 70000 of the 4 units, from -2 to about -0.86, so -1.5 lies within it.
    picture->SetPixels(0, 0, patch);
    ExpectColor(Seen(-1.5f, 0), GREEN, "a changed part follows");
}

TEST_F(DrawingTest, TransparentThingsLieInTheirOrder) {
    auto& red = Put({0, 0, 0}, 2, RED, Material::Kind::UI);
    auto& blue = Put({0, 0, 2}, 2, BLUE, Material::Kind::UI);
    Put({0, 0, 3}, 6, GREEN);
    ExpectColor(Seen(0, 0), RED, "the nearer one on top");
    // Blue is at z 2 behind red at z 0, so without this order red would stay on top.
    blue.sortingOrder = 1;
    ExpectColor(Seen(0, 0), BLUE, "the order beats the distance");
    blue.color.A = 0.5f;
    red.Owner().SetActive(false);
    // Half of the blue over the green wall gives 0.5 of each.
    ExpectColor(Seen(0, 0), {0, 0.5f, 0.5f, 1}, "half seen through");
}

TEST_F(DrawingTest, EachKindOfMaterialHasItsWay) {
    const Color grey = {0.5f, 0.5f, 0.5f, 1};
    // One material to try on a white wall. Tint goes to MainColor while the square's own colour
    // stays white, and Floats and Colors are handed over by the names the shader reads. For a
    // Layer the tint's alpha is the share of the tint, not its opacity: 0 leaves the picture blue,
    // 0.5 mixes it half with red. The last case expects 0.25 of the white wall, 0.25 of the blue
    // line and 0.5 of the black picture, which makes (0.25, 0.25, 0.5).
    struct Case {
        const char* What;
        Material::Kind Shader;
        Color Tint, Picture;  // no alpha: none
        std::map<std::string, float> Floats;
        std::map<std::string, Color> Colors;
        Color Expected;  // before white
    } cases[] = {
        {"lit from the front", Material::Kind::Lit, RED, CLEAR, {}, {}, RED},
        {"a tint can brighten", Material::Kind::Unlit, grey, CLEAR, {}, {{"_TintColor", {1, 1, 1, 0.5f}}}, WHITE},
        {"clothes take their colour", Material::Kind::Character, WHITE, grey, {}, {{"_InputColor", RED}}, {0.5f, 0, 0, 1}},
        {"a layer as it is", Material::Kind::Layer, {1, 1, 1, 0}, BLUE, {}, {}, BLUE},
        {"a layer half tinted", Material::Kind::Layer, {1, 0, 0, 0.5f}, BLUE, {}, {}, {0.5f, 0, 0.5f, 1}},
        {"a layer without a picture", Material::Kind::Layer, RED, CLEAR, {}, {}, WHITE},
        {"darkness", Material::Kind::LanternMask, BLACK, CLEAR, {{"_Metallic", 1}}, {}, BLACK},
        {"its light", Material::Kind::LanternMask, BLACK, CLEAR, {{"_Metallic", 0}}, {}, WHITE},
        {"a full bar", Material::Kind::Bar, GREEN, CLEAR, {{"_Progress", 1}}, {}, GREEN},
        {"an empty bar", Material::Kind::Bar, GREEN, CLEAR, {{"_Progress", 0}}, {{"_LowColor", RED}}, RED},
        {"screen elements multiply", Material::Kind::UI, RED, grey, {}, {}, {0.5f, 0, 0, 1}},
        {"an outline needs a colour", Material::Kind::Outline, WHITE, CLEAR, {}, {}, WHITE},
        {"a glow keeps to the edge", Material::Kind::Unlit, RED, CLEAR, {}, {{"_OutlineColor", BLUE}}, RED},
        {"a line round a picture", Material::Kind::Sprite, WHITE, {0, 0, 0, 0.5f}, {}, {{"_OutlineColor", BLUE}}, {0.25f, 0.25f, 0.5f, 1}},
    };
    Put({0, 0, 5}, 6, WHITE);
    for (const Case& one : cases) {
        auto& square = Put({0, 0, 0}, 3, WHITE, one.Shader);
        Material& look = square.Look.Own();
        look.MainColor = one.Tint;
        // A picture without alpha leaves MainTexture unset, which some kinds treat differently
        // from a plain texture.
        if (one.Picture.A > 0) look.MainTexture = Plain(one.Picture);
        look.Floats = one.Floats;
        look.Colors = one.Colors;
        ExpectColor(Seen(0, 0), one.Expected, one.What);
        // The next square stands at the same place, so this one has to go first.
        square.Owner().Destroy();
    }
}

TEST_F(DrawingTest, PaintGathersAndErases) {
    const auto canvas = std::make_shared<RenderTexture>(90, 90, false);
    canvas->Clear(WHITE);
    camera.Target = canvas;
    // Without clearing, what earlier calls painted stays on the canvas; the three strokes below
    // depend on it.
    camera.clear = Camera::Clearing::Nothing;
    Put({0, 0, 5}, 9, WHITE).Look.Own().MainTexture = canvas;  // shows what it is painted on: left out
    auto& brush = Put({-2, 0, 0}, 2, RED, Material::Kind::Paint);
    // Each call paints one stroke where the brush stands. At 10 pixels a unit around (45, 45), the
    // strokes at (-2, 0), (2, 0) and (0, 3) are centred on pixels (25, 45), (65, 45) and (45, 75).
    camera.Draw();
    brush.Owner().Transform.SetLocalPosition({2, 0, 0});
    brush.color = {0, 0, 1, 0.5f};
    camera.Draw();
    brush.Owner().Transform.SetLocalPosition({0, 3, 0});
    // Paint replaces what is there, alpha included, so a brush with alpha 0 leaves a hole where
    // blending would change nothing.
    brush.color = {1, 0, 0, 0};
    camera.Draw();
    const Pixels painted = canvas->ReadPixels();
    ExpectColor(At(painted, 25, 45), RED, "the first stroke stays");
    ExpectColor(At(painted, 65, 45), {0, 0, 1, 0.5f}, "not blended, and its alpha not multiplied in");
    EXPECT_EQ(At(painted, 45, 75).A, 0) << "erased";
    ExpectColor(At(painted, 45, 10), WHITE);
}

TEST_F(DrawingTest, ClipsCutAlsoWhereTheyAreTurned) {
    auto& masked = Object::Make("masked").Add<Masked>();
    // Turned by 45 degrees, the square reaches 2.83 units up at its corner but just 2 along the
    // diagonal. So (0, 2.5) is inside and (1.8, 1.8), 2.55 from the middle, is outside; without
    // the turn it would be the other way round.
    masked.clips.push_back({glm::mat4_cast(Maths::FromEuler({0, 0, 45})), {{-2, -2}, {2, 2}}});
    ExpectColor(Seen(0, 2.5f), WHITE, "inside the corner of the turned square");
    ExpectColor(Seen(1.8f, 1.8f), BLACK, "outside of its edge");
    // This clip ends at y 1. A place must lie within both clips to be drawn, so (0, 2.5) goes and
    // the middle stays.
    masked.clips.push_back({Matrix4(1), {{-4, -4}, {4, 1}}});
    ExpectColor(Seen(0, 2.5f), BLACK, "the second one cuts, too");
    ExpectColor(Seen(0, 0), WHITE);
}

TEST_F(DrawingTest, BonesMoveTheirVertices) {
    auto& square = Put({0, 0, 0}, 1, RED);
    Mesh& mesh = square.Geometry.Own();
    // Ties every vertex to bone 1 with full weight, so bone 0, the identity, has no part in the
    // result.
    for (std::size_t i = 0; i < mesh.Vertices.size(); ++i) mesh.Skin.push_back({{1, 0, 0, 0}, {1, 0, 0, 0}});
    // The second matrix doubles the size and moves by (3, 1): the unit square ends up from 2 to 4
    // across and 0 to 2 up. The place looked at, (3.8, 1.8), is hit only if both the scale and the
    // move are applied.
    const std::vector<Matrix4> bones = {Matrix4(1), Matrix4({2, 0, 0, 0}, {0, 2, 0, 0}, {0, 0, 2, 0}, {3, 1, 0, 1})};
    std::vector<DrawItem> items;
    square.Collect(camera, items);
    // Set by hand on the collected item, so it must be drawn directly: a frame would collect a new
    // item without these bones. Bones is a pointer, and the vector has to live until Draw is done.
    items[0].Bones = &bones;
    Graphics::Get().Clear(nullptr, &BLACK);
    Graphics::Get().Draw(items, camera.ViewMatrix(), camera.ProjectionMatrix(), nullptr);
    const Pixels seen = Graphics::Get().ReadScreen();
    ExpectColor(At(seen, 80 + 38, 45 + 18), RED);
    ExpectColor(At(seen, 80, 45), BLACK);
}

TEST_F(DrawingTest, OverlaysLieOverEverythingAlsoWithoutACamera) {
    const auto square = Mesh::Quad({100, 100});  // virtual pixels
    Material look(Material::Kind::UI);
    Graphics::Get().AddOverlay([&](std::vector<DrawItem>& items) {
        DrawItem item;
        item.Geometry = square.get();
        item.Look = &look;
        // Centred 50 from the right and upper edges, the square covers 1820 to 1920 and 980 to
        // 1080. Seen(7.8, 4.3) reads pixel (158, 88), which is (1896, 1056) at 12 virtual pixels
        // each; Seen(7, 3) is (1800, 900), outside.
        item.World[3] = {1920 - 50, 1080 - 50, 0, 1};
        items.push_back(item);
    });
    Put({0, 0, -9}, 30, RED);
    ExpectColor(Seen(7.8f, 4.3f), WHITE, "in the upper right corner");
    ExpectColor(Seen(7, 3), RED);
    camera.SetEnabled(false);
    ExpectColor(Seen(7.8f, 4.3f), WHITE);
    ExpectColor(Seen(0, 0), BLACK);
}

TEST_F(DrawingTest, ScenesBringTheirLightFogAndSky) {
    Write("Night.material",
          R"({"shader": "Sky", "colors": {"_Top": "#0000FF", "_Horizon": "#0000FF", "_Ground": "#00FF00", "_Sun": [0, 0, 0, 0]}})");
    Write("Scenes/night.scene",
          R"({"settings": {"sky": "Night", "fog": true, "fogColor": "#FF0000", "fogStart": 0, "fogEnd": 1}, "objects": [
        {"name": "camera", "components": [{"type": "Camera", "clear": "Sky", "main": true}]},
        {"name": "wall", "position": [0, 0, 10], "components": [{"type": "MeshRenderer", "shape": "Box"}]}]})");
    Write("Scenes/odd.scene", R"({"settings": {"frog": true}, "objects": []})");
    Scenes::Get().Load("night");
    Frames(1);
    // The wall is far beyond the fog's end at 1, so nothing of its own colour is left, while the
    // sky above and below keeps its colours.
    ExpectColor(Seen(0, 0), RED, "lost in the fog");
    ExpectColor(Seen(0, 4), BLUE, "the sky");
    ExpectColor(Seen(0, -4), GREEN, "the ground");
    Scenes::Get().Load("odd");
    Frames(2);
    // The first scene had turned fog on; a scene that does not mention it must not inherit it.
    EXPECT_FALSE(Graphics::Get().Settings.Fog);
    const auto faults = TakeFaults();
    // A misspelt setting is reported once and does not keep the scene from loading.
    ASSERT_EQ(faults.size(), 1u);
    EXPECT_NE(faults[0].find("unknown field frog"), std::string::npos) << faults[0];
}

TEST_F(DrawingTest, FogThickensWithTheDistance) {
    const float half = std::log(2.0f);
    RenderSettings& scene = Graphics::Get().Settings;
    scene.Fog = true;
    scene.FogColor = RED;
    scene.FogStart = 5;
    scene.FogEnd = 15;
    Put({0, 0, 0}, 4, WHITE);
    // The densities are chosen so that each formula gives one half at distance 10. Linear: (15 -
    // 10) / (15 - 5) = 0.5. Exponential: exp(-10 * ln 2 / 10) = 0.5. Squared: the root of ln 2,
    // squared again, gives exp(-ln 2) = 0.5. White mixed half with red is (1, 0.5, 0.5).
    for (const auto& [mode, density] :
         {std::pair(FogMode::Linear, 0.0f), {FogMode::Exponential, half / 10}, {FogMode::ExponentialSquared, std::sqrt(half) / 10}}) {
        scene.FogMode = mode;
        scene.FogDensity = density;
        ExpectColor(Seen(0, 0), {1, 0.5f, 0.5f, 1}, "at half the way, in mode " + std::to_string(static_cast<int>(mode)));
    }
}

TEST_F(DrawingTest, APictureOnTheScreenHasNoMorePixelsThanTheWindowShowsOfIt) {
    const auto sizeIn = [](glm::ivec2 window) {
        Graphics::Get().SetPictureSize(window);
        const auto picture = Graphics::Get().MakePicture({960, 540});
        return glm::ivec2(picture->Width(), picture->Height());
    };
    // A window of 1280 shows 1920 virtual pixels at 2/3, so 960 by 540 shrinks to 640 by 360. At
    // 3840 the factor would be 2, but the picture does not grow beyond the size asked for.
    EXPECT_EQ(sizeIn({1280, 720}), glm::ivec2(640, 360));
    EXPECT_EQ(sizeIn({3840, 2160}), glm::ivec2(960, 540));
}

TEST_F(DrawingTest, ALowerQualityTakesFewerPixelsOfTheSameView) {
    Graphics& graphics = Graphics::Get();
    Put({0, 0, 0}, 4, RED);
    graphics.SetPictureSize({1600, 900});
    std::vector<int> heights;
    // Goes one below the lowest level on purpose: -1 counts as 0, which is why 360 stands twice in
    // the expected heights.
    for (int level = graphics.Quality(); level >= -1; --level) {
        graphics.SetQuality(level);
        Frames(1);
        const Pixels seen = graphics.ReadScreen();
        heights.push_back(seen.Height);
        EXPECT_EQ(At(seen, seen.Width / 2, seen.Height / 2), RED);
        // Layout keeps its virtual size at whatever number of pixels is drawn.
        EXPECT_EQ(graphics.ScreenSize(), Vector2(1920, 1080));
    }
    EXPECT_EQ(heights, (std::vector<int>{900, 720, 540, 360, 360}));
    graphics.SetQuality(graphics.HIGHEST_QUALITY + 5);
    EXPECT_EQ(graphics.Quality(), graphics.HIGHEST_QUALITY);
    EXPECT_EQ(graphics.ReadScreen().Height, 900);
}
