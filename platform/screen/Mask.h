#pragma once

#include "platform/render/Renderer.h"
#include "platform/screen/ScreenPart.h"

namespace Platform {

// Cuts off what lies below its element and outside of its rectangle.
class Mask : public ScreenPart {
public:
    void Prepare(ElementLook& look) override;

    COMPONENT(Mask, ScreenPart)

private:
    Clip clip;
};

}  // namespace Platform
