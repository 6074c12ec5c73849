#pragma once

#include "platform/render/Material.h"
#include "platform/screen/ScreenPart.h"

namespace Platform {

// Base of what is drawn on a screen. Its drawn opacity is that of both colours below and of the opacity groups above it.
class Graphic : public ScreenPart {
public:
    Color color;
    // Fades this graphic alone: not handed down the tree, written in no file and not copied.
    Color RendererColor;
    MaterialSlot material;

    static const std::shared_ptr<Material>& DefaultMaterial();

    // Calls the painter's Use and AddQuad.
    virtual void Draw(CanvasPainter& painter) = 0;
    // Whether it stops a finger.
    virtual bool IsPointerTarget() const { return true; }

    COMPONENT(Graphic, ScreenPart, color, material)

protected:
    explicit Graphic(const std::shared_ptr<Material>& look = DefaultMaterial()) : material(look) {}
};

}  // namespace Platform
