#pragma once

#include <boost/describe/enum.hpp>

namespace Engine {

enum class EasingType { Step = 0, Linear = 1, Sine = 2, Quadratic = 3, Cubic = 4, Quartic = 5, Quintic = 6 };
BOOST_DESCRIBE_ENUM(EasingType, Step, Linear, Sine, Quadratic, Cubic, Quartic, Quintic)
enum class EaseDirection { In = 0, Out = 1, InOut = 2 };
BOOST_DESCRIBE_ENUM(EaseDirection, In, Out, InOut)

// The second set of easings, chosen by type and direction. Throws std::invalid_argument for a type outside the list.
namespace Easing {

float EaseIn(double step, EasingType type);
float EaseOut(double step, EasingType type);
float EaseInOut(double step, EasingType type);
float EaseInOut(double step, EasingType easeInType, EasingType easeOutType);
float Ease(double step, EaseDirection direction, EasingType type);
// Mixes the plain step with an ease-in (acceleration above 0) or ease-out (below 0).
float Ease(double step, double acceleration, EasingType type);

namespace Sine {
float EaseIn(double step);
float EaseOut(double step);
float EaseInOut(double step);
}  // namespace Sine
namespace Power {
float EaseIn(double step, int power);
float EaseOut(double step, int power);
float EaseInOut(double step, int power);
}  // namespace Power

}  // namespace Easing
}  // namespace Engine
