#pragma once

#include "platform/render/Texture.h"
#include "platform/screen/Graphic.h"

namespace Platform {

// Shows any texture, stretched to its rectangle. A render texture stays live.
class RawImage : public Graphic {
public:
    std::shared_ptr<Platform::Texture> Texture;

    void Draw(CanvasPainter& painter) override;

    COMPONENT(RawImage, Graphic, Texture)
};

}  // namespace Platform
