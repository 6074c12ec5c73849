#include "screen/Control.h"

#include "scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Control)

}  // namespace Platform
