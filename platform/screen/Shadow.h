#pragma once

#include "platform/core/Maths.h"
#include "platform/screen/ScreenPart.h"

namespace Platform {

// Draws its element's picture or text once more beneath it.
class Shadow : public ScreenPart {
public:
    Color color = {0, 0, 0, 0.5f};
    Vector2 offset = {1, -1};

    void Prepare(ElementLook& look) override;

    COMPONENT(Shadow, ScreenPart, color, offset)
};

// The same all round, `offset` away.
class Outline : public Shadow {
public:
    void Prepare(ElementLook& look) override;

    COMPONENT(Outline, Shadow)
};

}  // namespace Platform
