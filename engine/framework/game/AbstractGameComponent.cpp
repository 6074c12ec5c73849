#include "framework/game/AbstractGameComponent.h"

#include "scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(AbstractGameComponent)

}  // namespace Engine
