/*
 * Adjusts padding, spacing, cell sizes, anchors and text sizes to the screen or to a parent's
 * rectangle. One group of components works out lengths from fractions, a second multiplies drawn
 * lengths by the ratio of the real screen to the original one, and the rest set sizes, texts and
 * tiles. Those that scale drawn values overwrite them in place, so a second run would scale them
 * again.
 */
#include "engine/ui/layout/LayoutFitters.h"

#include <cmath>

#include "platform/render/Graphics.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutElement.h"

namespace Engine {

REGISTER_COMPONENT(FractionalLayoutGroupPadder)
REGISTER_COMPONENT(AbstractDimensionSetter)
REGISTER_COMPONENT(GridDimensionSetter)
REGISTER_COMPONENT(VerticalGroupDimensionSetter)
REGISTER_COMPONENT(GridLayoutScaler)
REGISTER_COMPONENT(LayoutGroupScaler)
REGISTER_COMPONENT(LayoutElementScaler)
REGISTER_COMPONENT(UniformPadder)
REGISTER_COMPONENT(SizeSnapper)
REGISTER_COMPONENT(PostListFitter)
REGISTER_COMPONENT(TextSizeClamper)
REGISTER_COMPONENT(DynamicScalingText)
REGISTER_COMPONENT(TiledImageScaler)

using Platform::RectTransform;
using Platform::Vector2;
using namespace ScaleConstraintExtensions;

namespace {

Vector2 ScreenSize() {
    return Platform::Graphics::Get().ScreenSize();
}
// Needs a parent that has a rectangle.
Vector2 ParentSize(const Platform::Component& component) {
    return component.Owner().Parent()->Rect()->Size();
}
// The second argument is the rectangle that counts as the parent: FractionalLayoutGroupPadder
// passes its own, the other callers that of the real parent.
float Part(ScaleConstraint constraint, Vector2 parent, float fraction) {
    return GetScaleFactor(constraint, GetRelativeRect(constraint, parent), fraction);
}
int ToEven(float value) {
    return static_cast<int>(std::nearbyint(value));
}  // halves go to the even neighbour

void Clamp(Platform::Text& label, float part) {
    // Parts above 1 count as 1. A part of 0.05 on a screen 1080 high allows a size of 54. Labels
    // without best fit keep their size.
    if (label.bestFit) label.maxSize = static_cast<int>(std::min(part, 1.0f) * ScreenSize().y);
}

}  // namespace

// --- Fractions ---

void FractionalLayoutGroupPadder::OnStart() {
    StartRoutine([this] { return ApplyWhenLaidOut(); });
}

Platform::Routine FractionalLayoutGroupPadder::ApplyWhenLaidOut() {
    // Waits for at least one end of frame and then until the layout has given a width, since
    // fractions of an empty rectangle would be useless.
    do co_await Platform::EndOfFrame();
    while (Owner().Rect()->Size().x <= 0);
    const auto part = [this](float fraction) { return static_cast<int>(Part(scaleConstraint, Owner().Rect()->Size(), fraction)); };
    auto* group = Owner().Get<Platform::LinearGroup>();
    if (!group) co_return;
    group->padding = {part(paddingLeftFraction), part(paddingRightFraction), part(paddingTopFraction), part(paddingBottomFraction)};
    group->spacing = static_cast<float>(part(spacingFraction));
}

// Asks for the whole length with a fraction of 1; the setters multiply it by their own fractions.
float AbstractDimensionSetter::GetConstrainedLength() const {
    return Part(scaleConstraint, ParentSize(*this), 1);
}

void AbstractDimensionSetter::SetPadding(Platform::LayoutGroup& group) const {
    const float length = GetConstrainedLength();
    // Padding is in whole units and the rest is cut off: 0.1 of 333 gives 33.
    const auto part = [length](float fraction) { return static_cast<int>(length * fraction); };
    group.padding = {part(LeftPaddingFraction), part(RightPaddingFraction), part(TopPaddingFraction), part(BottomPaddingFraction)};
}

void GridDimensionSetter::OnStart() {
    Platform::GridGroup& grid = *GridLayoutGroup;
    SetPadding(grid);
    grid.spacing = GetConstrainedLength() * Vector2(SpacingXFraction, SpacingYFraction);
    const auto columns = static_cast<float>(grid.columns);
    // Padding and spacing have to be set before this, as they are taken off the width. At a width
    // of 1000 with 3 columns, a spacing of 20 and 40 of padding in all, a cell is (1000 - 40 - 40)
    // / 3, about 306.7 wide. The column count must not be 0.
    grid.cellSize.x = (grid.Owner().Rect()->Size().x - grid.spacing.x * (columns - 1) - static_cast<float>(grid.padding.Both(0))) / columns;
}

void VerticalGroupDimensionSetter::OnStart() {
    SetPadding(*VerticalLayoutGroup);
    VerticalLayoutGroup->spacing = GetConstrainedLength() * SpacingFraction;
}

// --- From another screen ---

void GridLayoutScaler::OnCreated() {
    auto& grid = *Owner().Get<Platform::GridGroup>();
    // Keeps the drawn cell size, as its shape is needed after the cell has been scaled. On a
    // screen 1.25 times as wide and equally high, a cell of 200 by 100 becomes 250 by 100, then
    // 250 by 125 if the width leads or 200 by 100 if the height does.
    const Vector2 factor = ScreenSize() / originalScreenResolution, drawn = grid.cellSize;
    grid.cellSize = drawn * factor;
    if (aspectFitterType == AspectRatioFitterType::WidthControlsHeight) grid.cellSize.y = grid.cellSize.x * drawn.y / drawn.x;
    if (aspectFitterType == AspectRatioFitterType::HeightControlsWidth) grid.cellSize.x = grid.cellSize.y * drawn.x / drawn.y;
    grid.spacing *= factor;
}

void LayoutGroupScaler::OnCreated() {
    auto& group = *Owner().Get<Platform::LinearGroup>();
    const Vector2 factor = ScreenSize() / originalScreenResolution;
    const auto scaled = [&](int length, int axis) { return ToEven(static_cast<float>(length) * factor[axis]); };
    const Platform::LayoutGroup::Padding drawn = group.padding;
    group.padding = {scaled(drawn.left, 0), scaled(drawn.right, 0), scaled(drawn.top, 1), scaled(drawn.bottom, 1)};
    group.spacing *= factor.x;
}

void LayoutElementScaler::OnCreated() {
    auto& element = *Owner().Get<Platform::LayoutElement>();
    const Vector2 factor = ScreenSize() / originalScreenResolution;
    // The offset is added after scaling, so it is in units of the real screen: 300 at a factor of
    // 1.25 with an offset of 10 gives 385.
    element.preferredWidth = element.preferredWidth * factor.x + offset.x;
    element.preferredHeight = element.preferredHeight * factor.y + offset.y;
}

// --- Sizes ---

void UniformPadder::OnStart() {
    StartRoutine([this] { return ApplyWhenLaidOut(); });
}

Platform::Routine UniformPadder::ApplyWhenLaidOut() {
    do co_await Platform::EndOfFrame();
    while (ParentSize(*this).x <= 0);
    // Anchors are fractions of the parent, so the length is divided by its size on each axis. A
    // length of 50 on a parent of 1000 by 500 gives 0.05 and 0.1, which is the same distance at
    // every edge.
    const Vector2 beyond = Part(scaleConstraint, ParentSize(*this), scaleFraction) / ParentSize(*this);
    Owner().Rect()->SetAnchors(-beyond, Vector2(1) + beyond);
}

void SizeSnapper::OnStart() {
    if (Owner().Rect()->SizeDelta() == Vector2(0)) throw std::logic_error("objects with size snapper must not use custom anchors");
}

void SizeSnapper::OnFrame() {
    const Vector2 multiple(widthMultiple, heightMultiple);
    // A parent of 1050 by 730 with multiples of 100 and fractions of 1 gives 1000 by 700. Less
    // than one multiple gives 0, and the multiples themselves must not be 0.
    Owner().Rect()->SetSizeDelta(multiple * glm::trunc(ParentSize(*this) * Vector2(widthFraction, heightFraction) / multiple));
}

void PostListFitter::UpdateHeight() {
    auto& element = *Owner().Get<Platform::LayoutElement>();
    const bool isEmpty = LeftPosts->Owner().Children().empty();
    element.preferredHeight = isEmpty ? 0 : std::max(LeftPosts->Preferred(1), RightPosts->Preferred(1));
}

// --- Texts ---

void TextSizeClamper::SetMaxTextSizePercantage(float part) {
    maxTextSizePercentage = part;
    SetSize();
}

void TextSizeClamper::SetSize() {
    if (auto* label = Owner().Get<Platform::Text>()) Clamp(*label, maxTextSizePercentage);
}

void DynamicScalingText::SetMaxTextSizePercantage(float part) {
    maxTextSizePercentage = part;
    // Here the component is itself the label, so no lookup is needed.
    Clamp(*this, part);
}

// --- Tiles ---

void TiledImageScaler::OnStart() {
    const auto* image = Owner().Get<Platform::Image>();
    if (!image || !image->Sprite) return;
    const int across = isVertical ? 0 : 1, along = 1 - across;
    RectTransform& rect = *Owner().Rect();
    // The sprite is scaled to fit the short side, and the rectangle is widened first so that it
    // still fills the element after scaling. An element filling a parent of 600 by 50 with a
    // sprite of 100 by 100 gets a scale of 0.5 and a margin of (1200 - 600) / 2 / 600 = 0.5. Its
    // anchors then run from -0.5 to 1.5, making it 1200 by 100, which the scale brings back to 600
    // by 50.
    const float scale = rect.Size()[across] / image->Sprite->Area.Size()[across];
    const float beyond = (rect.Size()[along] / scale - rect.Size()[along]) / 2 / ParentSize(*this)[along];
    rect.SetAnchors(rect.AnchorMin() - beyond, rect.AnchorMax() + beyond);
    Owner().Transform.SetLocalScale(Platform::Vector3(scale));
}

}  // namespace Engine
