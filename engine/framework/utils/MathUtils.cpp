#include "engine/framework/utils/MathUtils.h"

#include "platform/core/Random.h"

namespace Engine::MathUtils {

using namespace Platform;

int GetRandInt(int range) {
    return static_cast<int>(std::floor(Random::Get().Value() * static_cast<float>(range) + 0.5f));
}
float GetRandFloat(float range) {
    return Random::Get().Value() * range;
}

float Interp(float a, float b, float t, float x, float y) {
    return x == y ? a : a + (b - a) * (t - x) / (y - x);
}

float Interpclamp(float a, float b, float t, float x, float y) {
    return Interp(a, b, std::clamp(t, std::min(x, y), std::max(x, y)), x, y);
}

float Interpclamp(float a, float b, float c, float t, float x, float y, float z) {
    const bool first = y - x > 0 ? t < y : t > y;
    return first ? Interpclamp(a, b, t, x, y) : Interpclamp(b, c, t, y, z);
}

float Remap(float value, float fromMin, float fromMax, float toMin, float toMax) {
    return (value - fromMin) / (fromMax - fromMin) * (toMax - toMin) + toMin;
}

float Wrap(float x, float xMin, float xMax) {
    return x < xMin ? xMax - std::fmod(xMin - x, xMax - xMin) : std::fmod(x - xMin, xMax - xMin) + xMin;
}
float AngleWrap(float degrees) {
    return Wrap(degrees, 0, 360);
}

float UnitDot(Vector3 a, Vector3 b) {
    return std::clamp(glm::dot(a, b), -1.0f, 1.0f);
}

Vector3 SafeCross(Vector3 a, Vector3 b) {
    const Vector3 cross = glm::cross(a, b);
    return glm::dot(cross, cross) == 0 ? Vector3(0, 0, 1) : cross;
}

bool Vector3Equals(Vector3 a, Vector3 b) {
    return glm::dot(a - b, a - b) < 0.00001f;
}

Vector3 Lerp(Vector3 a, Vector3 b, float t) {
    return a + (b - a) * t;
}

Quaternion Lerp(Quaternion a, Quaternion b, float t) {
    if (t >= 0 && t <= 1) return Maths::NormalisedLerp(a, b, t);
    const Quaternion way = b * glm::inverse(a);
    return glm::angleAxis(glm::angle(way) * t, glm::axis(way)) * a;
}

}  // namespace Engine::MathUtils
