#include "platform/screen/InputReceiver.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(InputReceiver)

}  // namespace Platform
