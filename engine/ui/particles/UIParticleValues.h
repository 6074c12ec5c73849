#pragma once

#include <functional>

#include "platform/core/Curve.h"
#include "platform/core/Maths.h"

namespace Engine {

// What a particle is or becomes: fixed when it is born, or a curve over its life. None: it doesn't change.
template <class T>
struct UIParticleValue {
    std::function<T(float)> GetValue;  // 0 to 1 of its life
    bool FollowsCurve = false;

    explicit operator bool() const { return GetValue != nullptr; }
};
using UIParticleFloatValues = UIParticleValue<float>;
using UIParticleVector2Values = UIParticleValue<Platform::Vector2>;

UIParticleFloatValues ConstantFloatValue(float value);
UIParticleFloatValues RandomFloatValue(float a, float b);
UIParticleFloatValues RandomCurveFloat(const Platform::Curve& curve);  // at one place of it
// The curves of these must outlive the value.
UIParticleFloatValues CurveFloatValueAtTime(const Platform::Curve& curve);

// With a locked axis y is as x.
UIParticleVector2Values ConstantVector2Value(Platform::Vector2 value, bool lockAxis = false);
UIParticleVector2Values RandomVector2Value(Platform::Vector2 a, Platform::Vector2 b, bool lockAxis = false);
UIParticleVector2Values RandomCurveVector(const Platform::Curve& curveX, const Platform::Curve& curveY, bool lockAxis = false);
UIParticleVector2Values CurveVectorValueAtTime(const Platform::Curve& curveX, const Platform::Curve& curveY, bool lockAxis = false);

}  // namespace Engine
