#include "level/player/AbstractCharacterController.h"

#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AbstractCharacterController)

}  // namespace Game
