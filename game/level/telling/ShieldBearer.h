#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// A soldier below a moving platform, who holds it over the head and marches wherever it goes.
class ShieldBearer : public Platform::Component {
public:
    void OnStart() override;
    void OnFrame() override;

    COMPONENT(ShieldBearer, Platform::Component)

private:
    Platform::Vector3 last = {0, 0, 0};
};

}  // namespace Game
