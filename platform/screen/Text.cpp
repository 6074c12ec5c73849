/*
 * Lays its string out and passes the glyphs to the painter as quads. Drawing and measuring both go
 * through Make, which reuses a kept layout while its inputs are unchanged.
 */
#include "platform/screen/Text.h"

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/CanvasPainter.h"
#include "platform/screen/Control.h"

namespace Platform {

REGISTER_COMPONENT(Text)

TextStyle Text::Style() const {
    return {Font, fontSize, style, alignment, wrap, rich, lineSpacing};
}

const TextLayout& Text::Make(Made& made, const TextStyle& wanted, Vector2 room, int least, int most) const {
    // Comparing the inputs themselves lets the public fields be changed freely, without a call to
    // report it.
    if (made.Room == room && made.Least == least && made.Most == most && made.Style == wanted && made.Text == text) return made.Layout;
    TextStyle fitted = wanted;
    if (most > 0) fitted.Size = BestTextSize(text, wanted, room, least, most);
    // Keeps the wanted style, not the fitted one, or the comparison above would fail whenever best
    // fit changes the size.
    made = {text, wanted, room, least, most, LayOutText(text, fitted, room)};
    return made.Layout;
}

const TextLayout& Text::Layout() const {
    const Vector2 room = Owner().Rect()->Size();
    return bestFit ? Make(placed, Style(), room, minSize, std::max(minSize, maxSize)) : Make(placed, Style(), room, 0, 0);
}

float Text::PreferredWidth() const {
    TextStyle unwrapped = Style();
    unwrapped.Wrap = false;
    // Rounded up, so that a rectangle of this width isn't a fraction too narrow for the line.
    return std::ceil(Make(inOneLine, unwrapped, {0, 0}, 0, 0).Size.x);
}

float Text::PreferredHeight() const {
    // Best fit depends on the rectangle's height, so the height is measured at fontSize instead.
    return bestFit ? MeasureText(text, Style(), Owner().Rect()->Size().x) : Layout().Size.y;
}

void Text::Draw(CanvasPainter& painter) {
    const Rect room = Owner().Rect()->LocalRect();
    const Vector2 upperLeft(room.Min.x, room.Max.y);
    for (const TextLayout::Glyph& glyph : Layout().Glyphs) {
        painter.Use(material.Shared(), glyph.Page);
        painter.AddQuad({glyph.Place.Min + upperLeft, glyph.Place.Max + upperLeft}, glyph.UV);
    }
}

bool Text::IsPointerTarget() const {
    return Owner().Get<Control>();
}

}  // namespace Platform
