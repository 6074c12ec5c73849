#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/render/Texture.h"

namespace Platform {

// One font file in one style. All lengths are in ems: 1 is the size of the letters.
class FontFace {
public:
    struct Glyph {
        std::uint32_t Index;
        std::size_t Letter;  // byte position in the text
        float Advance;
        Vector2 Offset;
    };
    // What a glyph looks like, as the distances that Texture::DistanceRange explains.
    struct Picture {
        Platform::Pixels Pixels;  // none for a blank
        Rect Place;               // seen from where the glyph stands on the line
    };
    static constexpr int DISTANCE_RANGE = 16;

    // Slanted and bold make up for a missing file. Throws std::runtime_error when the file is broken.
    explicit FontFace(const std::filesystem::path& file, bool slanted = false, bool bold = false);
    ~FontFace();

    bool Has(char32_t letter) const;
    float CapitalHeight() const { return capitalHeight; }
    // The glyphs for the bytes from `begin` to `end`, from left to right.
    void Shape(std::string_view text, std::size_t begin, std::size_t end, std::vector<Glyph>& glyphs) const;
    Picture Draw(std::uint32_t glyph) const;

private:
    struct Libraries;
    std::unique_ptr<Libraries> libraries;
    bool slanted, bold;
    float capitalHeight;
};

}  // namespace Platform
