#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// A caught firebug flutters to its target, and is gone.
class CollectedFirebugEffect : public Platform::Component {
public:
    static constexpr float ANIMATION_TIME = 1.25f;  // seconds
    static float AnimTime() { return ANIMATION_TIME; }

    void Setup(Platform::Vector3 targetPos);  // in the same local space

    void OnFrame() override;

    COMPONENT(CollectedFirebugEffect, Platform::Component)

private:
    Platform::Vector3 startingPosition = {0, 0, 0}, targetPosition = {0, 0, 0};
    float timer = 0;                // 0 to 1 on the way
    float movementOffsetTimer = 0;  // 0 to 1 through a wave
    float offsetRate = 1;           // seconds a wave
    float offsetSize = 0;           // units to each side
    bool flying = false;
};

}  // namespace Game
