/*
 * Computes eased values in double precision and returns them as float. The outer functions pick a
 * family of curves by direction, and Apply picks the one of that family by type, passing the
 * exponents 2 to 5 to the power curves. An unknown direction yields 0 rather than an exception.
 */
#include "engine/ui/tween/Easing.h"

#include <cmath>
#include <stdexcept>

#include "engine/framework/utils/MathHelper.h"

namespace Engine::Easing {

using MathHelper::HalfPi;
using MathHelper::Pi;

float Sine::EaseIn(double step) {
    return static_cast<float>(std::sin(step * HalfPi - HalfPi) + 1);
}
float Sine::EaseOut(double step) {
    return static_cast<float>(std::sin(step * HalfPi));
}
float Sine::EaseInOut(double step) {
    return static_cast<float>(std::sin(step * Pi - HalfPi) + 1) * 0.5f;
}

static int SignOf(int power) {
    return power % 2 == 0 ? -1 : 1;
}
float Power::EaseIn(double step, int power) {
    return static_cast<float>(std::pow(step, power));
}
float Power::EaseOut(double step, int power) {
    return static_cast<float>(SignOf(power) * (std::pow(step - 1, power) + SignOf(power)));
}
// The first half is an ease-in at double speed and half height, so step 0.25 with power 2 gives
// 0.5 * 0.25 = 0.125. The second half mirrors it: 0.75 gives 0.875.
float Power::EaseInOut(double step, int power) {
    const double y = 2 * step;
    return y < 1 ? 0.5f * EaseIn(y, power) : static_cast<float>(SignOf(power) * 0.5 * (std::pow(y - 2, power) + 2 * SignOf(power)));
}

static float Apply(double step, EasingType type, float (*sine)(double), float (*power)(double, int)) {
    switch (type) {
        // Takes no account of the direction, and 0.5 itself already gives 1.
        case EasingType::Step: return step < 0.5 ? 0 : 1;
        case EasingType::Linear: return static_cast<float>(step);
        case EasingType::Sine: return sine(step);
        case EasingType::Quadratic: return power(step, 2);
        case EasingType::Cubic: return power(step, 3);
        case EasingType::Quartic: return power(step, 4);
        case EasingType::Quintic: return power(step, 5);
    }
    throw std::invalid_argument("There is no easing of this type.");
}

float EaseIn(double step, EasingType type) {
    return Apply(step, type, Sine::EaseIn, Power::EaseIn);
}
float EaseOut(double step, EasingType type) {
    return Apply(step, type, Sine::EaseOut, Power::EaseOut);
}
float EaseInOut(double step, EasingType type) {
    return Apply(step, type, Sine::EaseInOut, Power::EaseInOut);
}
// The curves are at 0.5 in the middle, so the two halves meet there; Step is the exception, being
// at 1.
float EaseInOut(double step, EasingType in, EasingType out) {
    return EaseInOut(step, step < 0.5 ? in : out);
}

float Ease(double step, EaseDirection direction, EasingType type) {
    switch (direction) {
        case EaseDirection::In: return EaseIn(step, type);
        case EaseDirection::Out: return EaseOut(step, type);
        case EaseDirection::InOut: return EaseInOut(step, type);
    }
    return 0;
}

// With Quadratic at step 0.5, an acceleration of 0.5 goes halfway from 0.5 to 0.25 and gives
// 0.375; -0.5 gives 0.625. Beyond 1 or -1 the result runs past the curve, and at 0 the type is not
// looked at.
float Ease(double step, double acceleration, EasingType type) {
    const double eased = acceleration > 0 ? EaseIn(step, type) : acceleration < 0 ? EaseOut(step, type) : step;
    return static_cast<float>(step + (eased - step) * std::abs(acceleration));
}

}  // namespace Engine::Easing
