/*
 * Maps a progress from 0 to 1 onto curves that begin at 0 and end at 1, for powers from 1 up. The
 * power curves come as closures that carry their exponent; the others are plain functions.
 */
#include "engine/ui/tween/Ease.h"

#include <algorithm>
#include <cmath>

#include "engine/framework/utils/MathHelper.h"

namespace Engine::Ease {

using MathHelper::HalfPi;
using MathHelper::Pi;

namespace {

float Power(float base, int power) {
    return static_cast<float>(std::pow(static_cast<double>(base), power));
}
float Sine(float x) {
    return static_cast<float>(std::sin(static_cast<double>(x)));
}
// Makes up for an even power losing the sign of a negative base: GetPowerOut(2) at 0.5 gives -1 *
// (0.25 - 1) = 0.75, and GetPowerOut(3) gives -0.125 + 1 = 0.875.
float Sign(int power) {
    return power % 2 == 0 ? -1.0f : 1.0f;
}
float FirstHalf(float x) {
    return std::clamp(x, 0.0f, 0.5f) / 0.5f;
}

}  // namespace

float Linear(float x) {
    return x;
}
float SineIn(float x) {
    return static_cast<float>(std::sin(static_cast<double>(x * HalfPi - HalfPi)) + 1);
}
float SineOut(float x) {
    return Sine(x * HalfPi);
}
float SineInOut(float x) {
    return static_cast<float>(std::sin(static_cast<double>(x * Pi - HalfPi)) + 1) * 0.5f;
}

EasingFunction GetPowerIn(int power) {
    return [power](float x) { return Power(x, power); };
}
EasingFunction GetPowerOut(int power) {
    return [power, s = Sign(power)](float x) { return s * (Power(x - 1, power) + s); };
}
EasingFunction GetPowerInOut(int power) {
    return [power, s = Sign(power)](float x) {
        const float y = 2 * x;
        return y < 1 ? 0.5f * Power(y, power) : s * 0.5f * (Power(y - 2, power) + 2 * s);
    };
}

// Stands at 1.5 halfway, where the first term is already at 1, and sinks back to 1 at the end.
float BoingTo(float x) {
    return FirstHalf(x) + (1 - x) * std::sin(Pi * x);
}
float BoingFrom(float x) {
    return FirstHalf(x) + (1 - x) * std::sin(-(Pi * x));
}
// Passes 1 before the end: at 0.5 it is about 1.088.
float BackOut(float x) {
    const float t = x - 1;
    return t * t * (2.70158f * t + 1.70158f) + 1;
}

}  // namespace Engine::Ease
