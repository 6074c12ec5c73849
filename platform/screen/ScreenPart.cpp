#include "screen/ScreenPart.h"

#include "scene/RectTransform.h"
#include "scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(ScreenPart)

ScreenPart::~ScreenPart() = default;

void ScreenPart::OnAdded() {
    Owner().GetOrAdd<RectTransform>();
}

}  // namespace Platform
