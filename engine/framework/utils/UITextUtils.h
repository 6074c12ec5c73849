#pragma once

#include "platform/text/Text.h"

namespace Engine::UITextUtils {

// The height that a label needs for the text. Without a font it is the one for reading.
inline float CalcHeight(const std::string& text, std::shared_ptr<Platform::Font> font, int fontSize, bool wordWrap, float width) {
    Platform::TextStyle style;
    style.Font = std::move(font);
    style.Size = static_cast<float>(fontSize);
    style.Wrap = wordWrap;
    return Platform::MeasureText(text, style, width);
}

}  // namespace Engine::UITextUtils
