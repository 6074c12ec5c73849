// Where elements lie: groups, fitted sizes, and what is known before a screen is shown.
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/AspectRatio.h"
#include "platform/screen/LayoutElement.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/SizeFitter.h"
#include "platform/screen/Text.h"
#include "support/ScreenWorld.h"

using namespace Platform;

namespace {

// Rows, columns, grids and fitted texts are built, and the tests compare the places and sizes of
// their elements with numbers worked out by hand. A group moves its children during a frame, so
// those tests let one frame pass before they look. The sizes of canvases and anchored elements are
// known without any frame, even while hidden. The last tests write template files and check where
// the objects made from them lie. Positions count from the lower left corner, so columns and grids
// fill downwards from the upper edge.
class LayoutTest : public ScreenWorld {
protected:
    template <class Group>
    Group& MakeGroup(Vector2 size) {
        return MakePicture("Group", {0, 0}, size).template Add<Group>();
    }
    // Children begin far from where a group would put them, so one that wasn't placed can't pass
    // by chance.
    Object& MakeChild(LayoutGroup& group, Vector2 size) { return MakePicture("Child", {700, 700}, size, &group.Owner()); }
    // Adds the error of the corner to that of the size, so both have to be right within a
    // hundredth of a pixel together. The place found is printed on failure.
    void ExpectPlace(const Object& object, Vector2 min, Vector2 size) {
        const Rect place = object.Rect()->WorldRect();
        EXPECT_NEAR(glm::distance(place.Min, min) + glm::distance(place.Size(), size), 0, 0.01)
            << place.Min.x << " " << place.Min.y << ", " << place.Size().x << " " << place.Size().y;
    }
};

}  // namespace

TEST_F(LayoutTest, GroupsPlaceTheirShownChildren) {
    auto& row = MakeGroup<HorizontalGroup>({1000, 200});
    // The order is left, right, top, bottom. The first child begins at 10 and, hanging from the
    // top, at 200 - 30 - 50 = 120.
    row.padding = {10, 20, 30, 40};
    row.spacing = 5;
    Object& first = MakeChild(row, {100, 50});
    Object& hidden = MakeChild(row, {100, 50});
    hidden.SetActive(false);
    Object& gone = MakeChild(row, {100, 50});
    Object& second = MakeChild(row, {100, 50});
    // This wish for 300 wins over the element's own width of 100.
    second.Add<LayoutElement>().preferredWidth = 300;
    gone.Destroy();
    ExpectPlace(first, {700, 700}, {100, 50});
    Frames(1);
    ExpectPlace(first, {10, 120}, {100, 50});
    // 10 + 100 + 5 is 115. The hidden and the destroyed child between them take neither room nor
    // spacing.
    ExpectPlace(second, {115, 120}, {300, 50});
    EXPECT_EQ(row.Preferred(0), 10 + 100 + 5 + 300 + 20);
    EXPECT_EQ(row.Preferred(1), 30 + 50 + 40);

    // In the lower right corner the last child ends 20 before the edge: 1000 - 20 - 300 = 680, and
    // it stands 40 above the bottom.
    row.alignment = TextAlignment::LowerRight;
    Frames(1);
    ExpectPlace(second, {680, 40}, {300, 50});
    // A group that is switched off leaves its children where they are, whatever is changed on it.
    row.SetEnabled(false);
    row.alignment = TextAlignment::UpperLeft;
    Frames(1);
    ExpectPlace(second, {680, 40}, {300, 50});
}

TEST_F(LayoutTest, NestedGroupsGrowWithTheirContentInOneFrame) {
    auto& column = MakeGroup<VerticalGroup>({600, 1000});
    // The inner group starts at 1 by 1 and has to take its size from its children before the outer
    // one places it. It becomes 300 wide, as its widest child, and 50 + 10 + 70 = 130 high. One
    // frame must do for both.
    auto& inner = MakeChild(column, {1, 1}).Add<VerticalGroup>();
    inner.spacing = 10;
    MakeChild(inner, {200, 50});
    MakeChild(inner, {300, 70});
    Object& last = MakeChild(column, {100, 100});
    Frames(1);
    ExpectPlace(inner.Owner(), {0, 870}, {300, 130});
    ExpectPlace(last, {0, 770}, {100, 100});
}

TEST_F(LayoutTest, GridsFillRowByRow) {
    auto& grid = MakeGroup<GridGroup>({500, 500});
    grid.cellSize = {100, 50};
    grid.spacing = {10, 20};
    grid.columns = 3;
    for (int i = 0; i < 4; ++i) MakeChild(grid, {1, 1});
    Frames(1);
    // The third cell begins at 2 * (100 + 10) = 220. The fourth starts a second row, whose lower
    // edge is at 500 - 50 - 20 - 50 = 380.
    ExpectPlace(*grid.Owner().Children()[2], {220, 450}, {100, 50});
    ExpectPlace(*grid.Owner().Children()[3], {0, 380}, {100, 50});
    // Three cells with two gaps across, 300 + 20, and two rows with one gap, 100 + 20.
    EXPECT_EQ(grid.Preferred(0), 320);
    EXPECT_EQ(grid.Preferred(1), 120);
}

TEST_F(LayoutTest, ParagraphsPushWhatFollows) {
    auto& column = MakeGroup<VerticalGroup>({400, 1000});
    Object& paragraph = Object::MakeElement("Paragraph", &column.Owner());
    auto& text = paragraph.Add<Text>();
    text.text = "Peter and Andrew were fishing when Jesus called them to follow him.";
    // The fitter sets the height alone. The width comes from the layout element, and the text must
    // be broken at that width before its height is known.
    paragraph.Add<SizeFitter>().horizontal = false;
    paragraph.Add<LayoutElement>().preferredWidth = 400;
    Object& next = MakeChild(column, {400, 100});
    Frames(1);
    const float height = paragraph.Rect()->Size().y;
    TextStyle style;
    EXPECT_EQ(height, MeasureText(text.text, style, 400));
    EXPECT_GT(text.Layout().Lines, 2);
    // The next element hangs right below the paragraph: 1000 less the paragraph's height less its
    // own 100.
    ExpectPlace(next, {0, 900 - height}, {400, 100});
    text.text = "Short.";
    Frames(1);
    EXPECT_LT(paragraph.Rect()->Size().y, height / 2);
}

TEST_F(LayoutTest, HiddenScreensAreMeasuredBeforeTheyAreShown) {
    Object& holder = Object::Make("CanvasParent");
    // The parent is hidden and no frame passes in this test, so the sizes have to be right as soon
    // as they are asked for.
    holder.SetActive(false);
    Canvas& canvas = MakeCanvas("Canvas", &holder);
    EXPECT_EQ(canvas.Owner().Rect()->Size(), Vector2(1920, 1080));
    EXPECT_EQ(canvas.Owner().Transform.Position(), Vector3(960, 540, 0));
    Object& half = Object::MakeElement("Half", &canvas.Owner());
    half.Rect()->SetAnchors({0, 0}, {0.5f, 1});
    half.Rect()->SetOffsets({0, 0}, {0, 0});
    Object& square = Object::MakeElement("Square", &half);
    // The half is 960 by 1080. A square fits in with 960 a side, which leaves 60 below and above.
    square.Add<AspectRatio>().SetRatio(1);
    ExpectPlace(square, {0, 60}, {960, 960});
    auto& text = Object::MakeElement("Text", &half).Add<Text>();
    text.text = "one\ntwo";
    EXPECT_EQ(text.PreferredHeight(), 2 * 34 * TextStyle::LINE_HEIGHT);

    // Whatever is done to a root canvas, it stays on the screen.
    canvas.Owner().Transform.SetLocalPosition({0, 0, 0});
    canvas.Owner().Rect()->SetSize({1920, 1080});
    ExpectPlace(half, {0, 0}, {960, 1080});
    // In the world the canvas can be moved freely, and it keeps the size that it had on the
    // screen.
    canvas.SetMode(Canvas::Space::World);
    canvas.Owner().Transform.SetPosition({1, 2, 3});
    EXPECT_EQ(canvas.Owner().Transform.Position(), Vector3(1, 2, 3));
    EXPECT_EQ(canvas.Owner().Rect()->Size(), Vector2(1920, 1080));
}

TEST_F(LayoutTest, WorldCanvasesStandWhereTheirFileSays) {
    Write("Sign.template",
          R"({"name": "Sign", "components": [{"type": "Canvas", "mode": "World"}], "position": [1, 2, 3], "rect": {"size": [400, 300]}})");
    // With its mode in the file, the canvas keeps the position and size given there and isn't
    // stretched over the screen.
    Object& sign = Resources::Get().Load<Template>("Sign")->Instantiate();
    EXPECT_EQ(sign.Transform.Position(), Vector3(1, 2, 3));
    EXPECT_EQ(sign.Rect()->Size(), Vector2(400, 300));
}

TEST_F(LayoutTest, CanvasFilesNeedNoRectangles) {
    Write("Menu.template", R"({"name": "Menu", "components": ["Canvas", "InputReceiver"], "children": [
        {"name": "Back", "components": ["Image", "Button"], "rect": {"anchor": [0, 0, 1, 1], "inset": [10, 20, 30, 40]}},
        {"name": "Icon", "components": [{"type": "Image", "color": "#FF0000"}]}]})");
    Object& made = Resources::Get().Load<Template>("Menu")->Instantiate();
    // The inset is left, bottom, right, top: 1920 - 10 - 30 = 1880 wide and 1080 - 20 - 40 = 1020
    // high.
    ExpectPlace(*made.Child("Back"), {10, 20}, {1880, 1020});
    // Without a rectangle in the file an element is 100 by 100 and stands in the middle of its
    // parent, so its corner is at 960 - 50 and 540 - 50.
    ExpectPlace(*made.Child("Icon"), {910, 490}, {100, 100});
    EXPECT_EQ(Hands::TopAt({960, 540}), made.Child("Icon"));
}
