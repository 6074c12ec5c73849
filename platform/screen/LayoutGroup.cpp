#include "platform/screen/LayoutGroup.h"

#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(LayoutGroup)
REGISTER_COMPONENT(LinearGroup)
REGISTER_COMPONENT(HorizontalGroup)
REGISTER_COMPONENT(VerticalGroup)
REGISTER_COMPONENT(GridGroup)

template <class Visit>
void LayoutGroup::ForEachChild(Visit&& visit) const {
    for (Object* child : Owner().Children())
        if (child->Active() && child->Rect()) visit(*child);
}

float LayoutGroup::SizeOf(const Object& child, int axis) {
    const float preferred = PreferredOf(child, axis);
    return preferred >= 0 ? preferred : child.Rect()->Size()[axis];
}

float LayoutGroup::Begin(int axis, float content) const {
    const int place = static_cast<int>(alignment);  // three columns in three rows
    const float part = static_cast<float>(axis == 0 ? place % 3 : place / 3) / 2;
    const float room = Owner().Rect()->Size()[axis] - static_cast<float>(padding.Both(axis));
    return static_cast<float>(padding.Low(axis)) + (room - content) * part;
}

void LayoutGroup::Place(Object& child, int axis, float begin, float size) {
    child.Rect()->SetInset(axis == 0 ? Edge::Left : Edge::Top, begin, size);
}

// --- Side by side ---

float LinearGroup::Preferred(int axis) const {
    float sum = 0, largest = 0;
    int count = 0;
    ForEachChild([&](const Object& child) {
        const float size = SizeOf(child, axis);
        sum += size;
        largest = std::max(largest, size);
        ++count;
    });
    const float content = axis == Along() ? sum + spacing * static_cast<float>(std::max(count - 1, 0)) : largest;
    return content + static_cast<float>(padding.Both(axis));
}

void LinearGroup::Arrange(int axis) {
    if (axis != Along())
        return ForEachChild([&](Object& child) {
            const float size = SizeOf(child, axis);
            Place(child, axis, Begin(axis, size), size);
        });
    float next = Begin(axis, Preferred(axis) - static_cast<float>(padding.Both(axis)));
    ForEachChild([&](Object& child) {
        const float size = SizeOf(child, axis);
        Place(child, axis, next, size);
        next += size + spacing;
    });
}

// --- In cells ---

float GridGroup::Preferred(int axis) const {
    int children = 0;
    ForEachChild([&](const Object&) { ++children; });
    const int inRow = std::max(columns, 1);
    const int cells = axis == 0 ? std::min(inRow, children) : (children + inRow - 1) / inRow;
    const float content = static_cast<float>(cells) * (cellSize[axis] + spacing[axis]) - (cells > 0 ? spacing[axis] : 0);
    return content + static_cast<float>(padding.Both(axis));
}

void GridGroup::Arrange(int axis) {
    const float begin = Begin(axis, Preferred(axis) - static_cast<float>(padding.Both(axis)));
    const int inRow = std::max(columns, 1);
    int index = 0;
    ForEachChild([&](Object& child) {
        const int cell = axis == 0 ? index % inRow : index / inRow;
        Place(child, axis, begin + static_cast<float>(cell) * (cellSize[axis] + spacing[axis]), cellSize[axis]);
        ++index;
    });
}

}  // namespace Platform
