#pragma once

#include "platform/core/Maths.h"

namespace Engine::ColorUtils {

// Colours as one number, 0xRRGGBB; alpha is not kept. Saved records hold them in this form.
constexpr int RED = 0xCA7C83;
constexpr int GREEN = 0x9CBFA2;
constexpr int WHITE = 0xFFFFFF;
constexpr int BROWN = 0x343025;
constexpr int GREY = 0xF2E5C0;

int ColourToInt(const Platform::Color& colour);
Platform::Color IntToColour(int hexColour);

inline Platform::Color Red() {
    return IntToColour(RED);
}
inline Platform::Color Green() {
    return IntToColour(GREEN);
}
inline Platform::Color White() {
    return IntToColour(WHITE);
}
inline Platform::Color Brown() {
    return IntToColour(BROWN);
}
inline Platform::Color Grey() {
    return IntToColour(GREY);
}

}  // namespace Engine::ColorUtils
