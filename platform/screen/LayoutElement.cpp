#include "screen/LayoutElement.h"

#include "scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(LayoutElement)

}  // namespace Platform
