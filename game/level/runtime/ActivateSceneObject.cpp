#include "level/runtime/ActivateSceneObject.h"

#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ActivateSceneObject)

}  // namespace Game
