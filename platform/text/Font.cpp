/*
 * Opens four styles when a font is loaded and gives them one store of drawn letters; a style
 * without a file of its own becomes a slanted or bold face made from the main file.
 */
#include "platform/text/Font.h"

#include "platform/resources/Resources.h"
#include "platform/text/FontFace.h"
#include "platform/text/GlyphPages.h"

namespace Platform {

Font::Font(const ResourceFile& file) : pages(std::make_unique<GlyphPages>()) {
    const auto open = [&](FontStyle style, const char* name, bool slanted, bool bold) {
        std::filesystem::path own = file.File;
        // The name goes before the old extension: Andika.ttf with ".Bold" becomes Andika.Bold.ttf,
        // and with "" it stays as it is.
        own.replace_extension(name + file.File.extension().string());
        const bool exists = std::filesystem::exists(own);
        faces[static_cast<int>(style)] = exists ? std::make_unique<FontFace>(own) : std::make_unique<FontFace>(file.File, slanted, bold);
    };
    open(FontStyle::Normal, "", false, false);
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
