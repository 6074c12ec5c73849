/*
 * Draws each glyph of a face once, on first demand, and packs the pictures in rows onto textures.
 * Find looks in the entries and leaves the rest to Add, which moves the filling place along.
 */
#include "platform/text/GlyphPages.h"

#include "platform/text/FontFace.h"

namespace Platform {
namespace {

constexpr int PAGE_SIZE = 1024;  // some 250 letters

}  // namespace

const GlyphPages::Entry& GlyphPages::Find(const FontFace& face, std::uint32_t glyph) {
    const std::pair key(&face, glyph);
    const auto known = entries.find(key);
    // Blanks are remembered too, so they are not drawn again.
    return known != entries.end() ? known->second : entries.emplace(key, Add(face, glyph)).first->second;
}

GlyphPages::Entry GlyphPages::Add(const FontFace& face, std::uint32_t glyph) {
    const FontFace::Picture picture = face.Draw(glyph);
    const int width = picture.Pixels.Width, height = picture.Pixels.Height;
    // A glyph larger than a page is treated like a blank.
    if (width == 0 || width > PAGE_SIZE || height > PAGE_SIZE) return {};
    if (x + width > PAGE_SIZE) {
        y += rowHeight;
        x = rowHeight = 0;
    }
    // A full page is only let go of here; the entries on it still hold it.
    if (!page || y + height > PAGE_SIZE) {
        page = std::make_shared<Texture>(Pixels{PAGE_SIZE, PAGE_SIZE, std::vector<std::uint8_t>(PAGE_SIZE * PAGE_SIZE), 1});
        page->DistanceRange = FontFace::DISTANCE_RANGE;
        page->Mipmaps = false;  // smaller copies would round the letters off
        x = y = rowHeight = 0;
    }
    page->SetPixels(x, y, picture.Pixels);
    const Vector2 corner(x, y);
    x += width;
    rowHeight = std::max(rowHeight, height);
    return {page, picture.Place, {corner / float{PAGE_SIZE}, (corner + Vector2(width, height)) / float{PAGE_SIZE}}};
}

}  // namespace Platform
