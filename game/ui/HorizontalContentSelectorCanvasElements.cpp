#include "game/ui/HorizontalContentSelectorCanvasElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(HorizontalContentSelectorCanvasElements)

}  // namespace Game
