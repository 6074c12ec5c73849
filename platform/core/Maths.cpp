/*
 * Reads and compares colours, and offers functions for rotations, blending, noise and near
 * equality that keep no state. Euler angles are in degrees: ToEuler undoes FromEuler and gives
 * angles from 0 to below 360. The blending functions hold their factor between 0 and 1, so they
 * stop at the ends instead of running past them.
 */
#include "platform/core/Maths.h"

#include <cstdint>
#include <limits>
#include <stdexcept>

namespace Platform {

Color Color::FromHex(std::string_view text) {
    // Throws, so the code behind a failed check isn't reached.
    const auto fail = [&] { throw std::invalid_argument("\"" + std::string(text) + "\" is no colour; write #RRGGBB or #RRGGBBAA"); };
    if ((text.size() != 7 && text.size() != 9) || text[0] != '#') fail();
    // Alpha stays 1 when the text has no fourth pair. Pairs start at 1, 3, 5 and 7, and i / 2
    // makes 0 to 3 of that: the 80 in "#FF8000" is 128 / 255 in parts[1].
    float parts[4] = {0, 0, 0, 1};
    for (std::size_t i = 1; i < text.size(); i += 2) {
        int value = 0;
        for (const char digit : text.substr(i, 2)) {
            if (!std::isxdigit(static_cast<unsigned char>(digit))) fail();
            value = value * 16 + (std::isdigit(static_cast<unsigned char>(digit)) ? digit - '0' : std::tolower(digit) - 'a' + 10);
        }
        parts[i / 2] = static_cast<float>(value) / 255;
    }
    return {parts[0], parts[1], parts[2], parts[3]};
}

bool Color::operator==(const Color& other) const {
    const Vector4 difference(R - other.R, G - other.G, B - other.B, A - other.A);
    // A squared distance: the colours may lie about 0.00001 apart.
    return glm::dot(difference, difference) < 1e-10f;
}

namespace Maths {
namespace {

float Clamp01(float factor) {
    return std::clamp(factor, 0.0f, 1.0f);
}
float Wrap360(float degrees) {
    // fmod keeps the sign: -90 stays -90 and becomes 270 below.
    const float wrapped = std::fmod(degrees, 360.0f);
    const float positive = wrapped < 0 ? wrapped + 360 : wrapped;
    // A tiny negative angle plus 360 rounds to 360 itself, which has to count as 0.
    return positive >= 360 ? 0 : positive;
}

}  // namespace

Quaternion FromEuler(Vector3 degrees) {
    const Vector3 r = glm::radians(degrees);
    // The rightmost factor acts first: the turn about z, then x, then y. ToEuler relies on this
    // order.
    return glm::angleAxis(r.y, Vector3(0, 1, 0)) * glm::angleAxis(r.x, Vector3(1, 0, 0)) * glm::angleAxis(r.z, Vector3(0, 0, 1));
}

Vector3 ToEuler(Quaternion q) {
    const glm::mat3 m = glm::mat3_cast(q);  // columns: where x, y and z point
    // Rounding may carry the sine just past 1, where asin gives no number.
    const float sine = std::clamp(-m[2][1], -1.0f, 1.0f);
    Vector3 angles(std::asin(sine), 0, 0);
    if (std::abs(sine) < 0.9999f) {
        angles.y = std::atan2(m[2][0], m[2][2]);
        angles.z = std::atan2(m[0][1], m[1][1]);
    } else {
        angles.y = std::atan2(-m[0][2], m[0][0]);  // straight up or down: all of the turn is yaw
    }
    angles = glm::degrees(angles);
    return {Wrap360(angles.x), Wrap360(angles.y), Wrap360(angles.z)};
}

Quaternion LookRotation(Vector3 forward, Vector3 up) {
    // Without a direction there is no turn: w is 1.
    if (glm::dot(forward, forward) < 1e-12f) return {1, 0, 0, 0};
    const Vector3 z = glm::normalize(forward);
    Vector3 x = glm::cross(up, z);
    // `up` lies along the view, or is zero, and gives no side. A nearly vertical view takes the x
    // axis; others take the y axis as up.
    if (glm::dot(x, x) < 1e-10f) x = std::abs(z.y) > 0.9f ? Vector3(1, 0, 0) : glm::cross(Vector3(0, 1, 0), z);
    x = glm::normalize(x);
    // The third axis comes from the other two, so `up` needn't be at a right angle to `forward`.
    return glm::normalize(glm::quat_cast(glm::mat3(x, glm::cross(z, x), z)));
}

float Lerp(float from, float to, float factor) {
    return from + (to - from) * Clamp01(factor);
}
Vector3 Lerp(Vector3 from, Vector3 to, float factor) {
    return from + (to - from) * Clamp01(factor);
}
Color Lerp(const Color& from, const Color& to, float factor) {
    return {Lerp(from.R, to.R, factor), Lerp(from.G, to.G, factor), Lerp(from.B, to.B, factor), Lerp(from.A, to.A, factor)};
}
Quaternion Slerp(Quaternion from, Quaternion to, float factor) {
    return glm::slerp(from, to, Clamp01(factor));
}
Quaternion NormalisedLerp(Quaternion from, Quaternion to, float factor) {
    // A quaternion and its negative are the same turn; the flip makes the blend take the shorter
    // way.
    if (glm::dot(from, to) < 0) to = -to;
    const float f = Clamp01(factor);
    return glm::normalize(from * (1 - f) + to * f);
}
float LerpAngle(float from, float to, float factor) {
    // The shorter way round: from 350 to 10 the difference of -340 wraps to 20. The result isn't
    // wrapped, and ends at 370.
    float way = Wrap360(to - from);
    if (way > 180) way -= 360;
    return from + way * Clamp01(factor);
}
float SmoothStep(float from, float to, float factor) {
    const float f = Clamp01(factor);
    // Flat at both ends: a factor of 0.25 covers 0.15625 of the way.
    return from + (to - from) * f * f * (3 - 2 * f);
}
float PingPong(float time, float length) {
    if (length <= 0) return 0;
    // One turn goes there and back: for length 2, time 3 gives 2 - |3 - 2| = 1, and so does time
    // 5.
    const float turn = std::fmod(std::abs(time), 2 * length);
    return length - std::abs(turn - length);
}
// `normal` must have length 1, or the result is scaled wrongly.
Vector3 Reflect(Vector3 way, Vector3 normal) {
    return way - 2 * glm::dot(way, normal) * normal;
}

// Hashes the four whole-numbered corners round the point to values from 0 to 1 and blends them
// smoothly, first along x, then along y. The same point gives the same value.
float Noise(float x, float y) {
    const auto corner = [](int ix, int iy) {
        std::uint32_t h = static_cast<std::uint32_t>(ix) * 374761393u + static_cast<std::uint32_t>(iy) * 668265263u;
        h = (h ^ (h >> 13)) * 1274126177u;
        return static_cast<float>((h ^ (h >> 16)) & 0xFFFFFF) / static_cast<float>(0xFFFFFF);
    };
    // floor, as a plain cast would round -0.5 up to 0 and leave a negative fraction.
    const float fx = std::floor(x), fy = std::floor(y);
    const int ix = static_cast<int>(fx), iy = static_cast<int>(fy);
    const float low = SmoothStep(corner(ix, iy), corner(ix + 1, iy), x - fx);
    const float high = SmoothStep(corner(ix, iy + 1), corner(ix + 1, iy + 1), x - fx);
    return SmoothStep(low, high, y - fy);
}

bool Approximately(float a, float b) {
    // The tolerance grows with the numbers: about 0.001 at 1000. The tiny second bound lets 0
    // equal 0, since the comparison is strict.
    return std::abs(a - b) < std::max(1e-6f * std::max(std::abs(a), std::abs(b)), 8 * std::numeric_limits<float>::denorm_min());
}
bool Approximately(Vector3 a, Vector3 b) {
    return glm::dot(a - b, a - b) < 1e-10f;
}

}  // namespace Maths
}  // namespace Platform
