#pragma once

namespace Engine::MathHelper {

constexpr float Pi = 3.1415927f;
constexpr float HalfPi = 1.5707964f;

constexpr float Lerp(double from, double to, double step) {
    return static_cast<float>((to - from) * step + from);
}

}  // namespace Engine::MathHelper
