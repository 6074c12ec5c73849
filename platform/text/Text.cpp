/*
 * Breaks shaped letters into lines, gives each letter its place and makes quads of them. Letters
 * have their lengths in ems, so one shaping serves every size, and SizeOf and AdvanceOf turn them
 * into real lengths. Break does the wrapping for layout, measuring and the search for a size
 * alike; LayOutText also evens out centred lines. BuildTextQuads then works from the finished
 * layout alone.
 */
#include "platform/text/Text.h"

#include <algorithm>

#include "platform/text/FontFace.h"
#include "platform/text/GlyphPages.h"
#include "platform/text/TextShaper.h"

namespace Platform {
namespace {

using Letter = ShapedText::Letter;

struct Line {
    // End is one past the last letter; a new line character belongs to no line.
    std::size_t Begin, End;  // letters; blanks at the end count for the caret only
    float Width = 0, FullWidth = 0;
    float Size = 0;  // of the largest letters
    float Height() const { return Size * TextStyle::LINE_HEIGHT; }
};

struct Lines {
    std::vector<Line> All;
    Vector2 Size = {0, 0};
    bool BrokenWord = false;  // one is longer than a line
    int Hyphens = 0;          // at which a line ends
};

float SizeOf(const Letter& letter, const TextStyle& style) {
    return letter.Size > 0 ? letter.Size : style.Size;
}
float AdvanceOf(const Letter& letter, const TextStyle& style) {
    // A tab is as wide as TabSize times its own advance.
    const float count = letter.What == Letter::Kind::Tab ? static_cast<float>(style.TabSize) : 1;
    return letter.Advance * SizeOf(letter, style) * count;
}
bool IsBlank(const Letter& letter) {
    return letter.What != Letter::Kind::Plain;
}

Line Measure(const std::vector<Letter>& letters, std::size_t begin, std::size_t end, const TextStyle& style) {
    Line line{begin, end};
    for (std::size_t i = begin; i < end; ++i) {
        line.FullWidth += AdvanceOf(letters[i], style);
        line.Size = std::max(line.Size, SizeOf(letters[i], style));
        // Stops growing at the last visible letter. Two letters and a space of 10 each give a
        // Width of 20 and a FullWidth of 30.
        if (!IsBlank(letters[i])) line.Width = line.FullWidth;
    }
    // An empty line still needs a height.
    if (line.Size == 0) line.Size = style.Size;
    return line;
}

// Where a line that begins at `begin` ends when it may be `width` wide. A word that is too long for a line is cut after a hyphen, or
// between letters.
std::size_t EndOfLine(const std::vector<Letter>& letters, std::size_t begin, float width, const TextStyle& style, Lines& lines) {
    float used = 0;
    std::size_t lastBreak = begin, lastHyphen = begin;
    for (std::size_t i = begin; i < letters.size(); ++i) {
        if (letters[i].What == Letter::Kind::NewLine) return i;
        used += AdvanceOf(letters[i], style);
        // Blanks may stick out past the edge; only a visible letter forces a break.
        if (used > width && !IsBlank(letters[i])) {
            // The end of a word comes first, then a hyphen, and a cut between letters last.
            if (lastBreak > begin) return lastBreak;
            if (lastHyphen > begin) return ++lines.Hyphens, lastHyphen;
            lines.BrokenWord = true;
            // Moves back so that glyphs of the same byte stay together.
            std::size_t end = i;
            while (end > begin && letters[end].Byte == letters[end - 1].Byte) --end;
            // At least one letter per line, or Break would never come to an end in a very narrow
            // room.
            return std::max(end, begin + 1);
        }
        if (letters[i].MayBreakAfter) lastBreak = i + 1;
        if (letters[i].IsHyphen) lastHyphen = i + 1;
    }
    return letters.size();
}

// `rooms`: how wide each paragraph may be; the last one also holds for those after it.
Lines Break(const ShapedText& text, const TextStyle& style, const std::vector<float>& rooms) {
    const std::vector<Letter>& letters = text.Letters;
    Lines lines;
    std::size_t begin = 0, paragraph = 0;
    while (true) {
        // `rooms` must have at least one entry. A room of 0 or less means no limit.
        const float room = rooms[std::min(paragraph, rooms.size() - 1)];
        const float width = style.Wrap && room > 0 ? room + 0.01f : std::numeric_limits<float>::max();  // what was measured fits exactly
        const std::size_t end = EndOfLine(letters, begin, width, style, lines);
        lines.All.push_back(Measure(letters, begin, end, style));
        const bool newLine = end < letters.size() && letters[end].What == Letter::Kind::NewLine;
        // Checked after the line is added, so an empty text has one line and a new line at the
        // very end is followed by an empty one.
        if (end == letters.size()) break;
        begin = end + newLine;
        paragraph += newLine;
    }
    for (const Line& line : lines.All) {
        lines.Size.x = std::max(lines.Size.x, line.Width);
        // Spacing does not count behind the last line: three lines of height 25 with a spacing of
        // 2 need 50 + 50 + 25 = 125.
        lines.Size.y += line.Height() * (&line == &lines.All.back() ? 1 : style.LineSpacing);
    }
    return lines;
}

// Centred lines of a paragraph are about equally long, so that no word is left alone in the last one.
Lines BreakEvenly(const ShapedText& text, const TextStyle& style, float room) {
    Lines best = Break(text, style, {room});
    // Nothing to even out in a single line, and a broken word shows that the room is too narrow
    // already.
    if (!style.Wrap || FractionOf(style.Alignment).x != 0.5f || best.All.size() < 2 || best.BrokenWord) return best;
    const auto newLines = std::ranges::count(text.Letters, Letter::Kind::NewLine, &Letter::What);
    // One for each paragraph, and all begin at the width of the widest line.
    std::vector<float> rooms(newLines + 1, best.Size.x);
    for (float& width : rooms) {
        float tooNarrow = 0, enough = width;
        // Halves the range for one paragraph while the others keep their widths, until it is known
        // to a quarter of the letter size. Lines of 290 and 40 may so become about 170 and 160.
        while (enough - tooNarrow > style.Size / 4) {
            width = (tooNarrow + enough) / 2;
            Lines narrower = Break(text, style, rooms);
            // A narrower width counts only if it costs no further line, no cut word and no further
            // hyphen.
            const bool fits = !narrower.BrokenWord && narrower.Hyphens <= best.Hyphens && narrower.All.size() == best.All.size();
            (fits ? enough : tooNarrow) = width;
            if (fits) best = std::move(narrower);
        }
        // The last try may have failed, so the narrowest width that did fit is put back for the
        // paragraphs still to come.
        width = enough;
    }
    return best;
}

}  // namespace

Vector2 FractionOf(TextAlignment alignment) {
    const int place = static_cast<int>(alignment);
    // Relies on the order of the enum, three to a row: MiddleRight is 5, so (2, 1) becomes (1,
    // 0.5).
    return Vector2(place % 3, place / 3) * 0.5f;
}

TextLayout LayOutText(std::string_view text, const TextStyle& style, Vector2 room) {
    const ShapedText& shaped = TextShaper::Get().Shape(text, style);
    const Lines lines = BreakEvenly(shaped, style, room.x);
    const float capitals = shaped.MainFont ? shaped.MainFont->Face(style.Style).CapitalHeight() : 0;

    TextLayout layout;
    layout.Size = lines.Size;
    layout.Lines = static_cast<int>(lines.All.size());
    layout.Glyphs.reserve(shaped.Letters.size());
    layout.Stops.reserve(shaped.Letters.size() + 1);
    const Vector2 free = FractionOf(style.Alignment);
    // y points up from the room's upper edge. A text of 60 in the middle of a room of 100 begins
    // at -20; one that is too tall sticks out above.
    float top = (lines.Size.y - room.y) * free.y;
    for (const Line& line : lines.All) {
        // Puts capitals in the middle of the line: at size 20 with a height of 25 and capitals of
        // 0.7, the letters stand 19.5 below the top, which leaves 5.5 above and below. Width
        // leaves out the blanks at the end, so they do not shift the line.
        Vector2 pen((room.x - line.Width) * free.x, top - (line.Height() + capitals * line.Size) * 0.5f);
        for (std::size_t i = line.Begin; i < line.End; ++i) {
            const Letter& letter = shaped.Letters[i];
            const float size = SizeOf(letter, style);
            // Blanks get a stop as well, though they have no glyph.
            layout.Stops.push_back({letter.Byte, {pen.x, top}});
            if (letter.Picture && letter.Picture->Page) {
                const Vector2 origin = pen + letter.Offset * size;
                const Rect& place = letter.Picture->Place;
                layout.Glyphs.push_back(
                    {{origin + place.Min * size, origin + place.Max * size}, letter.Picture->UV, letter.Picture->Page, letter.Byte});
            }
            pen.x += AdvanceOf(letter, style);
        }
        if (&line == &lines.All.back()) layout.Stops.push_back({text.size(), {pen.x, top}});
        top -= line.Height() * style.LineSpacing;
    }
    return layout;
}

Vector2 TextLayout::Caret(std::size_t letter) const {
    // Bytes without a stop, such as those of tags and new lines, lead to the next letter that has
    // one. Stops must not be empty, which LayOutText ensures.
    const auto stop = std::ranges::find_if(Stops, [letter](const Stop& one) { return one.Letter >= letter; });
    return (stop == Stops.end() ? Stops.back() : *stop).Place;
}

float MeasureText(std::string_view text, const TextStyle& style, float width) {
    // Evening out is not needed here, as it keeps the number of lines.
    return Break(TextShaper::Get().Shape(text, style), style, {width}).Size.y;
}

float BestTextSize(std::string_view text, TextStyle style, Vector2 room, int minimum, int maximum) {
    // Shaped once; the search below changes only the size. Letters with a size of their own keep
    // it.
    const ShapedText& shaped = TextShaper::Get().Shape(text, style);
    const auto fits = [&](int size) {
        style.Size = static_cast<float>(size);
        const Lines lines = Break(shaped, style, {room.x});
        // A size that would cut a word counts as too large, even if the pieces had room.
        return !lines.BrokenWord && lines.Size.x <= room.x + 0.01f && lines.Size.y <= room.y + 0.01f;
    };
    // `best` rises and `tooLarge` falls until they are neighbours: 10 to 40 starts with 10 and 41
    // and tries 25. The minimum itself is not tried; it is the answer when nothing larger fits.
    int best = minimum, tooLarge = std::max(maximum, minimum) + 1;
    while (best + 1 < tooLarge) {
        const int middle = (best + tooLarge) / 2;
        (fits(middle) ? best : tooLarge) = middle;
    }
    return static_cast<float>(best);
}

void BuildTextQuads(const TextLayout& layout, TextQuads& quads, float scale, Vector3 shift) {
    Mesh& mesh = quads.Quads;
    mesh.Vertices.clear();
    mesh.Indices.clear();
    mesh.Parts.clear();
    quads.Pages.clear();
    // Pages in the order of their first letter; the part with the same index belongs to each.
    for (const TextLayout::Glyph& glyph : layout.Glyphs)
        if (std::ranges::find(quads.Pages, glyph.Page) == quads.Pages.end()) quads.Pages.push_back(glyph.Page);
    for (const auto& page : quads.Pages) {
        const auto firstIndex = static_cast<std::uint32_t>(mesh.Indices.size());
        for (const TextLayout::Glyph& glyph : layout.Glyphs) {
            if (glyph.Page != page) continue;
            const auto first = static_cast<std::uint32_t>(mesh.Vertices.size());
            // Lower left, upper left, upper right, lower right; the indices below make two
            // triangles of them that share the diagonal.
            for (const Vector2& corner : {Vector2(0, 0), Vector2(0, 1), Vector2(1, 1), Vector2(1, 0)})
                mesh.Vertices.push_back({Vector3(glm::mix(glyph.Place.Min, glyph.Place.Max, corner) * scale, 0) + shift,
                                         {0, 0, -1},
                                         glm::mix(glyph.UV.Min, glyph.UV.Max, corner),
                                         {}});
            for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) mesh.Indices.push_back(first + corner);
        }
        // Six indices for each letter: two letters on a page make a part of 12.
        mesh.Parts.push_back({firstIndex, static_cast<std::uint32_t>(mesh.Indices.size()) - firstIndex});
    }
    mesh.Changed();
}

}  // namespace Platform
