#pragma once

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// A place that the player passes; told once.
class VUVProgressTracker : public Platform::Component {
public:
    Platform::Event<int> ProgressTrackerEvent;  // its index
    int index = -1;

    void SendEvent();

    void OnCreated() override;

    COMPONENT(VUVProgressTracker, Platform::Component, index)
};

}  // namespace Game
