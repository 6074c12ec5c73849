#pragma once

#include "platform/core/Curve.h"
#include "platform/core/Event.h"
#include "platform/core/Maths.h"

namespace Engine {

// From a point to another along a curve, which may overshoot. Its owner advances it.
class ManualVectorTween {
public:
    ManualVectorTween(float duration, Platform::Curve curve, Platform::Vector3 start, Platform::Vector3 destination)
        : duration(duration), curve(std::move(curve)), start(start), destination(destination) {}

    float Coefficient = 0;  // the curve's latest value
    Platform::Event<> OnComplete;

    // Advances and gives the present point; after the end always the destination.
    Platform::Vector3 Update(float deltaTime) {
        if (isComplete) return destination;
        timePassed += deltaTime;
        Coefficient = curve.At(duration > 0 ? timePassed / duration : 1);
        if (timePassed <= duration) return start + (destination - start) * Coefficient;
        const Platform::Vector3 end = destination;  // a listener may drop this tween
        isComplete = true;
        OnComplete.Raise();
        return end;
    }

private:
    float duration, timePassed = 0;
    Platform::Curve curve;
    Platform::Vector3 start, destination;
    bool isComplete = false;
};

}  // namespace Engine
