#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// Lets somebody who only stands there rock a little, each in their own way.
class NPCSway : public Platform::Component {
public:
    void OnCreated() override;
    void OnLate() override;

    COMPONENT(NPCSway, Platform::Component)

private:
    float sinOffset = 0;  // seconds
    float rotSpeed = 1;   // radians a second
    float rotMax = 1;     // degrees
    float yRot = 0;       // degrees: where they look
};

}  // namespace Game
