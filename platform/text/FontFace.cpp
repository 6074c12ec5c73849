/*
 * Opens one font file twice, with FreeType for outlines and with HarfBuzz for shaping. Shape turns
 * a stretch of text into glyph indices and advances; Draw turns such an index into a picture of
 * distances to the letter's edge, which GlyphOutline measures. Both are const, yet they work in
 * the one buffer and the one glyph slot of this face, so two threads must not use the same face at
 * once.
 */
#include "platform/text/FontFace.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include FT_TRUETYPE_TABLES_H
#include <hb.h>

#include <stdexcept>

#include "platform/text/GlyphOutline.h"

namespace Platform {
namespace {

constexpr int PIXELS_PER_EM = 64;  // enough for corners that look sharp at twice this size
// 8 pixels on every side, as far out as the picture can tell a distance.
constexpr int MARGIN = FontFace::DISTANCE_RANGE / 2;
constexpr float SLANT = 0.2f, EMBOLDENING = 0.04f;  // ems

template <auto Destroy>
struct Destroyer {
    void operator()(auto* object) const { Destroy(object); }
};

}  // namespace

// Fonts are loaded on several threads, so each has a library of its own.
struct FontFace::Libraries {
    // Members are destroyed in reverse order, so the face is closed before the library it came
    // from.
    std::unique_ptr<FT_LibraryRec_, Destroyer<FT_Done_FreeType>> FreeType;
    std::unique_ptr<FT_FaceRec_, Destroyer<FT_Done_Face>> Face;
    std::unique_ptr<hb_font_t, Destroyer<hb_font_destroy>> Shaper;
    std::unique_ptr<hb_buffer_t, Destroyer<hb_buffer_destroy>> Buffer;
};

FontFace::FontFace(const std::filesystem::path& file, bool slanted, bool bold)
    : libraries(std::make_unique<Libraries>()), slanted(slanted), bold(bold) {
    FT_Library library = nullptr;
    if (FT_Init_FreeType(&library)) throw std::runtime_error("FreeType does not start");
    // Handed over at once, so that a throw further down still frees it.
    libraries->FreeType.reset(library);
    FT_Face face = nullptr;
    if (FT_New_Face(library, file.c_str(), 0, &face)) throw std::runtime_error("this is no font");
    libraries->Face.reset(face);
    if (!FT_IS_SCALABLE(face)) throw std::runtime_error("the font has no outlines");
    // A file that is bold already is not emboldened a second time.
    if (face->style_flags & FT_STYLE_FLAG_BOLD) this->bold = false;
    // The size is in 64ths of a point, and at 72 dpi a point is a pixel: an em becomes 64 pixels.
    FT_Set_Char_Size(face, 0, PIXELS_PER_EM * 64, 72, 72);

    hb_blob_t* blob = hb_blob_create_from_file(file.c_str());
    hb_face_t* shaped = hb_face_create(blob, 0);
    libraries->Shaper.reset(hb_font_create(shaped));
    libraries->Buffer.reset(hb_buffer_create());
    // The HarfBuzz font holds on to its face and the face to its blob; only the references of this
    // constructor are given back.
    hb_face_destroy(shaped);
    hb_blob_destroy(blob);

    const auto* table = static_cast<const TT_OS2*>(FT_Get_Sfnt_Table(face, FT_SFNT_OS2));
    // The table has a capital height from version 2 on; without a usable one, 0.7 em is taken.
    const float capitals = table && table->version >= 2 ? static_cast<float>(table->sCapHeight) / face->units_per_EM : 0;
    capitalHeight = capitals > 0 ? capitals : 0.7f;
}

FontFace::~FontFace() = default;

bool FontFace::Has(char32_t letter) const {
    return FT_Get_Char_Index(libraries->Face.get(), letter) != 0;
}

void FontFace::Shape(std::string_view text, std::size_t begin, std::size_t end, std::vector<Glyph>& glyphs) const {
    // Every letter keeps a glyph of its own: children learn to read, and texts appear letter by letter.
    static const hb_feature_t FEATURES[] = {{HB_TAG('l', 'i', 'g', 'a'), 0, 0, HB_FEATURE_GLOBAL_END},
                                            {HB_TAG('c', 'l', 'i', 'g'), 0, 0, HB_FEATURE_GLOBAL_END}};
    hb_buffer_t* buffer = libraries->Buffer.get();
    hb_buffer_reset(buffer);
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    // The whole text goes in, so that neighbours of the stretch count as context and clusters are
    // byte positions in the whole text.
    hb_buffer_add_utf8(buffer, text.data(), static_cast<int>(text.size()), static_cast<unsigned>(begin), static_cast<int>(end - begin));
    hb_buffer_guess_segment_properties(buffer);
    hb_shape(libraries->Shaper.get(), buffer, FEATURES, 2);

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer, &count);
    // The shaper was given no scale, so its lengths are font units: 1000 at 2000 units per em
    // become 0.5.
    const float em = libraries->Face->units_per_EM;
    for (unsigned i = 0; i < count; ++i)
        glyphs.push_back({infos[i].codepoint,
                          infos[i].cluster,
                          static_cast<float>(positions[i].x_advance) / em,
                          {static_cast<float>(positions[i].x_offset) / em, static_cast<float>(positions[i].y_offset) / em}});
}

FontFace::Picture FontFace::Draw(std::uint32_t glyph) const {
    const FT_Face face = libraries->Face.get();
    if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return {};
    // In 64ths of a pixel: 0.04 * 64 * 64 gives 163, some 2.5 pixels.
    if (bold) FT_Outline_Embolden(&face->glyph->outline, static_cast<FT_Pos>(EMBOLDENING * PIXELS_PER_EM * 64));
    if (slanted) {
        // Fixed point with 16 bits of fraction. x grows by 0.2 of y: a point 50 pixels above the
        // line moves 10 to the right.
        const FT_Matrix slant = {0x10000, static_cast<FT_Fixed>(SLANT * 0x10000), 0, 0x10000};
        FT_Outline_Transform(&face->glyph->outline, &slant);
    }
    // Copied before rendering, which turns the glyph slot into a bitmap.
    GlyphOutline outline(face->glyph->outline);
    if (FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL)) return {};
    const FT_Bitmap& bitmap = face->glyph->bitmap;
    if (bitmap.width == 0 || bitmap.rows == 0) return {};

    const int rows = static_cast<int>(bitmap.rows), columns = static_cast<int>(bitmap.width);
    const int width = columns + 2 * MARGIN, height = rows + 2 * MARGIN;
    // In pixels from the glyph's origin, y up: a top of 40 with 50 rows puts the lower edge at
    // -10, and the margin at -18.
    const Vector2 corner(face->glyph->bitmap_left - MARGIN, face->glyph->bitmap_top - rows - MARGIN);
    const auto isInside = [&](Vector2 point) {
        const int x = static_cast<int>(std::floor(point.x)) - face->glyph->bitmap_left;
        const int y = face->glyph->bitmap_top - 1 - static_cast<int>(std::floor(point.y));  // FreeType begins with the top row
        return x >= 0 && x < columns && y >= 0 && y < rows && bitmap.buffer[y * bitmap.pitch + x] >= 128;
    };
    outline.KeepEdge(isInside);
    const std::vector<float> distances = outline.Distances(corner, width, height, MARGIN);

    Picture picture{{width, height, std::vector<std::uint8_t>(distances.size()), 1}, {}};
    for (std::size_t i = 0; i < distances.size(); ++i) {
        const Vector2 middle = corner + Vector2(i % width, i / width) + 0.5f;
        const float distance = isInside(middle) ? distances[i] : -distances[i];
        // The edge becomes 128, 8 pixels inside 255 and 8 outside 0. Distances stops at MARGIN,
        // half the range, so the byte cannot overflow.
        picture.Pixels.Bytes[i] = static_cast<std::uint8_t>((distance / DISTANCE_RANGE + 0.5f) * 255 + 0.5f);
    }
    picture.Place = {corner / float{PIXELS_PER_EM}, (corner + Vector2(width, height)) / float{PIXELS_PER_EM}};
    return picture;
}

}  // namespace Platform
