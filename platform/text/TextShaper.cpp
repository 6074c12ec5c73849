/*
 * Turns a text into one long row of glyphs, tabs and line ends, and keeps the result for the next
 * time. Shape looks in the cache and calls ShapeAnew for what is new. That reads the spans of rich
 * text, cuts each into runs that one font can draw, has each run shaped, and at last marks where
 * lines may break. Wrapping and size are left to whoever reads the result.
 */
#include "platform/text/TextShaper.h"

#include "platform/core/Log.h"
#include "platform/core/Utf8.h"
#include "platform/resources/Resources.h"
#include "platform/text/FontFace.h"
#include "platform/text/GlyphPages.h"
#include "platform/text/RichText.h"

namespace Platform {
namespace {

constexpr const char* READING_FONT = "Fonts/Andika";
constexpr std::size_t MOST_KEPT = 2000;  // shaped texts
constexpr float SPACE_WIDTH = 0.25f;     // of a tab's spaces, in ems

using Kind = ShapedText::Letter::Kind;

// Adds boldness without losing a slant that the style already has.
FontStyle WithBold(FontStyle style) {
    return style == FontStyle::Italic || style == FontStyle::BoldItalic ? FontStyle::BoldItalic : FontStyle::Bold;
}

bool Within(char32_t letter, char32_t first, char32_t last) {
    return letter >= first && letter <= last;
}
// Marks and invisible signs belong to the letter before them.
bool IsMark(char32_t letter) {
    return Within(letter, 0x300, 0x36F) || Within(letter, 0x200B, 0x200F) || Within(letter, 0xFE00, 0xFE0F);
}
bool IsEmoji(char32_t letter) {
    return letter >= 0x1F000 || Within(letter, 0x2600, 0x27BF);
}

bool IsDash(std::string_view text, std::size_t at) {
    const std::string_view rest = text.substr(at);
    return rest.starts_with("–") || rest.starts_with("—");
}

// Lines may end after blanks and after a dash between words, and in need after a hyphen.
void FindBreaks(std::string_view text, std::vector<ShapedText::Letter>& letters) {
    for (std::size_t i = 0; i < letters.size(); ++i) {
        ShapedText::Letter& letter = letters[i];
        // Only a sign between two plain letters counts as inside a word: the hyphen in
        // "well-known" does, while one at the start of a line or with blanks around it doesn't.
        const bool inside = i > 0 && i + 1 < letters.size() && letters[i - 1].What == Kind::Plain && letters[i + 1].What == Kind::Plain;
        letter.IsHyphen = inside && text[letter.Byte] == '-';
        letter.MayBreakAfter = letter.What == Kind::Space || letter.What == Kind::Tab || (inside && IsDash(text, letter.Byte));
    }
}

}  // namespace

TextShaper::TextShaper() {
    Resources::Get().AddKind({{".ttf", ".otf"}, [](const ResourceFile& file) { return std::make_shared<Font>(file); }, {}});
}

const ShapedText& TextShaper::Shape(std::string_view text, const TextStyle& style) {
    std::string key(text);
    key += '\0';
    // Style and rich flag share one character: a style of value 1 with rich text gives 1 * 2 + 1,
    // so '3'. Size is not in the key, since the lengths are in ems.
    key += static_cast<char>('0' + static_cast<int>(style.Style) * 2 + style.Rich);
    // The address can stand for the font because the kept text holds that font in MainFont, so no
    // other font can take the address while the entry lives.
    key += std::to_string(reinterpret_cast<std::uintptr_t>(style.Font.get()));
    if (const auto known = shaped.find(key); known != shaped.end()) return known->second;
    // Everything goes at once when the cache is full. This is what ends the life of references
    // handed out before; adding to the map alone would leave them valid.
    if (shaped.size() >= MOST_KEPT) shaped.clear();
    return shaped.emplace(std::move(key), ShapeAnew(text, style)).first->second;
}

ShapedText TextShaper::ShapeAnew(std::string_view text, const TextStyle& style) {
    // The font is sought at the first shaping only, so a missing one is reported once and not
    // looked for again.
    if (!std::exchange(readingSought, true)) {
        reading = Resources::Get().Load<Font>(READING_FONT);
        if (!reading) Log::Error("The font for reading is missing: texts without a font of their own stay invisible.");
    }
    ShapedText result{{}, style.Font ? style.Font : reading};
    if (!result.MainFont) return result;

    std::vector<FontFace::Glyph> glyphs;
    for (const TextSpan& span : style.Rich ? ReadRichText(text) : std::vector<TextSpan>{{0, text.size()}}) {
        const FontStyle spanStyle = span.Bold ? WithBold(style.Style) : style.Style;
        // Letters that the font lacks come from the one for reading, emoji that both lack are left out.
        const auto fontFor = [&](char32_t letter) -> const Font* {
            for (const Font* font : {result.MainFont.get(), reading.get()})
                if (font && font->Face(spanStyle).Has(letter)) return font;
            // A letter that no font has still goes to the main font; only an emoji gets none, and
            // add then drops its run.
            return IsEmoji(letter) ? nullptr : result.MainFont.get();
        };
        const auto add = [&](const Font* font, std::size_t begin, std::size_t end) {
            if (!font || begin == end) return;
            const FontFace& face = font->Face(spanStyle);
            glyphs.clear();
            face.Shape(text, begin, end, glyphs);
            for (const FontFace::Glyph& glyph : glyphs)
                result.Letters.push_back({text[glyph.Letter] == ' ' ? Kind::Space : Kind::Plain, false,
                                          &font->Pages().Find(face, glyph.Index), glyph.Letter, span.Size, glyph.Advance, glyph.Offset});
        };

        const Font* font = nullptr;
        std::size_t begin = span.Begin;
        for (std::size_t at = span.Begin; at < span.End;) {
            const std::size_t here = at;
            const char32_t letter = Utf8::Next(text, at);
            const bool control = letter < ' ';
            // A mark stays in the run of the letter before it, even when that run has no font, so
            // the signs after a dropped emoji vanish with it. A mark that opens a run has to find
            // a font itself.
            const Font* next = control ? nullptr : IsMark(letter) && here > begin ? font : fontFor(letter);
            if (next != font || control) {
                add(font, begin, here);
                font = next;
                begin = here;
            }
            if (letter == '\n') result.Letters.push_back({Kind::NewLine, false, nullptr, here, span.Size});
            if (letter == '\t') result.Letters.push_back({Kind::Tab, false, nullptr, here, span.Size, SPACE_WIDTH});
            // The next run starts behind the control character, so it never reaches the font. In
            // "a\tb" the tab closes the run of bytes 0 to 1, becomes a letter of its own, and the
            // next run begins at byte 2.
            if (control) begin = at;
        }
        add(font, begin, span.End);
    }
    // This waits until all spans are done, since a letter's neighbours may lie in another span or
    // run.
    FindBreaks(text, result.Letters);
    return result;
}

}  // namespace Platform
