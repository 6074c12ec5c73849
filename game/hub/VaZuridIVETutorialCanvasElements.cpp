#include "game/hub/VaZuridIVETutorialCanvasElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VaZuridIVETutorialCanvasElements)

}  // namespace Game
