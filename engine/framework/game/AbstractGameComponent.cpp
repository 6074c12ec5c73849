#include "engine/framework/game/AbstractGameComponent.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(AbstractGameComponent)

}  // namespace Engine
