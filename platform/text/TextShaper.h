#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "platform/core/Single.h"
#include "platform/text/GlyphPages.h"
#include "platform/text/Text.h"

namespace Platform {

// A text's glyphs in one long line. Lengths are in ems, so one shaping serves every size and width.
struct ShapedText {
    struct Letter {
        enum class Kind { Plain, Space, Tab, NewLine };
        Kind What = Kind::Plain;
        bool MayBreakAfter = false;
        const GlyphPages::Entry* Picture = nullptr;  // of plain letters
        std::size_t Byte = 0;
        float Size = 0;  // 0: the style's
        float Advance = 0;
        Vector2 Offset = {0, 0};
        bool IsHyphen = false;  // inside a word: a line ends there only when it is too short for the word
    };
    std::vector<Letter> Letters;
    std::shared_ptr<Font> MainFont;  // none when no font is there at all: then there are no letters
};

// Knows the fonts, and keeps the texts that it has shaped.
class TextShaper : public Single<TextShaper> {
public:
    TextShaper();

    // What is given is good until the next call.
    const ShapedText& Shape(std::string_view text, const TextStyle& style);

private:
    ShapedText ShapeAnew(std::string_view text, const TextStyle& style);

    std::shared_ptr<Font> reading;  // for styles without a font, and for letters that a font lacks
    bool readingSought = false;
    std::unordered_map<std::string, ShapedText> shaped;
};

}  // namespace Platform
