#pragma once

#include "platform/core/Maths.h"

// Small measures of story levels.
namespace Game::MathVUV {

inline float SmoothLerpT(float t) {
    return Platform::Maths::SmoothStep(0, 1, t);
}
// Over the ground, from above.
inline float GetDistanceH(Platform::Vector3 a, Platform::Vector3 b) {
    return glm::length(Platform::Vector2(b.x - a.x, b.z - a.z));
}
inline float GetDistanceV(Platform::Vector3 a, Platform::Vector3 b) {
    return std::abs(b.y - a.y);
}

}  // namespace Game::MathVUV
