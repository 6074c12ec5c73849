/*
 * Makes the values that a particle carries through its life. The constant and random ones settle
 * on their number once and wrap it in a function that ignores t; those that follow a curve read it
 * anew for each t.
 */
#include "engine/ui/particles/UIParticleValues.h"

#include "platform/core/Random.h"

namespace Engine {

using Platform::Curve;
using Platform::Vector2;

static float Between(float from, float to) {
    return Platform::Random::Get().Range(from, to);
}

UIParticleFloatValues ConstantFloatValue(float value) {
    return {[value](float) { return value; }};
}
UIParticleFloatValues RandomFloatValue(float a, float b) {
    return ConstantFloatValue(Between(a, b));
}
UIParticleFloatValues RandomCurveFloat(const Curve& curve) {
    return ConstantFloatValue(curve.At(Between(0, 1)));
}
UIParticleFloatValues CurveFloatValueAtTime(const Curve& curve) {
    // The curve is captured by reference, so later edits to it show at once; true sets
    // FollowsCurve.
    return {[&curve](float t) { return curve.At(t); }, true};
}

UIParticleVector2Values ConstantVector2Value(Vector2 value, bool lockAxis) {
    if (lockAxis) value.y = value.x;
    return {[value](float) { return value; }};
}
UIParticleVector2Values RandomVector2Value(Vector2 a, Vector2 b, bool lockAxis) {
    const float x = Between(a.x, b.x);
    return ConstantVector2Value({x, lockAxis ? x : Between(a.y, b.y)});
}
UIParticleVector2Values RandomCurveVector(const Curve& curveX, const Curve& curveY, bool lockAxis) {
    const float x = curveX.At(Between(0, 1));
    return ConstantVector2Value({x, lockAxis ? x : curveY.At(Between(0, 1))});
}
UIParticleVector2Values CurveVectorValueAtTime(const Curve& curveX, const Curve& curveY, bool lockAxis) {
    // The lambda's reference to second leads to the chosen curve itself, not to this local, so it
    // stays good after the return.
    const Curve& second = lockAxis ? curveX : curveY;
    return {[&curveX, &second](float t) { return Vector2(curveX.At(t), second.At(t)); }, true};
}

}  // namespace Engine
