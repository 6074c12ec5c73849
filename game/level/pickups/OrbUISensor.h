#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Stands in the level where the lights' counter is on the screen.
class OrbUISensor : public Platform::Component {
public:
    static Platform::Vector3 Place();

    void OnStep() override;

    COMPONENT(OrbUISensor, Platform::Component)
};

}  // namespace Game
