#pragma once

#include <functional>

namespace Engine {

// Shapes a progress from 0 to 1. Some overshoot on the way.
using EasingFunction = std::function<float(float)>;

namespace Ease {

float Linear(float x);
float SineIn(float x);
float SineOut(float x);
float SineInOut(float x);
EasingFunction GetPowerIn(int power);
EasingFunction GetPowerOut(int power);
EasingFunction GetPowerInOut(int power);
float BoingTo(float x);
float BoingFrom(float x);
float BackOut(float x);

}  // namespace Ease
}  // namespace Engine
