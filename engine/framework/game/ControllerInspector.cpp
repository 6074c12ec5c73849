/*
 * Ties the life of a scene object to that of a controller: when the controller raises Destroyed,
 * the object that owns this component is destroyed too.
 */
#include "engine/framework/game/ControllerInspector.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(ControllerInspector)

void ControllerInspector::SetController(AbstractController& value) {
    controller = &value;
    value.Destroyed += Platform::Bind<&ControllerInspector::OnControllerDestroyed>(this);
}

void ControllerInspector::OnControllerDestroyed() {
    // Unsubscribes first, so that the event keeps no binding to a component that is going away.
    controller->Destroyed -= Platform::Bind<&ControllerInspector::OnControllerDestroyed>(this);
    Owner().Destroy();
}

}  // namespace Engine
