#include "game/map/MapElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ActionElements)
REGISTER_COMPONENT(ActionMenuCanvasElements)

}  // namespace Game
