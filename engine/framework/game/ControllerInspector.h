#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/scene/ComponentType.h"

namespace Engine {

// Shows a controller on a scene object while developing; the object ends with the controller.
class ControllerInspector : public Platform::Component {
public:
    AbstractController* Controller() const { return controller.Get(); }
    void SetController(AbstractController& value);

    COMPONENT(ControllerInspector, Platform::Component)

private:
    void OnControllerDestroyed();
    Platform::Ref<AbstractController> controller;
};

}  // namespace Engine
