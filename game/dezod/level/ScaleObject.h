#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game::Dezod {

// Lets its object grow out of nothing, then removes itself.
class ScaleObjectIn : public Platform::Component {
public:
    static constexpr float ANIMATION_DURATION = 0.15f;  // seconds

    void SetTargetScale(Platform::Vector3 scale) { targetScale = scale; }
    void OnCreated() override;
    void OnStep() override;
    COMPONENT(ScaleObjectIn, Platform::Component)

private:
    float timer = 0;
    Platform::Vector3 targetScale = {0, 0, 0};
};

// Shrinks its object away, then removes itself.
class ScaleObjectOut : public Platform::Component {
public:
    static constexpr float ANIMATION_DURATION = 0.15f;

    void OnCreated() override;
    void OnStep() override;
    COMPONENT(ScaleObjectOut, Platform::Component)

private:
    float timer = 0;
    Platform::Vector3 originalScale = {0, 0, 0};
};

}  // namespace Game::Dezod
