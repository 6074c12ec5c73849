#pragma once

#include <functional>

#include "engine/ui/tween/Ease.h"
#include "platform/core/Maths.h"

namespace Engine {

// Leads a value from one end to the other in a fixed time. Whoever owns it calls Update and then reads the value. One that is begun inside
// its own completion ends at once.
class AbstractTweener {
public:
    using Completion = std::function<void()>;

    bool Active() const { return active; }
    void Update(float dt);
    void Cancel();  // without its completion

protected:
    void Begin(float duration, Completion onComplete, EasingFunction easing);
    float LerpVal() const;

private:
    bool active = false;
    float tweenMoveTimer = 0, tweenMoveDuration = 0;  // seconds
    Completion tweenMoveFinishedCallback;
    EasingFunction easingFunction;
};

class PositionTweener : public AbstractTweener {
public:
    void Begin(Platform::Vector3 from, Platform::Vector3 to, float duration, Completion onComplete = {}, EasingFunction easing = {});
    Platform::Vector3 Position() const { return Platform::Maths::Lerp(from, to, LerpVal()); }

private:
    Platform::Vector3 from = {0, 0, 0}, to = {0, 0, 0};
};

class RotationTweener : public AbstractTweener {
public:
    void Begin(Platform::Quaternion from, Platform::Quaternion to, float duration, Completion onComplete = {}, EasingFunction easing = {});
    Platform::Quaternion Rotation() const { return Platform::Maths::Slerp(from, to, LerpVal()); }

private:
    Platform::Quaternion from = {1, 0, 0, 0}, to = {1, 0, 0, 0};
};

}  // namespace Engine
