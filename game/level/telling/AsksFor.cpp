#include "game/level/telling/AsksFor.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AsksFor)

}  // namespace Game
