/*
 * Registers Control, the abstract base of components that answer the pointer.
 */
#include "platform/screen/Control.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Control)

}  // namespace Platform
