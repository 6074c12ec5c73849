#include "engine/ui/tween/Easing.h"

#include <cmath>
#include <stdexcept>

namespace Engine::Easing {
namespace {

constexpr double HALF_PI = 1.5707963705062866;
constexpr double PI = 3.1415927410125732;

struct Curve {
    double (*In)(double step, int power);
    double (*Out)(double step, int power);
    double (*InOut)(double step, int power);
};

constexpr Curve SINE = {[](double s, int) { return std::sin(s * HALF_PI - HALF_PI) + 1; },
                        [](double s, int) { return std::sin(s * HALF_PI); },
                        [](double s, int) { return (std::sin(s * PI - HALF_PI) + 1) * 0.5; }};

double Sign(int power) {
    return power % 2 == 0 ? -1 : 1;
}
constexpr Curve POWER = {[](double s, int p) { return std::pow(s, p); },
                         [](double s, int p) { return Sign(p) * (std::pow(s - 1, p) + Sign(p)); },
                         [](double s, int p) {
                             const double y = 2 * s;
                             return y < 1 ? 0.5 * std::pow(y, p) : Sign(p) * 0.5 * (std::pow(y - 2, p) + 2 * Sign(p));
                         }};

float Apply(double step, EasingType type, double (*Curve::*direction)(double, int)) {
    switch (type) {
        case EasingType::Step: return step < 0.5 ? 0 : 1;
        case EasingType::Linear: return static_cast<float>(step);
        case EasingType::Sine: return static_cast<float>((SINE.*direction)(step, 0));
        case EasingType::Quadratic:
        case EasingType::Cubic:
        case EasingType::Quartic:
        case EasingType::Quintic:
            return static_cast<float>((POWER.*direction)(step, static_cast<int>(type) - static_cast<int>(EasingType::Quadratic) + 2));
    }
    throw std::invalid_argument("There is no easing of this type.");
}

}  // namespace

float EaseIn(double step, EasingType type) {
    return Apply(step, type, &Curve::In);
}
float EaseOut(double step, EasingType type) {
    return Apply(step, type, &Curve::Out);
}
float EaseInOut(double step, EasingType type) {
    return Apply(step, type, &Curve::InOut);
}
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

float Ease(double step, double acceleration, EasingType type) {
    const double eased = acceleration > 0 ? EaseIn(step, type) : acceleration < 0 ? EaseOut(step, type) : step;
    return static_cast<float>(step + (eased - step) * std::abs(acceleration));
}

}  // namespace Engine::Easing
