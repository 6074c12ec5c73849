#include "screen/RawImage.h"

#include "scene/Object.h"
#include "scene/RectTransform.h"
#include "scene/RegisterComponent.h"
#include "screen/CanvasPainter.h"

namespace Platform {

REGISTER_COMPONENT(RawImage)

void RawImage::Draw(CanvasPainter& painter) {
    painter.Use(material.Shared(), Texture);
    painter.AddQuad(Owner().Rect()->LocalRect(), {{0, 0}, {1, 1}});
}

}  // namespace Platform
