#pragma once

#include <optional>

#include "platform/render/Renderer.h"
#include "platform/text/Text.h"

namespace Platform {

// A text that stands in the scene, readable from its -z side. A line is 0.1 × size × character size units high.
class TextMesh : public Renderer {
public:
    enum class LineAlignment { Left, Center, Right };
    BOOST_DESCRIBE_NESTED_ENUM(LineAlignment, Left, Center, Right)

    std::string text;
    std::shared_ptr<Platform::Font> Font;  // none: the one for reading
    float size = 30;
    float characterSize = 1;
    Color color;
    FontStyle style = FontStyle::Normal;
    bool richText = true;
    LineAlignment alignment = LineAlignment::Left;    // of the lines among each other
    TextAlignment anchor = TextAlignment::UpperLeft;  // the point of the text that stands at the object
    int tabSize = 4;                                  // spaces
    float lineSpacing = 1;
    float offsetZ = 0;  // away from the reader
    float width = 0;    // of the longest line; 0: they break only where the text does

    void Collect(const Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;

    COMPONENT(TextMesh, Renderer, text, Font, size, characterSize, color, style, richText, alignment, anchor, tabSize, lineSpacing, offsetZ,
              width)

private:
    // What the quads were built for, besides the text.
    struct Shape {
        TextStyle Style;
        TextAlignment Anchor;
        float CharacterSize, OffsetZ, Width;
        bool operator==(const Shape&) const = default;
    };
    void Refresh() const;

    mutable std::string shownText;
    mutable std::optional<Shape> shownShape;
    mutable TextQuads quads;
};

}  // namespace Platform
