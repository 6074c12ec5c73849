#include "game/level/screens/SelfieElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DisplaySelfieCanvasElements)
REGISTER_COMPONENT(SelfieCanvasElements)

}  // namespace Game
