// Measuring, wrapping and placing letters.
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/text/Text.h"
#include "platform/text/TextMesh.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

class TextTest : public TinyWorld {
protected:
    TextTest() { Runtime(); }
    // The letters of each line, as they stand below each other.
    std::vector<std::string> Lines(const std::string& text, TextStyle style, Vector2 room) {
        std::vector<std::string> lines;
        // The style is a copy, so the caller's own spacing stays as it was.
        style.LineSpacing = 2;  // no letter reaches into the next line
        float last = 0;
        std::size_t lastLetter = 0;
        for (const TextLayout::Glyph& glyph : LayOutText(text, style, room).Glyphs) {
            // Heights grow upwards: a letter whose top lies below the bottom of the letter before
            // it begins a new line.
            if (lines.empty() || glyph.Place.Max.y < last) lines.emplace_back();
            // Blanks have no glyph and show only as a gap in the letter numbers. A gap of any
            // length becomes one blank, and none is put at the start of a line.
            if (!lines.back().empty() && glyph.Letter > lastLetter + 1) lines.back() += ' ';
            // Letter counts bytes, so this picks whole letters only from plain ASCII text.
            lines.back() += text[glyph.Letter];
            last = glyph.Place.Min.y;
            lastLetter = glyph.Letter;
        }
        return lines;
    }
    static constexpr float LINE = TextStyle::LINE_HEIGHT;
};

using List = std::vector<std::string>;

}  // namespace

TEST_F(TextTest, FontsHaveEveryLetterOfTheFiveLanguages) {
    const std::string letters =
        "AÁÂÃÀÄBCČĆÇDĐEÉÊÈËFGHIÍÎÌÏJKLMNOÓÔÕÒÖPQRSŠTUÚÛÙÜVWŴẂẀẄXYŶÝỲŸZŽaáâãàäbcčćçdđeéêèëfghiíîìïjklmnoóôõòöpqrsštuúûùüvwŵẃẁẅxyŷýỳÿzž"
        "0123456789⁰¹²³⁴⁵⁶⁷⁸⁹⁻–—“”‘’…!?&%";
    for (const char* font : {"Fonts/Andika", "Fonts/Baloo2"})
        for (const FontStyle fontStyle : {FontStyle::Normal, FontStyle::Bold, FontStyle::Italic, FontStyle::BoldItalic}) {
            TextStyle style;
            style.Font = Resources::Get().Load<Font>(font);
            ASSERT_TRUE(style.Font);
            style.Style = fontStyle;
            style.Wrap = false;
            // The place of a letter's picture in the font's texture, or an empty rectangle if the
            // text does not give exactly one glyph.
            const auto pictureOf = [&](const std::string& letter) {
                const auto glyphs = LayOutText(letter, style, {0, 0}).Glyphs;
                return glyphs.size() == 1 ? glyphs[0].UV : Rect();
            };
            const Rect unknown = pictureOf("\u0e01");  // Thai: the box for letters that are missing
            EXPECT_GT(unknown.Size().x, 0);
            for (std::size_t at = 0; at < letters.size();) {
                // Cuts out one UTF-8 letter: its first byte and all following bytes of the form
                // 10xxxxxx. For é, the bytes C3 A9, A9 & C0 is 80, so both are taken together.
                const std::size_t begin = at++;
                while (at < letters.size() && (letters[at] & 0xC0) == 0x80) ++at;
                const std::string letter = letters.substr(begin, at - begin);
                const Rect picture = pictureOf(letter);
                EXPECT_GT(picture.Size().x, 0) << font << " " << letter;
                // A letter the font lacks would get the same box as the Thai one.
                EXPECT_NE(picture.Min, unknown.Min) << font << " " << letter;
            }
        }
}

TEST_F(TextTest, LinesWrapAtWordsAndKeepTheirBreaks) {
    TextStyle style;
    // A room of width 0 sets no limit, so this is the width of both words on one line. One unit
    // less must already push the second word down.
    const float width = LayOutText("one two", style, {0, 0}).Size.x;
    EXPECT_EQ(Lines("one two three", style, {width, 0}), (List{"one two", "three"})) << "what was measured fits exactly";
    EXPECT_EQ(Lines("one two   three", style, {width, 0}), (List{"one two", "three"})) << "blanks hang over the edge";
    EXPECT_EQ(Lines("one two", style, {width - 1, 0}), (List{"one", "two"}));
    // A carriage return with a line feed counts as one break, not two.
    EXPECT_EQ(Lines("a\r\nb\nc", style, {width, 0}), (List{"a", "b", "c"}));
    // The whole word is wider than the line, so it may break after its hyphen. The case below has
    // a hyphen too, but there the word fits on a line of its own.
    EXPECT_EQ(Lines("aaa-bbbbb", style, {width, 0}), (List{"aaa-", "bbbbb"}));
    EXPECT_EQ(Lines("m a-bbb", style, {width - 1, 0}), (List{"m", "a-bbb"})) << "a word that fits on a line stays whole";
    const List cut = Lines("mmmmmmmmmmmm", style, {width, 0});
    EXPECT_GT(cut.size(), 1u) << "a word longer than the line is cut";
    style.Wrap = false;
    EXPECT_EQ(Lines("one two three", style, {width, 0}).size(), 1u);
}

TEST_F(TextTest, MeasureAndLayoutAgree) {
    const std::string story =
        "In the beginning God created the heavens and the earth. Now the earth was formless and empty,\ndarkness was over the surface of "
        "the deep – and the <b>Spirit</b> of God was hovering over the <size=60>waters</size>.\n";
    for (const float width : {90.0f, 333.3f, 512.0f, 1000.0f})
        for (const float size : {30.0f, 34.0f, 60.0f}) {
            TextStyle style;
            style.Size = size;
            const TextLayout layout = LayOutText(story, style, {width, 100});
            // Compared exactly: a caller that reserves the measured height must get just that
            // height from the layout.
            EXPECT_EQ(MeasureText(story, style, width), layout.Size.y);
            EXPECT_LE(layout.Size.x, width + 0.1f);
        }
    TextStyle style;
    style.Size = 40;
    EXPECT_FLOAT_EQ(MeasureText("one", style, 500), 40 * LINE);
    EXPECT_FLOAT_EQ(MeasureText("", style, 500), 40 * LINE) << "an empty line is one, too";
    // The break at the end opens a third, empty line: 3 * 40 = 120.
    EXPECT_FLOAT_EQ(MeasureText("one\ntwo\n", style, 500), 120 * LINE);
    style.LineSpacing = 2;
    // Spacing stretches only the step from line to line, not the last line: 2 * 40 + 40 = 120.
    EXPECT_FLOAT_EQ(MeasureText("one\ntwo", style, 500), 120 * LINE);
}

TEST_F(TextTest, AlignmentPlacesTheTextInItsRoom) {
    TextStyle style;
    style.Size = 40;
    const Vector2 room(500, 300);
    for (int place = 0; place < 9; ++place) {
        style.Alignment = static_cast<TextAlignment>(place);
        const TextLayout layout = LayOutText("nn\nnnnn", style, room);
        // The break has no glyph, so glyph 2 is the first letter of the second, longer line, which
        // gives both side margins.
        const float left = layout.Glyphs[2].Place.Min.x, right = room.x - layout.Glyphs.back().Place.Max.x;
        // The room's top is at 0 and heights fall below it, so the distance from the top is the
        // negated height.
        const float above = -layout.Glyphs.front().Place.Max.y, below = room.y + layout.Glyphs.back().Place.Min.y;
        const Vector2 expected = FractionOf(style.Alignment);
        // The share of the free space that lies to the left: 0 at the left edge, 0.5 in the
        // middle, 1 at the right edge.
        EXPECT_NEAR(left / (left + right), expected.x, 0.02) << place;
        EXPECT_NEAR(above / (above + below), expected.y, 0.1) << place;
    }
    EXPECT_GT(LayOutText("a ", style, room).Caret().x, LayOutText("a", style, room).Caret().x) << "the caret follows blanks";
}

TEST_F(TextTest, CentredLinesAreAboutEquallyLong) {
    TextStyle style;
    style.Size = 40;
    const std::string text = "There is no internet right now. You can still play!";
    style.Alignment = TextAlignment::MiddleLeft;
    // A tenth narrower than the whole text on one line, so it needs a second line. Aligned left,
    // the first line takes all it can hold; centred, the break moves forward to even out the two.
    const Vector2 room(LayOutText(text, style, {0, 0}).Size.x * 0.9f, 200);
    EXPECT_EQ(Lines(text, style, room), (List{"There is no internet right now. You can still", "play!"}));
    style.Alignment = TextAlignment::MiddleCenter;
    EXPECT_EQ(Lines(text, style, room), (List{"There is no internet right", "now. You can still play!"}));
    EXPECT_EQ(Lines(text + "\nThere is no internet right now. You can", style, room),
              (List{"There is no internet right", "now. You can still play!", "There is no internet right now. You can"}))
        << "each paragraph for itself";
}

TEST_F(TextTest, TagsFormatOnlyWhenTheyAreWhole) {
    // Each text stands beside the letters that remain visible. Blanks have no glyph, so 3 < 4 > 2
    // shows as 3<4>2. Where two pairs cross, the bold pair counts and the size pair stays as text.
    const std::pair<const char*, const char*> cases[] = {
        {"<b>ab</b>c", "abc"},
        {"<size=50>ab</size>", "ab"},
        {"a<b>b", "a<b>b"},
        {"a</b>b", "a</b>b"},
        {"<i>a</i>", "<i>a</i>"},
        {"3 < 4 > 2", "3<4>2"},
        {"<size=x>a</size>", "<size=x>a</size>"},
        {"<b><size=50>a</b></size>", "<size=50>a</size>"},
        {"<size=50><b>a</b>b</size>", "ab"},
    };
    TextStyle style;
    style.Wrap = false;
    for (const auto& [text, shown] : cases) {
        std::string letters;
        for (const auto& glyph : LayOutText(text, style, {0, 0}).Glyphs) letters += text[glyph.Letter];
        EXPECT_EQ(letters, shown) << text;
    }
    // The larger letter decides the height of the whole line.
    EXPECT_FLOAT_EQ(MeasureText("a<size=68>b</size>", style, 0), 68 * LINE);
    const auto width = [&](const char* text) { return LayOutText(text, style, {0, 0}).Size.x; };
    EXPECT_GT(width("<b>wood</b>"), width("wood"));
    style.Rich = false;
    // With Rich off the tags are letters like any others, so eight are shown instead of one.
    EXPECT_GT(width("<b>a</b>"), width("a") * 3);
}

TEST_F(TextTest, BestSizeIsTheLargestThatFits) {
    TextStyle style;
    const std::string text = "Where did Noah build the ark?";
    for (const Vector2& room : {Vector2(300, 200), Vector2(900, 60), Vector2(400, 400)}) {
        const float best = BestTextSize(text, style, room, 10, 200);
        style.Size = best;
        EXPECT_LE(MeasureText(text, style, room.x), room.y);
        style.Size = best + 1;
        const TextLayout larger = LayOutText(text, style, room);
        // One size more must fail, either because the text gets too high or because its word
        // "Where" would no longer fit on a line uncut.
        EXPECT_TRUE(larger.Size.y > room.y || BestTextSize("Where", style, room, 10, 200) < best + 1) << "no word is cut for it";
    }
    // Where everything fits the upper limit is returned, and where nothing fits the lower one,
    // even though the text is then too large.
    EXPECT_EQ(BestTextSize(text, style, {2000, 2000}, 10, 50), 50);
    EXPECT_EQ(BestTextSize(text, style, {10, 10}, 30, 50), 30);
    // Only the width may decide for a single word. If it could be cut to fit, the higher room
    // would allow a larger size.
    EXPECT_EQ(BestTextSize("Nebuchadnezzar", style, {100, 1000}, 5, 200), BestTextSize("Nebuchadnezzar", style, {100, 50}, 5, 200));
}

TEST_F(TextTest, BrokenFontsAndTextsDoNoHarm) {
    Write("Bad.ttf", "no font at all");
    EXPECT_FALSE(Resources::Get().Load<Font>("Bad"));
    ASSERT_EQ(TakeFaults().size(), 1u);
    // The first two bytes never occur in UTF-8, C3 lacks its second byte, and the last letter
    // breaks off after two of three bytes.
    EXPECT_NO_THROW(LayOutText("\xff\xfe\xc3 a\xe2\x80", {}, {100, 100}));
    EXPECT_EQ(LayOutText("😀", {}, {100, 100}).Glyphs.size(), 0u) << "emoji are left out";
}

TEST_F(TextTest, WorldTextHasItsHeightAndAnchor) {
    TextMesh& text = Object::Make("sign").Add<TextMesh>();
    text.text = "Hn\nHn\nHn";
    text.size = 40;
    text.characterSize = 0.5f;  // a line is 2 units high
    text.anchor = TextAlignment::MiddleCenter;
    const Bounds bounds = text.WorldBounds();
    EXPECT_NEAR(bounds.Centre().x, 0, 0.1);
    EXPECT_NEAR(bounds.Centre().y, 0, 0.1);
    // Three lines of 2 units would make 6. The bounds are expected a little smaller.
    EXPECT_NEAR(bounds.Max.y - bounds.Min.y, 5.4, 0.4);
    text.anchor = TextAlignment::LowerRight;
    text.alignment = TextMesh::LineAlignment::Right;
    // The anchor is the point of the text that lies at the object's place. With the lower right
    // corner there, the text extends to the left and upwards.
    EXPECT_NEAR(text.WorldBounds().Max.x, 0, 0.3);
    EXPECT_NEAR(text.WorldBounds().Min.y, 0.2, 0.4);
}

TEST_F(TextTest, WorldTextBreaksAtItsWidth) {
    TextMesh& text = Object::Make("sign").Add<TextMesh>();
    text.text = "Thank you for the fish, the boat and the lake";
    text.anchor = TextAlignment::MiddleCenter;
    text.alignment = TextMesh::LineAlignment::Center;
    const Bounds line = text.WorldBounds();
    text.width = 20;
    const Bounds lines = text.WorldBounds();
    EXPECT_GT(line.Max.x - line.Min.x, 40);
    EXPECT_LE(lines.Max.x - lines.Min.x, 20);
    // More than 40 units of text broken at a width of 20 must become more than twice as high.
    EXPECT_GT(lines.Max.y - lines.Min.y, 2 * (line.Max.y - line.Min.y));
    // The added lines spread evenly around the anchor, so the centre stays where it was.
    EXPECT_NEAR(lines.Centre().x, 0, 0.2);
    EXPECT_NEAR(lines.Centre().y, 0, 0.5);
}
