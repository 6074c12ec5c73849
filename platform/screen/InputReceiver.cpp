#include "screen/InputReceiver.h"

#include "scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(InputReceiver)

}  // namespace Platform
