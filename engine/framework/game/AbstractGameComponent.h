#pragma once

#include "engine/framework/input/InputState.h"
#include "engine/framework/tasks/TaskChain.h"
#include "platform/scene/ComponentType.h"

namespace Engine {

// A service that lives on the game manager's object as long as the game runs. The manager initialises it in the bootstrap and drives it.
class AbstractGameComponent : public Platform::Component {
public:
    virtual std::shared_ptr<TaskChain> GetInitialisationTasks() { return std::make_shared<TaskChain>(this); }
    virtual void Deinitialise() {}
    virtual void GameUpdate(float) {}       // every frame
    virtual void GameLateUpdate(float) {}   // after every frame's updates
    virtual void GameFixedUpdate(float) {}  // every fixed step, after ProcessInput
    virtual void ProcessInput(InputState&) {}

    COMPONENT(AbstractGameComponent, Platform::Component)
};

}  // namespace Engine
