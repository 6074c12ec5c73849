#include "game/players/account/RegistrationScreenElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(RegistrationScreenElements)

}  // namespace Game
