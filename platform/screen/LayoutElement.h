#pragma once

#include "platform/screen/ScreenPart.h"

namespace Platform {

// Tells groups how large its element wants to be.
class LayoutElement : public ScreenPart {
public:
    float preferredWidth = -1, preferredHeight = -1;  // below 0: the element's own size

    float Preferred(int axis) const { return axis == 0 ? preferredWidth : preferredHeight; }

    COMPONENT(LayoutElement, ScreenPart, preferredWidth, preferredHeight)
};

}  // namespace Platform
