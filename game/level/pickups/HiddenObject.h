#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// Scenery that an event of the scene can take away.
class HiddenObject : public Platform::Component {
public:
    void Collect();

    COMPONENT(HiddenObject, Platform::Component, Collect)
};

}  // namespace Game
