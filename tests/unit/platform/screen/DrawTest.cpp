// What reaches the renderer: opacity, order, effects and pictures.
#include "platform/render/Camera.h"
#include "platform/screen/Mask.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Shadow.h"
#include "platform/screen/Text.h"
#include "support/ScreenWorld.h"

using namespace Platform;

namespace {

// Small screens are built, the draw list is asked for, and the tests check where its quads lie,
// their tint, their order and how they are grouped. Draw() turns the list of items into single
// quads in screen positions, from the lowest to the topmost, and most checks read those. The items
// stay in the fixture, because the quads point into them and some tests count the items
// themselves. Each call to Draw() replaces them, so pointers from an earlier call must not be used
// after it.
class DrawTest : public ScreenWorld {
protected:
    struct Quad {
        Rect Place, UV;
        Color Tint;
        const DrawItem* Item;
    };
    // All that lies over the cameras, from the lowest to the topmost.
    std::vector<Quad> Draw() {
        // Empties the list of the last call, so that its items aren't counted twice.
        items.clear();
        Canvas::DrawOverlays(items);
        std::vector<Quad> quads;
        for (const DrawItem& item : items)
            for (std::uint32_t first = item.Part.First; first < item.Part.First + item.Part.Count; first += 6) {
                // A quad takes six indices, and the first and third of them name opposite corners.
                // That is enough to rebuild a straight rectangle; for a turned one the two points
                // would not give its true outline.
                const Vertex& low = item.Geometry->Vertices[item.Geometry->Indices[first]];
                const Vertex& high = item.Geometry->Vertices[item.Geometry->Indices[first + 2]];
                // The 1 in the fourth place lets the item's matrix move the point as well as turn
                // and scale it.
                const auto place = [&](const Vertex& vertex) { return Vector2(item.World * Vector4(vertex.Position, 1)); };
                quads.push_back({{place(low), place(high)}, {low.UV, high.UV}, low.Tint, &item});
            }
        return quads;
    }
    // The texture is twice as wide as the sprite, which fills its left half. A sprite of 50 by 50
    // lies in a texture of 100 by 50, so its UV runs to 0.5 across and to 1 upwards. Mixing up the
    // sprite's area with the whole texture would show in the numbers.
    std::shared_ptr<Sprite> MakeSprite(Vector2 size, Vector4 border = Vector4(0)) {
        auto sprite = std::make_shared<Sprite>();
        sprite->Texture = std::make_shared<Texture>(static_cast<int>(size.x) * 2, static_cast<int>(size.y));
        sprite->Area = {{0, 0}, size};
        sprite->Border = border;
        return sprite;
    }

    std::vector<DrawItem> items;
};

}  // namespace

TEST_F(DrawTest, OpacityHasTwoKinds) {
    Object& panel = MakePicture("Panel", {0, 0}, {100, 100});
    Object& child = MakePicture("Child", {0, 0}, {100, 100}, &panel);
    const auto alphas = [&] {
        std::vector<float> all;
        for (const Quad& quad : Draw()) all.push_back(quad.Tint.A);
        return all;
    };
    // An image's two colours are multiplied: 0.5 times 0.5 makes 0.25. The child keeps 1, as these
    // colours work on their own element, unlike the groups below.
    panel.Get<Image>()->color.A = 0.5f;
    panel.Get<Image>()->RendererColor.A = 0.5f;
    EXPECT_EQ(alphas(), (std::vector<float>{0.25f, 1})) << "not handed down";
    // Groups are handed down and multiply: the screen's 0.5 times the panel's 0.5 is 0.25. The
    // child shows 0.25, and the panel, with 0.25 of its own, 0.0625.
    screen->Add<OpacityGroup>().alpha = 0.5f;
    auto& group = panel.Add<OpacityGroup>();
    group.alpha = 0.5f;
    EXPECT_EQ(alphas(), (std::vector<float>{0.0625f, 0.25f}));
    group.ignoresParents = true;
    EXPECT_EQ(alphas(), (std::vector<float>{0.125f, 0.5f}));
    // The numbers stay the same for another reason: before, the panel's group stood alone, and now
    // the screen's group with the same 0.5 takes its place.
    group.Destroy();
    EXPECT_EQ(alphas(), (std::vector<float>{0.125f, 0.5f}));
    // The colour is cut to 1 before the group's 0.5 is applied. The other way round, an alpha of 2
    // would end as 1 and not as 0.5.
    child.Get<Image>()->color = {3, 1, 1, 2};
    EXPECT_EQ(Draw().back().Tint, (Color{1, 1, 1, 0.5f})) << "more than 1 is 1";
    EXPECT_EQ(panel.Clone(screen).Get<Image>()->RendererColor.A, 1) << "a copy of something faded can be seen";
}

TEST_F(DrawTest, ElementsOfOneLookAreDrawnTogether) {
    for (int i = 0; i < 5; ++i) MakePicture("Plain", {0, 0}, {10, 10});
    EXPECT_EQ(Draw().size(), 5u);
    EXPECT_EQ(items.size(), 1u);
    // The version tells whether the geometry was rebuilt. Drawing an unchanged screen again must
    // leave it alone.
    const std::uint32_t version = items[0].Geometry->Version();
    Draw();
    EXPECT_EQ(items[0].Geometry->Version(), version) << "nothing new for the graphics card";
    // The third of five pictures gets a material of its own. It can't share an item with the
    // others, and the order must hold, so there are now three items: two pictures, this one, and
    // the last two.
    screen->Children()[2]->Get<Image>()->material.Own().Shader = Material::Kind::Bar;
    Draw();
    EXPECT_EQ(items.size(), 3u);
    EXPECT_EQ(items[0].Look->Shader, Material::Kind::UI);
}

TEST_F(DrawTest, ImagesShowTheirSpritesInManyWays) {
    Object& object = MakePicture("Image", {0, 0}, {300, 100});
    auto& image = *object.Get<Image>();
    // Half of 300 pixels is 150; the picture is filled across and keeps its full height.
    image.fillAmount = 0.5f;
    EXPECT_EQ(Draw()[0].Place.Max, Vector2(150, 100));
    image.Sprite = MakeSprite({50, 50});
    EXPECT_EQ(Draw()[0].UV.Max, Vector2(0.25f, 1)) << "half of the sprite, which is half of its texture";
    image.fillAmount = 1;
    // A square sprite in a place of 300 by 100 becomes 100 by 100 and stands in the middle, so it
    // begins at 100.
    image.preserveAspect = true;
    EXPECT_EQ(Draw()[0].Place.Min, Vector2(100, 0));
    image.preserveAspect = false;
    // Tiles of 50 by 50 fill 300 by 100 with six across and two upwards, which makes twelve quads.
    image.tiled = true;
    EXPECT_EQ(Draw().size(), 12u);
    image.tiled = false;
    // Borders cut the picture into nine parts, and the fifth is the middle. It lies 10 in from the
    // sides and 20 in from top and bottom: 10 to 290 by 20 to 80.
    image.Sprite = MakeSprite({50, 50}, {10, 20, 10, 20});
    const auto quads = Draw();
    ASSERT_EQ(quads.size(), 9u);
    EXPECT_EQ(quads[4].Place.Min, Vector2(10, 20));
    EXPECT_EQ(quads[4].Place.Max, Vector2(290, 80));
    // The lower and upper borders want 200 pixels where there are 100, so both are halved to 50.
    image.Sprite = MakeSprite({50, 50}, {10, 100, 10, 100});
    EXPECT_NEAR(Draw()[0].Place.Max.y, 50, 0.01) << "borders that don't fit shrink";
}

TEST_F(DrawTest, ButtonsAnswerAtOnceInTheirLook) {
    Button& button = MakeButton("Button", {0, 100}, {100, 100});
    // The icon's place counts from the button's corner, so it rests at 110 on the screen. Pressed,
    // the button and its icon go down by 6 together, and the icon takes on the tint too.
    MakePicture("Icon", {10, 10}, {10, 10}, &button.Owner());
    Press({50, 150});
    auto quads = Draw();
    EXPECT_EQ(quads[0].Place.Min.y, 94);
    EXPECT_EQ(quads[1].Place.Min.y, 104);
    EXPECT_EQ(quads[1].Tint, button.pressedTint);
    Release({50, 150});
    // Gives the button time to come back to its place before it is measured at rest.
    Frames(10);
    EXPECT_EQ(Draw()[0].Place.Min.y, 100);

    // With a sprite for the pressed state the button's own picture stays at 100. What lies on the
    // button still goes down, so the icon is at 104 again.
    button.pressedSprite = MakeSprite({10, 10});
    Press({50, 150});
    quads = Draw();
    EXPECT_EQ(quads[0].Item->Picture, button.pressedSprite->Texture.get());
    EXPECT_EQ(quads[0].Place.Min.y, 100) << "the sprite shows it";
    EXPECT_EQ(quads[1].Place.Min.y, 104);
    Release({50, 150});
    Frames(10);
    button.interactable = false;
    EXPECT_EQ(Draw()[0].Tint, button.disabledTint);
}

TEST_F(DrawTest, ShadowsAndOutlinesLieBeneath) {
    Object& object = MakePicture("Image", {0, 0}, {100, 100});
    object.Get<Image>()->color.A = 0.5f;
    auto& shadow = object.Add<Shadow>();
    shadow.offset = {4, -4};
    // The shadow comes first in the list and therefore lies under its picture. Its alpha of 0.25
    // is half of the picture's 0.5.
    const auto quads = Draw();
    ASSERT_EQ(quads.size(), 2u);
    EXPECT_EQ(quads[0].Place.Min, Vector2(4, -4));
    EXPECT_EQ(quads[0].Tint, (Color{0, 0, 0, 0.25f})) << "fades with its element";
    shadow.SetEnabled(false);
    EXPECT_EQ(Draw().size(), 1u);
    // The outline draws eight copies around the picture, which makes nine quads with the picture
    // itself. The shadow is switched off and adds none.
    object.Add<Outline>();
    EXPECT_EQ(Draw().size(), 9u);
}

// On the screen the panel covers 100 to 300 both ways, and the inner mask 200 to 400 across at the
// same height. What both let through is 200 to 300 across and 100 to 300 upwards, a clip of 100 by
// 200.
TEST_F(DrawTest, MasksCutAndLeaveOutWhatIsFarOff) {
    Object& panel = MakePicture("Panel", {100, 100}, {200, 200});
    panel.Add<Mask>();
    Object& inner = MakePicture("Inner", {100, 0}, {200, 200}, &panel);
    inner.Add<Mask>();
    MakePicture("Half", {0, 0}, {200, 200}, &inner);
    // Lies at 1200 on the screen, outside of both masks, so it gives no quad at all and three are
    // left.
    MakePicture("Away", {1000, 0}, {100, 100}, &inner);
    const auto quads = Draw();
    ASSERT_EQ(quads.size(), 3u);
    EXPECT_EQ(quads[0].Item->Clips[0], nullptr);
    // A reference into the items of the last Draw(), good until the next call replaces them.
    const auto& clips = quads[2].Item->Clips;
    ASSERT_NE(clips[0], nullptr);
    EXPECT_EQ(clips[1], nullptr) << "two straight masks are one";
    EXPECT_EQ(clips[0]->Area.Size(), Vector2(100, 200));
    // A turned mask and a straight one don't overlap in a straight rectangle, so they can't be
    // joined and the second clip is used.
    inner.Transform.SetLocalEuler({0, 0, 10});
    EXPECT_NE(Draw()[2].Item->Clips[1], nullptr);
}

TEST_F(DrawTest, CanvasesOfACameraLieBelowAndGoWithIt) {
    MakePicture("Over", {0, 0}, {10, 10});
    auto& camera = Object::Make("Camera").Add<Camera>();
    Canvas& canvas = MakeCanvas("OfCamera");
    // A high order doesn't lift a camera's canvas over the overlays: its quad still comes first in
    // the list, beneath the picture of the other canvas.
    canvas.sortingOrder = 12;
    canvas.SetMode(Canvas::Space::Camera);
    MakePicture("Below", {0, 0}, {20, 20}, &canvas.Owner());
    // The canvas has no camera yet and isn't drawn, so the one quad is that of the overlay.
    EXPECT_EQ(Draw().size(), 1u);
    canvas.camera = &camera;
    const auto quads = Draw();
    ASSERT_EQ(quads.size(), 2u);
    EXPECT_EQ(quads[0].Place.Size(), Vector2(20, 20));
    camera.SetEnabled(false);
    EXPECT_EQ(Draw().size(), 1u);
}

TEST_F(DrawTest, LettersStandInTheirLabel) {
    Object& object = MakePicture("Label", {100, 100}, {400, 100});
    // Without its image the object draws just its letters, one quad for each of the two.
    object.Get<Image>()->Destroy();
    auto& text = object.Add<Text>();
    text.text = "Hi";
    text.alignment = TextAlignment::LowerLeft;
    const auto quads = Draw();
    ASSERT_EQ(quads.size(), 2u);
    // The label's lower left corner is at 100, 100. The rectangle allows for 10 pixels around it,
    // as a letter's quad may reach over the edge of its label.
    EXPECT_TRUE((Rect{{90, 90}, {200, 160}}.Contains(quads[0].Place.Centre())));
    EXPECT_LT(quads[0].Place.Centre().x, quads[1].Place.Centre().x);
    // The letters now grow to fit the label, up to the largest size allowed.
    text.bestFit = true;
    text.maxSize = 70;
    EXPECT_GT(Draw()[0].Place.Size().y, quads[0].Place.Size().y * 1.5f);
}
