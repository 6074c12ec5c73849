#pragma once

#include "platform/scene/ComponentType.h"

namespace Engine {

// Lets its screen element arrive with a small overshoot each time that it is shown. Several in a row come one after another by their
// delays.
class Arrival : public Platform::Component {
public:
    float delay = 0, seconds = 0.35f;
    float from = 0.6f;  // of its size

    void OnRunningChanged() override;
    void OnFrame() override;
    COMPONENT(Arrival, Platform::Component, delay, seconds, from)

private:
    void Show(float progress);
    float time = 0;
    float size = 1;  // by which this has changed the element's scale
};

}  // namespace Engine
