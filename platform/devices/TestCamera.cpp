/*
 * Paints each picture from the current time alone, so nothing is kept between calls and a picture
 * is always ready. Row 0 is the bottom one.
 */
#include "platform/devices/TestCamera.h"

#include <cmath>

#include "platform/scene/Loop.h"

namespace Platform {
namespace {

constexpr int WIDTH = 320, HEIGHT = 240, HORIZON = HEIGHT / 2, SUN_SIZE = 25, SUN_HEIGHT = 180;
constexpr double SUN_SECONDS = 4;  // from side to side

using Colour = std::array<std::uint8_t, 4>;
constexpr Colour SKY = {120, 190, 240, 255}, SUN = {255, 215, 90, 255};
constexpr Colour BARS[] = {{230, 80, 70, 255}, {240, 160, 60, 255}, {110, 190, 100, 255}, {70, 120, 200, 255}, {150, 90, 180, 255}};

Colour ColourAt(int x, int y, double sun) {
    // Five bars of 64 columns each: x = 63 gives 315 / 320 = 0, x = 64 gives 1, and x = 319 gives
    // 4, the last.
    if (y < HORIZON) return BARS[x * std::size(BARS) / WIDTH];
    return std::hypot(x - sun, y - SUN_HEIGHT) < SUN_SIZE ? SUN : SKY;
}

}  // namespace

std::optional<Pixels> TestCamera::Next() {
    // After 5 seconds, 5 / 4 leaves 0.25, which puts the sun's middle at column 80.
    const double sun = std::fmod(Time::Real() / SUN_SECONDS, 1) * WIDTH;
    Pixels pixels{WIDTH, HEIGHT, {}};
    pixels.Bytes.reserve(WIDTH * HEIGHT * 4);
    for (int y = 0; y < HEIGHT; ++y)
        for (int x = 0; x < WIDTH; ++x) {
            const Colour colour = ColourAt(x, y, sun);
            pixels.Bytes.insert(pixels.Bytes.end(), colour.begin(), colour.end());
        }
    return pixels;
}

}  // namespace Platform
