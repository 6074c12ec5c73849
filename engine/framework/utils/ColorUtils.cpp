#include "engine/framework/utils/ColorUtils.h"

#include <cmath>

namespace Engine::ColorUtils {

int ColourToInt(const Platform::Color& colour) {
    // Halves go to the even neighbour, the default rounding of nearbyint.
    const auto channel = [](float value) { return static_cast<int>(std::nearbyint(value * 255)); };
    return (channel(colour.R) << 16) | (channel(colour.G) << 8) | channel(colour.B);
}

Platform::Color IntToColour(int hexColour) {
    const auto channel = [hexColour](int shift) { return static_cast<float>((hexColour >> shift) & 0xFF) / 255; };
    return {channel(16), channel(8), channel(0), 1};
}

}  // namespace Engine::ColorUtils
