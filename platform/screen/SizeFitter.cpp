/*
 * Sizes its element along one axis at a time, to what PreferredOf reports, and itself reports the
 * needs of a Text beside it.
 */
#include "platform/screen/SizeFitter.h"

#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Text.h"

namespace Platform {

REGISTER_COMPONENT(SizeFitter)

float SizeFitter::Preferred(int axis) const {
    const auto* text = Owner().Get<Text>();
    if (!text || !(axis == 0 ? horizontal : vertical)) return NONE;
    // The height is measured at the present width, so the width has to be arranged first.
    return axis == 0 ? text->PreferredWidth() : text->PreferredHeight();
}

void SizeFitter::Arrange(int axis) {
    const float wanted = (axis == 0 ? horizontal : vertical) ? PreferredOf(Owner(), axis) : NONE;
    if (wanted < 0) return;
    Vector2 size = Owner().Rect()->Size();
    size[axis] = wanted;
    Owner().Rect()->SetSize(size);
}

}  // namespace Platform
