#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// Something that the player changes and that a checkpoint puts back.
class AbstractResetableObject : public Platform::Component {
public:
    virtual void Reset() = 0;  // as it was when the level began

    COMPONENT(AbstractResetableObject, Platform::Component)
};

}  // namespace Game
