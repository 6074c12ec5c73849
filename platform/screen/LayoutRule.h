#pragma once

#include "platform/scene/RunningList.h"
#include "platform/screen/ScreenPart.h"

namespace Platform {

// Base of what sizes and places elements in the frame's layout phase, on shown trees. Both axes go one after the other, widths first,
// since a text's height depends on its width; along an axis, parents come before their children.
class LayoutRule : public ScreenPart {
public:
    static constexpr float NONE = -1;

    // The size that its element should have along an axis (0 or 1), or NONE.
    virtual float Preferred(int axis) const = 0;
    virtual void Arrange(int axis) = 0;

    // What an element wants: its LayoutElement's word, then its group's, then its SizeFitter's.
    static float PreferredOf(const Object& object, int axis);

    static void ArrangeAll();  // the loop calls it

    void OnRunningChanged() override;

    COMPONENT(LayoutRule, ScreenPart)

private:
    const RunningList<LayoutRule>::Number number;
};

}  // namespace Platform
