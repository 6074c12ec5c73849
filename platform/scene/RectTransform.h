#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {

enum class Edge { Left, Right, Top, Bottom };

// The rectangle of a screen element. Per axis, its edges hang on anchors (fractions of the parent's rectangle) with an offset each.
// Values are right directly after every setter, in hidden trees, too.
class RectTransform : public Component {
public:
    Vector2 AnchorMin() const { return anchorMin; }
    Vector2 AnchorMax() const { return anchorMax; }
    void SetAnchors(Vector2 min, Vector2 max);  // keeps the offsets
    Vector2 Pivot() const { return pivot; }
    void SetPivot(Vector2 pivot);  // the rectangle moves so that the new pivot stands where the old one stood

    // The pivot's place, seen from the same point between the anchors.
    Vector2 AnchoredPosition() const { return anchored; }
    void SetAnchoredPosition(Vector2 position);

    Vector2 OffsetMin() const { return anchored - pivot * sizeDelta; }
    Vector2 OffsetMax() const { return anchored + (Vector2(1) - pivot) * sizeDelta; }
    void SetOffsets(Vector2 min, Vector2 max);

    Vector2 Size() const;
    void SetSize(Vector2 size);  // keeps anchors and pivot
    // What the size has beyond the distance of the anchors.
    Vector2 SizeDelta() const { return sizeDelta; }
    void SetSizeDelta(Vector2 delta);

    // Hangs this axis on one edge of the parent; a negative inset lies outside.
    void SetInset(Edge edge, float inset, float size);

    // The rectangle in its own space, where the pivot is (0, 0).
    Rect LocalRect() const;
    // The corners in the world: lower left, upper left, upper right, lower right. On an overlay these are virtual pixels.
    std::array<Vector3, 4> WorldCorners() const;
    Rect WorldRect() const;  // the upright rectangle round the corners

    // When above 0: the largest centred rectangle of this width / height inside the parent takes the place of the rule above.
    void SetAspectRatio(float ratio);
    float AspectRatio() const { return aspect; }

    // A canvas over the whole screen, one unit a pixel. While no rectangle lies above it, nothing moves, turns or sizes it; below
    // another one it follows the rule above. (0, 0) makes it an element like others.
    void SetScreen(Vector2 size);
    bool IsScreen() const { return screen != Vector2(0) && !ParentRect(); }

    void CopyFrom(const RectTransform& other);

    COMPONENT(RectTransform, Component)

private:
    friend class Transform;

    const RectTransform* ParentRect() const;
    Vector2 LocalPlace() const;
    void MoveTo(Vector2 place);
    void Changed();

    Vector2 anchorMin = {0.5f, 0.5f}, anchorMax = {0.5f, 0.5f}, pivot = {0.5f, 0.5f};
    Vector2 anchored = {0, 0}, sizeDelta = {100, 100};
    float aspect = 0;
    Vector2 screen = {0, 0};
};

}  // namespace Platform
