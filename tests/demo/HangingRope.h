#pragma once

#include "platform/effects/LineRenderer.h"
#include "platform/physics/Body.h"
#include "platform/scene/Object.h"

// A rope between two things that hangs by its own weight and sways now and then. Its line renderer stands on the same object.
class HangingRope : public Platform::Component {
public:
    Platform::Ref<Platform::Object> from, to;
    Platform::Ref<Platform::Object> load;  // hangs in the middle
    int nodes = 9;
    float slack = 0.7f;   // units that its middle hangs lower
    float breeze = 0.2f;  // the strongest push

    void OnCreated() override;
    void OnStep() override;

    COMPONENT(HangingRope, Platform::Component, from, to, load, nodes, slack, breeze)

private:
    std::vector<Platform::Body*> bodies;
    float untilBreeze = 0;
};
