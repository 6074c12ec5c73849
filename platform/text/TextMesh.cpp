/*
 * Lays a text out and turns it into quads in the object's own space, but only when something that
 * shapes them has changed. Drawing and measuring both go through Refresh first, which compares the
 * fields with the copies kept from the last build. Colour and material are read at each Collect,
 * so changing them costs no new layout.
 */
#include "platform/text/TextMesh.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(TextMesh)

void TextMesh::Refresh() const {
    constexpr TextAlignment LINES[] = {TextAlignment::UpperLeft, TextAlignment::UpperCenter, TextAlignment::UpperRight};
    const Shape now{{Font, size, style, LINES[static_cast<int>(alignment)], width > 0, richText, lineSpacing, tabSize},
                    anchor,
                    characterSize,
                    offsetZ,
                    width};
    if (shownShape == now && shownText == text) return;
    shownText = text;
    shownShape = now;
    const float scale = 0.1f * characterSize / TextStyle::LINE_HEIGHT;
    // The layout works in unscaled units, so the width is divided by the scale that the quads are
    // multiplied with later.
    const Vector2 room(now.Style.Wrap ? width / scale : 0, 0);
    const TextLayout layout = LayOutText(text, now.Style, room);
    const Vector2 lines = FractionOf(now.Style.Alignment), point = FractionOf(anchor);
    // With lines.x 0 and point.x 0.5 and no wrapping, the text moves left by half its width.
    const Vector2 shift = (layout.Size * Vector2(lines.x - point.x, point.y) - room * lines) * scale;
    BuildTextQuads(layout, quads, scale, {shift, offsetZ});
}

void TextMesh::Collect(const Camera&, std::vector<DrawItem>& items) {
    Refresh();
    for (std::size_t i = 0; i < quads.Pages.size(); ++i) {
        DrawItem item = MakeItem(quads.Quads, Look ? *Look.Shared() : *Platform::Font::TextMaterial());
        item.Part = quads.Quads.Parts[i];
        item.Picture = quads.Pages[i].get();
        item.Tint = color;
        item.Transparent = true;
        items.push_back(item);
    }
}

Bounds TextMesh::WorldBounds() const {
    Refresh();
    return quads.Quads.ComputeBounds().Transformed(Owner().Transform.WorldMatrix());
}

}  // namespace Platform
