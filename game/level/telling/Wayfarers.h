#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// Lets all the people below it walk on to the right, far behind the way. Who falls out of sight on one side comes again on the other, so
// that there are always some.
class Wayfarers : public Platform::Component {
public:
    float speed = 1.1f;  // units a second
    float reach = 22;    // units to both sides of the camera

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(Wayfarers, Platform::Component, speed, reach)
};

}  // namespace Game
