#include "platform/render/Pace.h"

#include "platform/render/Graphics.h"

namespace Platform {
namespace {

constexpr int COUNTED = 45;            // frames, until their mean tells
constexpr double SLOW = 1.0 / 30;      // seconds for a frame
constexpr double INTERRUPTION = 0.25;  // seconds: something was loaded

}  // namespace

Pace::Pace() : best(Graphics::Get().Quality()) {}

void Pace::Count(double frame) {
    if (frame > INTERRUPTION) return;
    fluent += frame;
    time += frame;
    if (++frames < COUNTED) return;
    const bool slow = time / frames > SLOW;
    frames = 0;
    time = 0;
    if (slow && Graphics::Get().Quality() > 0) {
        if (Graphics::Get().Quality() < best) patience *= 2;
        Change(-1);
    } else if (!slow && fluent > patience && Graphics::Get().Quality() < best) {
        Change(1);
    }
}

void Pace::Change(int step) {
    Graphics::Get().SetQuality(Graphics::Get().Quality() + step);
    fluent = 0;
}

}  // namespace Platform
