#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// Scenery that vanishes when it is tapped.
class HiddenCollectable : public Platform::Component {
public:
    void OnStep() override;

    COMPONENT(HiddenCollectable, Platform::Component)
};

}  // namespace Game
