#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/Maths.h"
#include "render/Texture.h"
#include "resources/Resource.h"

namespace Platform {

enum class FontStyle { Normal, Bold, Italic, BoldItalic };
enum class TextAlignment { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight };

// A typeface from a .ttf or .otf file.
class Font : public Resource {
public:
    struct Implementation;
    explicit Font(std::string bytes);
    ~Font() override;
    std::unique_ptr<Implementation> Inner;
};

struct TextStyle {
    std::shared_ptr<Platform::Font> Font;  // none: the default font, see TextLayout.cpp
    float Size = 34;                       // of a line, in virtual pixels
    FontStyle Style = FontStyle::Normal;
    TextAlignment Alignment = TextAlignment::MiddleCenter;
    bool Wrap = true;
    bool Rich = true;  // <b>, <size=n>; other tags are shown as text
    float LineSpacing = 1;
    Color Tint;
};

// Where every letter of a text stands. The same layout measures and draws.
struct TextLayout {
    struct Glyph {
        Rect Place;  // in a space whose origin is the room's upper left corner, y up
        Rect UV;
        std::shared_ptr<Texture> Page;  // white letters, coverage in alpha
        Color Tint;
        std::size_t Letter;  // byte position in the text
    };
    std::vector<Glyph> Glyphs;
    Vector2 Size = {0, 0};  // that the text needs
    int Lines = 0;
};

// `room`: the rectangle to align in; its width wraps lines when the style says so.
TextLayout LayOutText(std::string_view text, const TextStyle& style, Vector2 room);
// The height that a label with these values needs.
float MeasureText(std::string_view text, const TextStyle& style, float width);
// The largest whole size in [minimum, maximum] at which the text fits the room.
float BestTextSize(std::string_view text, TextStyle style, Vector2 room, int minimum, int maximum);

}  // namespace Platform
