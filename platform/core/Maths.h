#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <string_view>

namespace Platform {

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Quaternion = glm::quat;
using Matrix4 = glm::mat4;

// Red, green, blue and alpha, 0 to 1.
struct Color {
    float R = 1, G = 1, B = 1, A = 1;

    // From "#RRGGBB" or "#RRGGBBAA"; throws std::invalid_argument for anything else.
    static Color FromHex(std::string_view text);
    Color WithAlpha(float alpha) const { return {R, G, B, alpha}; }
    Color operator*(const Color& other) const { return {R * other.R, G * other.G, B * other.B, A * other.A}; }
    // Equal when the squared difference is below 1e-10.
    bool operator==(const Color& other) const;
};

// An upright rectangle: lower left and upper right corner.
struct Rect {
    Vector2 Min = {0, 0}, Max = {0, 0};

    Vector2 Size() const { return Max - Min; }
    Vector2 Centre() const { return (Min + Max) * 0.5f; }
    bool Contains(Vector2 point) const { return point.x >= Min.x && point.x < Max.x && point.y >= Min.y && point.y < Max.y; }
    bool Overlaps(const Rect& other) const {
        return Min.x < other.Max.x && other.Min.x < Max.x && Min.y < other.Max.y && other.Min.y < Max.y;
    }
};

// Left-handed: x right, y up, z forward. Angles are in degrees; Euler angles turn about z, then x, then y, in world axes. Yaw 0 faces
// +z, yaw 90 faces +x, a positive pitch looks down.
namespace Maths {

Quaternion FromEuler(Vector3 degrees);
Vector3 ToEuler(Quaternion rotation);  // each in [0, 360)
Quaternion LookRotation(Vector3 forward, Vector3 up = {0, 1, 0});

float Lerp(float from, float to, float factor);  // the factor is clamped to 0..1 in all of these
Vector3 Lerp(Vector3 from, Vector3 to, float factor);
Color Lerp(const Color& from, const Color& to, float factor);
Quaternion Slerp(Quaternion from, Quaternion to, float factor);
Quaternion NormalisedLerp(Quaternion from, Quaternion to, float factor);
float LerpAngle(float from, float to, float factor);  // the short way round
float SmoothStep(float from, float to, float factor);
float PingPong(float time, float length);
Vector3 Reflect(Vector3 way, Vector3 normal);
float Noise(float x, float y);  // smooth, in [0, 1], mean 0.5

// Floats are about equal when they differ by less than max(1e-6 of the larger one, 8 times the smallest float).
bool Approximately(float a, float b);
bool Approximately(Vector3 a, Vector3 b);  // squared difference below 1e-10

}  // namespace Maths

}  // namespace Platform
