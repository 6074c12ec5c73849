#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/render/Mesh.h"
#include "platform/render/Texture.h"
#include "platform/text/Font.h"

namespace Platform {

enum class TextAlignment { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight };
BOOST_DESCRIBE_ENUM(TextAlignment, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter,
                    LowerRight)

// How much lies to the left and above: 0, 0.5 or 1.
Vector2 FractionOf(TextAlignment alignment);

struct TextStyle {
    static constexpr float LINE_HEIGHT = 1.25f;  // of the size, in every font; capitals stand in its middle

    std::shared_ptr<Platform::Font> Font;  // none: the one for reading, "Fonts/Andika"
    float Size = 34;                       // of the letters, in virtual pixels
    FontStyle Style = FontStyle::Normal;
    TextAlignment Alignment = TextAlignment::MiddleCenter;
    bool Wrap = true;
    bool Rich = true;  // <b>, <size=n>; unknown and unclosed tags are shown as text
    float LineSpacing = 1;
    int TabSize = 4;  // spaces

    bool operator==(const TextStyle&) const = default;
};

// Where every letter of a text stands. The same layout measures and draws.
struct TextLayout {
    struct Glyph {
        Rect Place;  // in a space whose origin is the room's upper left corner, y up
        Rect UV;
        std::shared_ptr<Texture> Page;  // white letters, see Texture::DistanceRange
        std::size_t Letter;             // byte position in the text
    };
    std::vector<Glyph> Glyphs;
    Vector2 Size = {0, 0};  // that the text needs
    int Lines = 0;
    struct Stop {
        std::size_t Letter;
        Vector2 Place;
    };
    std::vector<Stop> Stops;  // before each letter, and behind the last one

    // Where the line goes on before the letter at that byte of the text, or behind the last one: its upper edge.
    Vector2 Caret(std::size_t letter = std::string::npos) const;
};

// `room`: the rectangle to align in; its width wraps lines when the style says so.
TextLayout LayOutText(std::string_view text, const TextStyle& style, Vector2 room);
// The height that a label with these values needs.
float MeasureText(std::string_view text, const TextStyle& style, float width);
// The largest whole size in [minimum, maximum] at which the text fits the room.
float BestTextSize(std::string_view text, TextStyle style, Vector2 room, int minimum, int maximum);

// The letters as quads, ready to draw: one part of the mesh for each page.
struct TextQuads {
    Mesh Quads;
    std::vector<std::shared_ptr<Texture>> Pages;
};
// Builds them anew, in the layout's own space; `scale` and `shift` are applied to every corner.
void BuildTextQuads(const TextLayout& layout, TextQuads& quads, float scale = 1, Vector3 shift = {0, 0, 0});

}  // namespace Platform
