#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// Switches on a component of the scene at a certain moment.
class ActivateSceneObject : public Platform::Component {
public:
    enum class ActivateMethod { Created = 0, Started = 1, Trigger = 2, LoadingComplete = 3 };
    BOOST_DESCRIBE_NESTED_ENUM(ActivateMethod, Created, Started, Trigger, LoadingComplete)

    ActivateMethod activateMethod = ActivateMethod::Created;
    Platform::Ref<Platform::Component> component;

    void HandleLoadingComplete() { EnableOn(ActivateMethod::LoadingComplete); }  // only in a chapter's first scene

    void OnCreated() override { EnableOn(ActivateMethod::Created); }
    void OnStart() override { EnableOn(ActivateMethod::Started); }

    COMPONENT(ActivateSceneObject, Platform::Component, activateMethod, component)

private:
    void EnableOn(ActivateMethod moment) {
        if (moment == activateMethod && component) component->SetEnabled(true);
    }
};

}  // namespace Game
