#pragma once

#include "platform/screen/Graphic.h"
#include "platform/text/Text.h"

namespace Platform {

// A label.
class Text : public Graphic {
public:
    Text() : Graphic(Platform::Font::TextMaterial()) {}

    std::string text;
    std::shared_ptr<Platform::Font> Font;  // none: the one for reading
    float fontSize = 34;
    FontStyle style = FontStyle::Normal;
    TextAlignment alignment = TextAlignment::MiddleCenter;
    bool wrap = true;
    bool rich = true;  // <b>, <size=n>
    float lineSpacing = 1;
    // Best fit: the largest whole size from minSize to maxSize at which the text fits its rectangle takes the place of fontSize.
    bool bestFit = false;
    int minSize = 30, maxSize = 80;

    // What it would need: in one line, and at its present width.
    float PreferredWidth() const;
    float PreferredHeight() const;
    // At its present size.
    const TextLayout& Layout() const;

    void Draw(CanvasPainter& painter) override;
    bool IsPointerTarget() const override;  // only where its own object has a control

    COMPONENT(Text, Graphic, text, Font, fontSize, style, alignment, wrap, rich, lineSpacing, bestFit, minSize, maxSize)

private:
    // A layout, and what it was made for.
    struct Made {
        std::string Text;
        TextStyle Style;
        Vector2 Room = {-1, -1};
        int Least = 0, Most = 0;  // of best fit
        TextLayout Layout;
    };
    const TextLayout& Make(Made& made, const TextStyle& wanted, Vector2 room, int least, int most) const;
    TextStyle Style() const;

    mutable Made placed, inOneLine;
};

}  // namespace Platform
