#include "framework/events/EventDispatcher.h"

#include "scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(AbstractBubbleEventDispatcherBehaviour)

}  // namespace Engine
