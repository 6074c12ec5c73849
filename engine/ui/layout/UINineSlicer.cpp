/*
 * Builds a frame from separate child elements and fits each to its parent's size. UINineSlicer
 * replaces the children by name and gives each a picture, a turn or mirroring and two end points.
 * Each child's BorderStrip waits for the end of the frame, then works out its rectangle from those
 * ends and the thickness. The sign of the scale set by the slicer outlives that step, while its
 * size is overwritten.
 */
#include "engine/ui/layout/UINineSlicer.h"

#include <boost/describe/enum_to_string.hpp>

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"

namespace Engine {

REGISTER_COMPONENT(BorderStrip)
REGISTER_COMPONENT(UINineSlicer)

using Platform::Object;
using Platform::Vector2;

// --- BorderStrip ---

void BorderStrip::OnStart() {
    // Hidden until Setup has run, so that the piece is not seen at a provisional size and place.
    Owner().Get<Platform::Image>()->SetEnabled(false);
    StartRoutine([this] { return SetupLater(); });
}

Platform::Routine BorderStrip::SetupLater() {
    // Setup divides up the parent's size, which has to be settled first.
    co_await Platform::EndOfFrame();
    Setup();
    Owner().Get<Platform::Image>()->SetEnabled(true);
}

void BorderStrip::Setup() {
    const Vector2 parent = Owner().Parent()->Rect()->Size(), way = endFraction - startFraction;
    const Vector2 start = parent * startFraction, end = parent * endFraction, middle = (start + end) / 2.0f;
    const bool isAboutParent = scaleConstraint == ScaleConstraint::ParentWidth || scaleConstraint == ScaleConstraint::ParentHeight;
    // The screen kinds fall back to the shortest parent edge, since only the parent's size is
    // passed in. A parent of 400 by 200 with a fraction of 0.05 gives a thickness of 10.
    const float thickness = ScaleConstraintExtensions::GetScaleFactor(isAboutParent ? scaleConstraint : ScaleConstraint::ShortestParentEdge,
                                                                      parent, borderFraction);

    // A corner is a square of the frame's thickness, centred on its point, so half of it lies
    // beyond the point on each axis.
    if (way == Vector2(0)) return Place(middle - thickness / 2, middle + thickness / 2);
    // The middle begins where the edges end: they reach half a thickness inwards from their line.
    if (way.x > 0 && way.y > 0) return Place(start + thickness / 2, end - thickness / 2);

    // A strip: whole tiles, stretched a little so that they end where it does.
    const int along = way.y <= 0 ? 0 : 1, across = 1 - along;
    const Vector2 picture = Owner().Get<Platform::Image>()->Sprite->Area.Size();
    // Each corner covers half a thickness of the strip's line, which makes one whole thickness for
    // both ends.
    const float length = std::abs(end[along] - start[along]) - (applyCornerOffset ? thickness : 0);
    if (length <= 0) return Owner().Rect()->SetAnchors({0, 0}, {0, 0});
    // The rectangle is measured in the picture's own units and scaled down afterwards. With a
    // length of 200, a thickness of 10 and a picture 48 along and 16 across, size is 0.625 and a
    // tile 30. Six tiles fit, the rectangle is 288 long, and a scale of about 0.694 brings it to
    // 200.
    const float size = thickness / picture[across], tile = picture[along] * size;
    const float tiles = std::max(1.0f, std::floor(length / tile));
    Vector2 half, scale;
    half[along] = picture[along] * tiles / 2;
    half[across] = (std::abs(end[across] - start[across]) + picture[across]) / 2;
    scale[along] = size * length / (tile * tiles);
    scale[across] = size;
    Place(middle - half, middle + half, scale);
}

void BorderStrip::Place(Vector2 low, Vector2 high, Vector2 scale) {
    Platform::RectTransform& rect = *Owner().Rect();
    rect.SetPivot({0.5f, 0.5f});
    rect.SetAnchors({0, 0}, {0, 0});
    rect.SetOffsets(low, high);
    const Platform::Vector3 before = Owner().Transform.LocalScale();  // a mirrored piece stays mirrored
    Owner().Transform.SetLocalScale({std::copysign(scale.x, before.x), std::copysign(scale.y, before.y), 1});
}

// --- UINineSlicer ---

void UINineSlicer::Setup() {
    using enum NineSliceSlot;
    // An old centre is removed even when addCentre is off, so a repeated Setup follows the current
    // setting.
    for (const NineSliceSlot slot : {TopLeft, Top, TopRight, Left, Right, BottomLeft, Bottom, BottomRight, Centre}) {
        if (Object* old = Owner().Child(boost::describe::enum_to_string(slot, ""))) old->Destroy();
        if (slot != Centre || addCentre) CreatePanel(slot);
    }
}

void UINineSlicer::CreatePanel(NineSliceSlot slot) {
    // Offsets count inwards from their own side, with y rising from the bottom: an offsetTop of
    // 0.1 puts top at 0.9.
    const float left = offsetLeft, right = 1 - offsetRight, bottom = ofsetBottom, top = 1 - offsetTop;
    struct Piece {
        const std::shared_ptr<Platform::Sprite>& Sprite;
        Vector2 Start, End;
        Vector2 Scale = {1, 1};
        float Turn = 0;  // degrees
    };
    // The corner picture is drawn for the top left, the edges for the top and the left; the other
    // sides turn or mirror them.
    const Piece pieces[] = {{CornerSprite, {left, top}, {left, top}},  // in the order of the slots
                            {HorizontalEdgeSprite, {left, top}, {right, top}},
                            {CornerSprite, {right, top}, {right, top}, {1, 1}, -90},
                            {VerticalEdgeSprite, {left, bottom}, {left, top}},
                            {CentreSprite, {left, bottom}, {right, top}},
                            {VerticalEdgeSprite, {right, bottom}, {right, top}, {-1, 1}},
                            {CornerSprite, {left, bottom}, {left, bottom}, {1, 1}, 90},
                            {HorizontalEdgeSprite, {left, bottom}, {right, bottom}, {1, -1}},
                            {CornerSprite, {right, bottom}, {right, bottom}, {1, 1}, 180}};
    const Piece& piece = pieces[static_cast<int>(slot)];
    Object& made = Object::MakeElement(boost::describe::enum_to_string(slot, ""), &Owner());
    auto& image = made.Add<Platform::Image>();
    image.Sprite = piece.Sprite;
    // Compares the addresses of the fields, not the pictures: an edge is tiled even if it shares
    // its sprite with the corners.
    image.tiled = &piece.Sprite != &CornerSprite;
    made.Transform.SetLocalScale(Platform::Vector3(piece.Scale, 1));
    made.Transform.SetEuler({0, 0, piece.Turn});
    auto& strip = made.Add<BorderStrip>();
    // Can be filled in after Add, because the strip reads them only after its wait.
    strip.startFraction = piece.Start;
    strip.endFraction = piece.End;
    strip.borderFraction = borderSizeFraction;
    strip.scaleConstraint = scaleConstraint;
}

}  // namespace Engine
