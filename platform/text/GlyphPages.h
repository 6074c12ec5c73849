#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <utility>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/render/Texture.h"

namespace Platform {

class FontFace;

// The letters of a font as they have been needed so far, side by side on textures.
class GlyphPages {
public:
    struct Entry {
        std::shared_ptr<Texture> Page;  // none for a blank
        Rect Place;                     // in ems, seen from where the glyph stands on the line
        Rect UV;
    };
    const Entry& Find(const FontFace& face, std::uint32_t glyph);

private:
    Entry Add(const FontFace& face, std::uint32_t glyph);

    std::map<std::pair<const FontFace*, std::uint32_t>, Entry> entries;
    std::shared_ptr<Texture> page;  // the one being filled, row by row from below
    int x = 0, y = 0, rowHeight = 0;
};

}  // namespace Platform
