#include "platform/screen/LayoutElement.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(LayoutElement)

}  // namespace Platform
