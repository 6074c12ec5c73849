/*
 * Registers the component form of the event dispatcher with the scene system.
 */
#include "engine/framework/events/EventDispatcher.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(AbstractBubbleEventDispatcherBehaviour)

}  // namespace Engine
