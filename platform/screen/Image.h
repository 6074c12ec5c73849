#pragma once

#include "platform/render/Texture.h"
#include "platform/screen/Graphic.h"

namespace Platform {

// Shows a sprite, or a plain rectangle when it has none. A sprite with borders keeps them at their own size when it is stretched.
class Image : public Graphic {
public:
    std::shared_ptr<Platform::Sprite> Sprite;
    float fillAmount = 1;         // 0 to 1: the part that is shown, from the left
    bool preserveAspect = false;  // keeps the sprite's shape, centred
    bool tiled = false;           // repeats the sprite at its own size, from the lower left
    float unitsPerPixel = 1;      // of borders and tiles

    void Draw(CanvasPainter& painter) override;

    COMPONENT(Image, Graphic, Sprite, fillAmount, preserveAspect, tiled, unitsPerPixel)

private:
    void DrawSliced(CanvasPainter& painter, const Platform::Sprite& sprite, const Rect& room);
    void DrawTiles(CanvasPainter& painter, const Platform::Sprite& sprite, const Rect& room);
};

}  // namespace Platform
