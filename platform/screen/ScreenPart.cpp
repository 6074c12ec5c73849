#include "platform/screen/ScreenPart.h"

#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(ScreenPart)

ScreenPart::~ScreenPart() = default;

void ScreenPart::OnAdded() {
    Owner().GetOrAdd<RectTransform>();
}

}  // namespace Platform
