#include "platform/scene/RectTransform.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(RectTransform)

const RectTransform* RectTransform::ParentRect() const {
    return Owner().Parent() ? Owner().Parent()->Rect() : nullptr;
}

void RectTransform::Changed() {
    Owner().Transform.Changed();
}

Vector2 RectTransform::Size() const {
    if (IsScreen()) return screen;
    const RectTransform* parent = ParentRect();
    if (aspect > 0 && parent) {
        const Vector2 room = parent->Size();
        return room.x > room.y * aspect ? Vector2(room.y * aspect, room.y) : Vector2(room.x, room.x / aspect);
    }
    const Vector2 part = anchorMax - anchorMin;
    if (!parent || part == Vector2(0)) return sizeDelta;
    return sizeDelta + part * parent->Size();
}

// The pivot's place in the parent's space.
Vector2 RectTransform::LocalPlace() const {
    if (IsScreen()) return pivot * screen;
    const RectTransform* parent = ParentRect();
    if (!parent) return anchored;
    const Vector2 room = parent->Size();
    if (aspect > 0) return (Vector2(0.5f) - parent->pivot) * room + (pivot - Vector2(0.5f)) * Size();
    return (anchorMin + (anchorMax - anchorMin) * pivot - parent->pivot) * room + anchored;
}

void RectTransform::MoveTo(Vector2 place) {
    anchored += place - LocalPlace();
}

void RectTransform::SetAnchors(Vector2 min, Vector2 max) {
    anchorMin = min;
    anchorMax = max;
    Changed();
}

void RectTransform::SetPivot(Vector2 value) {
    pivot = value;
    Changed();
}

void RectTransform::SetAnchoredPosition(Vector2 position) {
    anchored = position;
    Changed();
}

void RectTransform::SetOffsets(Vector2 min, Vector2 max) {
    sizeDelta = max - min;
    anchored = min + pivot * sizeDelta;
    Changed();
}

void RectTransform::SetSize(Vector2 size) {
    const Vector2 change = size - Size();
    if (change == Vector2(0)) return;
    sizeDelta += change;
    Changed();
}

void RectTransform::SetSizeDelta(Vector2 delta) {
    sizeDelta = delta;
    Changed();
}

void RectTransform::SetInset(Edge edge, float inset, float size) {
    const int axis = edge == Edge::Left || edge == Edge::Right ? 0 : 1;
    const bool high = edge == Edge::Right || edge == Edge::Top;
    const float anchor = high ? 1 : 0;
    const float place = high ? -inset - size * (1 - pivot[axis]) : inset + size * pivot[axis];
    // Layouts write the same values in every frame.
    if (anchorMin[axis] == anchor && anchorMax[axis] == anchor && sizeDelta[axis] == size && anchored[axis] == place) return;
    anchorMin[axis] = anchorMax[axis] = anchor;
    sizeDelta[axis] = size;
    anchored[axis] = place;
    Changed();
}

Rect RectTransform::LocalRect() const {
    const Vector2 size = Size();
    return {-pivot * size, (Vector2(1) - pivot) * size};
}

std::array<Vector3, 4> RectTransform::WorldCorners() const {
    const Rect rect = LocalRect();
    const Platform::Transform& transform = Owner().Transform;
    return {transform.ToWorld({rect.Min, 0}), transform.ToWorld({rect.Min.x, rect.Max.y, 0}), transform.ToWorld({rect.Max, 0}),
            transform.ToWorld({rect.Max.x, rect.Min.y, 0})};
}

Rect RectTransform::WorldRect() const {
    const auto corners = WorldCorners();
    Rect rect{Vector2(corners[0]), Vector2(corners[0])};
    for (const Vector3& corner : corners) {
        rect.Min = glm::min(rect.Min, Vector2(corner));
        rect.Max = glm::max(rect.Max, Vector2(corner));
    }
    return rect;
}

void RectTransform::SetAspectRatio(float ratio) {
    aspect = ratio;
    Changed();
}

void RectTransform::SetScreen(Vector2 size) {
    screen = size;
    Changed();
}

void RectTransform::CopyFrom(const RectTransform& other) {
    anchorMin = other.anchorMin;
    anchorMax = other.anchorMax;
    pivot = other.pivot;
    anchored = other.anchored;
    sizeDelta = other.sizeDelta;
    aspect = other.aspect;
    screen = other.screen;
}

}  // namespace Platform
