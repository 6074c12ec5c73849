#pragma once

#include <cstdint>

#include "platform/core/Maths.h"

// Small measures of story levels.
namespace Game::MathVUV {

inline float SmoothLerpT(float t) {
    return Platform::Maths::SmoothStep(0, 1, t);
}
inline float ExtraSmoothLerpT(float t) {
    return SmoothLerpT(t);
}

// Over the ground, from above; the first one squared.
inline float GetDistanceHSpr(Platform::Vector3 a, Platform::Vector3 b) {
    const Platform::Vector2 way(b.x - a.x, b.z - a.z);
    return glm::dot(way, way);
}
inline float GetDistanceH(Platform::Vector3 a, Platform::Vector3 b) {
    return std::sqrt(GetDistanceHSpr(a, b));
}
inline float GetDistanceV(Platform::Vector3 a, Platform::Vector3 b) {
    return std::abs(b.y - a.y);
}

// Each side by itself.
Platform::Vector3 GenerateRandomVector3(float min, float max);
Platform::Vector3 GenerateRandomVector3(Platform::Vector3 min, Platform::Vector3 max);
inline Platform::Vector3 ClampVector3(Platform::Vector3 value, Platform::Vector3 min, Platform::Vector3 max) {
    return glm::clamp(value, min, max);
}

Platform::Color ColorFromHex(std::uint32_t hex);  // 0xRRGGBB; from 0x1000000 on 0xRRGGBBAA

}  // namespace Game::MathVUV
