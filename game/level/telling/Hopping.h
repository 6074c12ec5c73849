#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// An animal without clips of its own: what is below this object hops along whenever the object gets about.
class Hopping : public Platform::Component {
public:
    float height = 0.16f;  // units
    float pace = 3.2f;     // hops a second

    void OnStart() override;
    void OnLate() override;

    COMPONENT(Hopping, Platform::Component, height, pace)

private:
    Platform::Vector3 last = {0, 0, 0};
    float part = 0;  // of the present hop
};

}  // namespace Game
