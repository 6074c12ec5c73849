// Small widgets under the finger.
#include "engine/ui/layout/ConstrainedUIElement.h"
#include "engine/ui/layout/LayoutFitters.h"
#include "engine/ui/layout/LayoutGroupExtensions.h"
#include "engine/ui/layout/UINineSlicer.h"
#include "engine/ui/particles/UIParticleEmitter.h"
#include "engine/ui/tween/TweenerComponents.h"
#include "engine/ui/widgets/AdvancedButton.h"
#include "engine/ui/widgets/Dressing.h"
#include "engine/ui/widgets/ScrollRectSnapper.h"
#include "engine/ui/widgets/SwipeDetector.h"
#include "engine/ui/widgets/TextEffects.h"
#include "platform/render/Camera.h"
#include "platform/screen/LayoutElement.h"
#include "platform/screen/ScrollView.h"
#include "support/ScreenWorld.h"

using namespace Engine;
using Platform::Object;
using Platform::Vector2;

namespace {

// Puts single widgets on a screen whose places count from the lower left corner, with y going up,
// and works them through touches and frames.
class Widgets : public ScreenWorld {
protected:
    // The widget covers x from 100 to 300 and y from 100 to 200 unless its parent shifts it. The
    // touches in the tests are chosen to begin inside that area.
    template <class T>
    T& AddTo(const std::string& name, Object* parent = nullptr) {
        return MakePicture(name, {100, 100}, {200, 100}, parent).Add<T>();
    }
};

}  // namespace

TEST_F(Widgets, AHeldButtonTellsPressAndReleaseInTurns) {
    auto& button = AddTo<AdvancedButton>("Jump");
    std::string journal;
    // The letter is copied into the handler because the parameter is gone once note returns; the
    // journal is shared by all four handlers.
    const auto note = [&](Platform::BoundEvent& event, const char* letter) { event += [&journal, letter] { journal += letter; }; };
    note(button.OnButtonDown, "d");
    note(button.OnButtonUp, "u");
    note(button.OnButtonPressed, "P");
    note(button.OnButtonReleased, "R");
    Press({200, 150});
    Release({200, 150});
    EXPECT_EQ(journal, "dPuR");
    // Two downs without an up between them: the second adds a "d" but no second "P", because the
    // button is held already. Hiding it then adds "R" without a "u".
    button.OnPointer({Platform::PointerEvent::Kind::Down});
    button.OnPointer({Platform::PointerEvent::Kind::Down});
    button.Owner().SetActive(false);
    EXPECT_EQ(journal, "dPuRdPdR") << "hidden under the finger, it is let go";
}

TEST_F(Widgets, SwipesTellTheirDirection) {
    using Direction = SwipeDetector::DraggedDirection;
    // The longer part of the way decides, so {3, -4} is down. When both are equal, as in {4, 4},
    // the vertical one wins.
    const std::pair<Vector2, Direction> cases[] = {{{5, 1}, Direction::Right},
                                                   {{-5, 1}, Direction::Left},
                                                   {{1, 5}, Direction::Up},
                                                   {{3, -4}, Direction::Down},
                                                   {{4, 4}, Direction::Up}};
    for (const auto& [way, direction] : cases) EXPECT_EQ(SwipeDetector::GetDragDirection(way), direction) << way.x << ", " << way.y;

    auto& detector = AddTo<SwipeDetector>("Card");
    detector.minDrag = 45;
    int down = 0;
    detector.SwipeDown += [&] { ++down; };
    // The first move, 15 across and 20 down, stays below the minimum of 45. The second makes it 30
    // across and 50 down, which is a swipe, and the next 80 down make another one.
    Press({200, 190});
    Move({215, 170});
    EXPECT_EQ(down, 0);
    Move({230, 140});
    EXPECT_EQ(down, 1);
    Move({230, 60});
    EXPECT_EQ(down, 2) << "a long drag swipes again";
    Release({230, 60});
    // The same kind of drag, 80 straight down, must say nothing once the detector is disabled.
    detector.SetEnabled(false);
    Press({200, 190});
    Move({200, 110});
    EXPECT_EQ(down, 2);
}

// Five pages of 1000 in a view 1000 wide leave 4000 to scroll, so page n lies at position n / 4.
class Pages : public Widgets {
protected:
    Pages() {
        Object& content = Object::MakeElement("Content", &view.Owner());
        content.Rect()->SetSize({5000, 400});
        view.content = content.Rect();
        view.horizontal = true;
        view.vertical = false;
        snapper = &view.Owner().Add<ScrollRectSnapper>();
        snapper->screens = 5;
        snapper->elasticityModifier = 100;
        // Called once the content, its size and the number of screens are in place.
        snapper->SetupSnapPoints();
        // Turning by SetHorizontalPage does not add to this list: the drag test calls GoTo(2) and
        // still expects it to be empty.
        snapper->OnPageChangeStarted += [this](int page) { started.push_back(page); };
        GoTo(0);
    }
    // Fails if the pages have not come to rest after 200 frames. The exact comparison is possible
    // because quarters have no rounding error in a float.
    void GoTo(int page) {
        snapper->SetHorizontalPage(page);
        Frames(200);
        EXPECT_FALSE(snapper->IsMoving());
        EXPECT_EQ(view.Position(0), static_cast<float>(page) / 4);
    }
    Platform::ScrollView& view = MakePicture("View", {100, 100}, {1000, 400}).Add<Platform::ScrollView>();
    ScrollRectSnapper* snapper;
    std::vector<int> started;
};

TEST_F(Pages, ADragEndsOnTheNearestPage) {
    GoTo(2);
    Press({600, 300});
    // A drag of 400 over pages 1000 wide is 0.4 of a page, so the view goes back to page 2, at
    // 0.5. Without the rest before the release, the speed of the finger could turn the page.
    for (int x = 600; x >= 200; x -= 20) Move({x, 300});
    Frames(10);  // the finger rests before it lifts
    Release({200, 300});
    Frames(200);
    EXPECT_TRUE(started.empty()) << "less than half a page";
    EXPECT_FLOAT_EQ(view.Position(0), 0.5f);
}

TEST_F(Pages, AFlickGoesOnePageFurtherAndTheLastPageHolds) {
    for (int flick = 0; flick < 6; ++flick) {
        Press({600, 300});
        // Just 160, or 0.16 of a page, but released while moving, so it turns one page. Of the six
        // flicks, four lead to pages 1 to 4 and the last two find no further page.
        for (int x = 600; x >= 440; x -= 40) Move({x, 300});
        Release({440, 300});
        Frames(200);
    }
    EXPECT_EQ(started, (std::vector<int>{1, 2, 3, 4}));
    EXPECT_FLOAT_EQ(view.Position(0), 1);
}

TEST_F(Pages, AShortDragIsNotMeasuredFromTheLastOne) {
    Press({1000, 300});
    Move({960, 300});
    Frames(10);
    Release({960, 300});
    Frames(100);
    // Measured from 960, where the first drag ended, this one would look like a sweep of nearly
    // 800 and turn a page. Measured from its own start it is 20.
    Press({200, 300});
    Move({180, 300});  // the only event of this drag, far from where the other one ended
    Release({180, 300});
    EXPECT_TRUE(started.empty());
}

TEST_F(Pages, ASecondFingerNeitherMovesNorTurnsThem) {
    for (const Vector2& second : {Vector2(50, 50), Vector2(1000, 300)}) {  // beside the pages, and on them
        Press({600, 300}, 1);
        Move({570, 300}, 1);
        const float before = view.Position(0);
        Press(second, 2);
        // The second finger moves 40 to the left, yet the position must stay where the first
        // finger left it. The first one is also lifted first, so the second is still down when the
        // drag ends.
        Move(second - Vector2(40, 0), 2);
        EXPECT_EQ(view.Position(0), before);
        Move({569, 300}, 1);
        Release({569, 300}, 1);
        Release(second, 2);
        Frames(200);
        EXPECT_TRUE(started.empty());
    }
}

TEST_F(Widgets, ATweenMayEndItsOwnObject) {
    auto& tweener = AddTo<SimpleUITweener>("Scroll");
    std::vector<float> values;
    int completed = 0;
    tweener.Tween(
        {0, 0}, {10, 0}, 0.1f, Platform::Curve({{0, 0}, {1, 1}}), [&](Vector2 value) { values.push_back(value.x); },
        [&] {
            ++completed;
            // Destroys the object from inside its own update. By then the end value 10 must have
            // been handed out, as no later frame can do it.
            tweener.Owner().Destroy();
        });
    Frames(20);
    EXPECT_EQ(completed, 1);
    EXPECT_FLOAT_EQ(values.back(), 10);
}

TEST_F(Widgets, TextEffectsAreAddedOnceAndTakenAway) {
    Object& label = Object::MakeElement("Label", screen);
    label.Add<Platform::Text>();
    auto& effect = label.Add<VornTextEffect>();
    effect.colour = VornTextEffect::Colour::Red;
    effect.shadow = true;
    // Several frames pass on purpose: an effect that added its helpers again in each update would
    // show more than five components.
    Frames(5);
    EXPECT_EQ(label.Components().size(), 5u) << "rectangle, text, effect, shadow, outline";
    EXPECT_NEAR(label.Get<Platform::Text>()->color.R, 0.792f, 1e-3f);
    effect.shadow = false;
    // Turning off the shadow takes the outline away with it, which leaves the rectangle, the text
    // and the effect.
    Frames(5);
    EXPECT_EQ(label.Components().size(), 3u);
}

TEST_F(Widgets, ParticlesComeAtTheirPaceAndAreUsedAgain) {
    auto& emitter = AddTo<UIParticleEmitter>("Sparkles");
    emitter.Looping = true;
    emitter.StartLifetimeMin = 0.5f;
    emitter.MaxParticles = 3;
    emitter.StartSpeedMin = 1;
    for (int i = 0; i < 10; ++i) {
        Frames(30);
        EXPECT_LE(emitter.ActiveParticles(), 3);
        EXPECT_GT(emitter.ActiveParticles(), 0);
    }
    // After 300 frames with short lives there are still at most three objects, so particles that
    // have ended must be taken up again instead of adding new children.
    EXPECT_LE(emitter.Owner().Children().size(), 3u);
}

TEST_F(Widgets, LengthsFollowTheScreen) {
    const std::tuple<ScaleConstraint, float> lengths[] = {
        {ScaleConstraint::ParentWidth, 400},  {ScaleConstraint::ParentHeight, 200},  {ScaleConstraint::ShortestParentEdge, 200},
        {ScaleConstraint::ScreenWidth, 1920}, {ScaleConstraint::ScreenHeight, 1080}, {ScaleConstraint::ShortestScreenEdge, 1080}};
    using namespace ScaleConstraintExtensions;
    // A fraction of 0.5 asks for half of the length that the constraint picks: 200 for the
    // parent's width, 540 for the shortest edge of the screen.
    for (const auto& [constraint, length] : lengths)
        EXPECT_EQ(GetScaleFactor(constraint, GetRelativeRect(constraint, {400, 200}), 0.5f), length / 2);

    auto& grid = AddTo<Platform::GridGroup>("Grid");
    grid.Owner().Rect()->SetSize({640, 100});
    grid.columns = 3;
    auto& setter = grid.Owner().Add<GridDimensionSetter>();
    setter.GridLayoutGroup = &grid;
    setter.scaleConstraint = ScaleConstraint::ScreenHeight;
    // The fractions are of the screen's height, so the paddings come to 20.9 and are cut to 20.
    // The cells share what is left: (640 - 2 * 20 - 2 * 10) / 3 = 193.33.
    setter.LeftPaddingFraction = setter.RightPaddingFraction = 20.9f / 1080;
    setter.SpacingXFraction = 10.0f / 1080;
    Frames(2);
    EXPECT_EQ(grid.padding.left, 20);
    EXPECT_NEAR(grid.cellSize.x, 193.33f, 0.01f);

    auto& column = AddTo<Platform::VerticalGroup>("Column");
    auto& columnSetter = column.Owner().Add<VerticalGroupDimensionSetter>();
    columnSetter.VerticalLayoutGroup = &column;
    columnSetter.scaleConstraint = ScaleConstraint::ShortestScreenEdge;
    // Both get 19.9, but the padding is a whole number and drops to 19, while the spacing keeps
    // its fraction.
    columnSetter.TopPaddingFraction = columnSetter.SpacingFraction = 19.9f / 1080;
    Frames(2);
    EXPECT_EQ(column.padding.top, 19);
    EXPECT_NEAR(column.spacing, 19.9f, 0.01f);

    auto& row = AddTo<Platform::HorizontalGroup>("Row");
    row.padding.top = 10;
    Object& card = Object::MakeElement("Card");
    // The card has no LayoutElement yet, and without one there is nowhere to store the preferred
    // size.
    EXPECT_THROW(LayoutGroupExtensions::AddChildElement(row, card), std::logic_error);
    const auto& element = card.Add<Platform::LayoutElement>();
    // The row is 100 high and its top padding takes 10, which leaves 90; the ratio of 1.5 makes
    // the width 135.
    LayoutGroupExtensions::AddChildElement(row, card, 1.5f);
    EXPECT_EQ(element.preferredHeight, 90);
    EXPECT_EQ(element.preferredWidth, 135);
}

TEST_F(Widgets, AFrameShowsWholeTilesBetweenItsCorners) {
    auto sprite = std::make_shared<Platform::Sprite>();
    sprite->Area = {{0, 0}, {32, 16}};
    Object& frame = MakePicture("Frame", {100, 100}, {1000, 500});
    auto& slicer = Object::MakeElement("Slicer", &frame).Add<UINineSlicer>();
    slicer.Owner().Rect()->SetSize({1000, 500});
    slicer.HorizontalEdgeSprite = slicer.VerticalEdgeSprite = slicer.CornerSprite = sprite;
    slicer.Setup();
    Frames(2);
    EXPECT_EQ(slicer.Owner().Children().size(), 8u);
    const Platform::RectTransform& top = *slicer.Owner().Child("Top")->Rect();
    // The pieces are centred on the frame's border, so each corner of 25 takes 12.5 from the edge
    // and 1000 - 25 = 975 remain. A tile of 32 by 16 drawn 25 high is 50 wide, and 975 / 50 = 19.5
    // is cut to 19 tiles. They are then stretched a little to fill the whole 975.
    EXPECT_EQ(top.Size(), Vector2(19 * 32, 16));
    const Platform::Rect place = top.WorldRect();
    EXPECT_NEAR(place.Size().x, 975, 0.1f);
    EXPECT_NEAR(place.Size().y, 25, 0.1f);
    EXPECT_NEAR(place.Centre().y, 600, 0.1f);
    EXPECT_EQ(slicer.Owner().Child("BottomRight")->Rect()->Size(), Vector2(25, 25));
}

TEST_F(Widgets, ALabelStaysWithinItsArea) {
    Object &walker = Object::Make("Walker"), &label = Object::Make("Label");
    walker.Transform.SetPosition({3, 1, 9});
    // The label is placed by the constructor already: (3, 1) plus the offset (1, 2) gives (4, 3),
    // and the walker's depth of 9 is not taken over.
    ConstrainedUIElement element(label, walker, {1, 2}, 0, 0, 10, 5);
    EXPECT_EQ(label.Transform.Position(), Platform::Vector3(4, 3, 0));
    walker.Transform.SetPosition({20, -7, 9});
    element.GameLateUpdate(0);
    // From (20, -7) the offset leads to (21, -5), which is held within 0 to 10 across and 0 to 5
    // up.
    EXPECT_EQ(label.Transform.Position(), Platform::Vector3(10, 0, 0));
}

TEST_F(Widgets, ACameraMeasuresInPixels) {
    const Platform::Camera& camera = Object::Make("Camera").Add<Platform::Camera>();
    camera.Owner().Add<SetScreenCameraSize>();
    // No frame passes before this check, so the size must be set while the component is being
    // added.
    EXPECT_EQ(camera.halfHeight, 270);
}
