#pragma once

#include "platform/core/Maths.h"

namespace Engine::MathUtils {

// A whole number from 0 to range, both included; the two ends are half as likely as the others.
int GetRandInt(int range);
float GetRandFloat(float range);

// a at t = x, b at t = y, and straight on beyond. With x = y it is a.
float Interp(float a, float b, float t, float x, float y);
float Interpclamp(float a, float b, float t, float x, float y);
// Two pieces that meet in (y, b).
float Interpclamp(float a, float b, float c, float t, float x, float y, float z);
float Remap(float value, float fromMin, float fromMax, float toMin, float toMax);

float Wrap(float x, float xMin, float xMax);
float AngleWrap(float degrees);

float UnitDot(Platform::Vector3 a, Platform::Vector3 b);  // clamped to [-1, 1]
Platform::Vector3 SafeCross(Platform::Vector3 a, Platform::Vector3 b);
bool Vector3Equals(Platform::Vector3 a, Platform::Vector3 b);
// Unlike those of Platform::Maths these go on beyond 0 and 1.
Platform::Vector3 Lerp(Platform::Vector3 a, Platform::Vector3 b, float t);
Platform::Quaternion Lerp(Platform::Quaternion a, Platform::Quaternion b, float t);

}  // namespace Engine::MathUtils
