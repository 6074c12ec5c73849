#pragma once

#include "engine/framework/utils/ColorUtils.h"

// The colours of the lamps, for whatever is shown about them.
namespace Game::Dezod::DezodDefines::DezodColor {

inline constexpr int ORANGE = 0xD49B05, GREEN = 0x3A7213;

inline Platform::Color Orange() {
    return Engine::ColorUtils::IntToColour(ORANGE);
}
inline Platform::Color Green() {
    return Engine::ColorUtils::IntToColour(GREEN);
}

}  // namespace Game::Dezod::DezodDefines::DezodColor
