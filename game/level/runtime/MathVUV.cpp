/*
 * Makes random vectors, drawing for each axis separately, and splits packed colours into channels.
 */
#include "game/level/runtime/MathVUV.h"

#include "platform/core/Random.h"

using Platform::Vector3;

namespace Game {

Vector3 MathVUV::GenerateRandomVector3(float min, float max) {
    return GenerateRandomVector3(Vector3(min), Vector3(max));
}
Vector3 MathVUV::GenerateRandomVector3(Vector3 min, Vector3 max) {
    Vector3 any = min;
    for (int axis = 0; axis < 3; ++axis) any[axis] = Platform::Random::Get().Range(min[axis], max[axis]);
    return any;
}

Platform::Color MathVUV::ColorFromHex(std::uint32_t hex) {
    // Without alpha the colour becomes opaque: 0x336699 turns into 0x336699FF, and its red is 51 /
    // 255 = 0.2.
    if (hex < 0x1000000) hex = hex << 8 | 0xFF;
    const auto channel = [hex](int shift) { return static_cast<float>(hex >> shift & 0xFF) / 255; };
    return {channel(24), channel(16), channel(8), channel(0)};
}

}  // namespace Game
