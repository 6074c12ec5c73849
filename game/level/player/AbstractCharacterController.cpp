#include "game/level/player/AbstractCharacterController.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AbstractCharacterController)

}  // namespace Game
