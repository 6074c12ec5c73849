#pragma once

#include <array>
#include <boost/describe/enum.hpp>
#include <memory>

#include "platform/render/Material.h"
#include "platform/resources/Resource.h"

namespace Platform {

class FontFace;
class GlyphPages;
struct ResourceFile;

enum class FontStyle { Normal, Bold, Italic, BoldItalic };
BOOST_DESCRIBE_ENUM(FontStyle, Normal, Bold, Italic, BoldItalic)

// A typeface from a .ttf or .otf file. Files beside it bring its other styles: Andika.ttf, Andika.Bold.ttf, Andika.Italic.ttf,
// Andika.BoldItalic.ttf. A style without a file is made from the first one.
class Font : public Resource {
public:
    explicit Font(const ResourceFile& file);  // throws std::runtime_error when it is broken
    ~Font() override;

    // For whoever draws this font's letters.
    static const std::shared_ptr<Material>& TextMaterial();

    // For the layout.
    FontFace& Face(FontStyle style) const { return *faces[static_cast<int>(style)]; }
    GlyphPages& Pages() const { return *pages; }

private:
    std::array<std::unique_ptr<FontFace>, 4> faces;
    std::unique_ptr<GlyphPages> pages;
};

}  // namespace Platform
