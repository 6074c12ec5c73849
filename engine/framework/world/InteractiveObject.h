#pragma once

#include <string>

#include "engine/framework/input/InputState.h"
#include "engine/framework/world/GameEntity.h"

namespace Engine {

// Turns a short tap on it into a bubble event. Its collider lies on the layer "InteractiveObject", on this object or below.
class InteractiveObject : public GameEntity {
public:
    float moveTolerance = 0;  // below 0 also drags count as taps
    std::string eventName;

    void ProcessInput(GameTouch& touch);
    virtual void OnClick();

    // The largest way in pixels between press and release of a tap.
    static float MoveTolerance();

    COMPONENT(InteractiveObject, GameEntity, moveTolerance, eventName)

private:
    Platform::Vector2 touchDownPosition = {0, 0};
};

}  // namespace Engine
