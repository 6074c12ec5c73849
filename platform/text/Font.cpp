#include "platform/text/Font.h"

#include "platform/resources/Resources.h"
#include "platform/text/FontFace.h"
#include "platform/text/GlyphPages.h"

namespace Platform {

Font::Font(const ResourceFile& file) : pages(std::make_unique<GlyphPages>()) {
    const auto regular = std::make_shared<const std::string>(file.Bytes);
    const std::string ending = file.File.extension().string();
    const auto open = [&](FontStyle style, const char* name, bool slanted, bool bold) {
        auto own = std::make_shared<const std::string>(name ? file.Companion(name + ending) : "");
        faces[static_cast<int>(style)] =
            own->empty() ? std::make_unique<FontFace>(regular, slanted, bold) : std::make_unique<FontFace>(std::move(own));
    };
    open(FontStyle::Normal, nullptr, false, false);
    open(FontStyle::Bold, ".Bold", false, true);
    open(FontStyle::Italic, ".Italic", true, false);
    open(FontStyle::BoldItalic, ".BoldItalic", true, true);
}

Font::~Font() = default;

const std::shared_ptr<Material>& Font::TextMaterial() {
    static const auto material = std::make_shared<Material>(Material::Kind::Text);
    return material;
}

}  // namespace Platform
