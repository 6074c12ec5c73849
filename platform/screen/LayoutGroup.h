#pragma once

#include "platform/screen/LayoutRule.h"
#include "platform/text/Text.h"

namespace Platform {

// Base of the groups that place their shown children. A child has its preferred size, else its own; it is never stretched or squeezed.
// Switched off, children stay where they are.
class LayoutGroup : public LayoutRule {
public:
    struct Padding {
        int left = 0, right = 0, top = 0, bottom = 0;

        int Low(int axis) const { return axis == 0 ? left : top; }  // where the first child begins
        int Both(int axis) const { return axis == 0 ? left + right : top + bottom; }
        BOOST_DESCRIBE_CLASS(Padding, (), (left, right, top, bottom), (), ())
    };
    Padding padding;
    TextAlignment alignment = TextAlignment::UpperLeft;  // of the children in the room inside the padding

    COMPONENT(LayoutGroup, LayoutRule, padding, alignment)

protected:
    // Shown children with a rectangle, in order; of a hidden group those that would be shown.
    template <class Visit>
    void ForEachChild(Visit&& visit) const;
    static float SizeOf(const Object& child, int axis);
    // Where content of this size begins, from the left or the top.
    float Begin(int axis, float content) const;
    static void Place(Object& child, int axis, float begin, float size);
};

// Children side by side.
class LinearGroup : public LayoutGroup {
public:
    float spacing = 0;

    float Preferred(int axis) const override;
    void Arrange(int axis) override;

    COMPONENT(LinearGroup, LayoutGroup, spacing)

protected:
    virtual int Along() const = 0;  // the axis
};

class HorizontalGroup : public LinearGroup {
public:
    COMPONENT(HorizontalGroup, LinearGroup)
protected:
    int Along() const override { return 0; }
};

class VerticalGroup : public LinearGroup {
public:
    COMPONENT(VerticalGroup, LinearGroup)
protected:
    int Along() const override { return 1; }
};

// Children in equal cells, row by row.
class GridGroup : public LayoutGroup {
public:
    Vector2 cellSize = {100, 100};
    Vector2 spacing = {0, 0};
    int columns = 1;

    float Preferred(int axis) const override;
    void Arrange(int axis) override;

    COMPONENT(GridGroup, LayoutGroup, cellSize, spacing, columns)
};

}  // namespace Platform
