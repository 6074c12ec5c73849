#include "platform/screen/RawImage.h"

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/CanvasPainter.h"

namespace Platform {

REGISTER_COMPONENT(RawImage)

void RawImage::Draw(CanvasPainter& painter) {
    painter.Use(material.Shared(), Texture);
    painter.AddQuad(Owner().Rect()->LocalRect(), {{0, 0}, {1, 1}});
}

}  // namespace Platform
