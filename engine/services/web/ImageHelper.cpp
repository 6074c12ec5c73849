/*
 * Finds a picture's width and height from its first bytes, without decoding it. GetDimensions
 * picks a decoder by signature and hands it a Reader that begins just after that signature; the
 * decoder skips to the size and passes it through Checked. Whatever goes wrong on the way is
 * thrown as std::runtime_error.
 */
#include "engine/services/web/ImageHelper.h"

#include <cstdint>
#include <stdexcept>

#include "platform/render/PictureFile.h"

using namespace std::string_view_literals;

namespace Engine::ImageHelper {
namespace {

constexpr const char* errorMessage = "Could not recognise image format.";

class Reader {
public:
    explicit Reader(std::string_view bytes) : left(bytes) {}

    void Skip(std::size_t count) {
        // All reading passes through here, so a picture that is cut off throws before a byte
        // beyond its end is touched.
        if (count > left.size()) throw std::runtime_error("The picture ends too early.");
        left.remove_prefix(count);
    }
    std::uint8_t Byte() {
        const std::string_view before = left;
        Skip(1);
        return static_cast<std::uint8_t>(before.front());
    }
    // The most significant byte first, or last.
    std::uint32_t Big(int bytes) {
        std::uint32_t number = 0;
        // The bytes 01 02 give 1 << 8 | 2 = 258; Little makes 513 of them.
        for (int i = 0; i < bytes; ++i) number = number << 8 | Byte();
        return number;
    }
    std::uint32_t Little(int bytes) {
        std::uint32_t number = 0;
        for (int i = 0; i < bytes; ++i) number |= static_cast<std::uint32_t>(Byte()) << 8 * i;
        return number;
    }

private:
    std::string_view left;
};

Size Checked(std::uint32_t width, std::uint32_t height) {
    constexpr std::uint32_t MOST = Platform::MAX_DOWNLOADED_SIDE;
    // Compared while still unsigned, so that a number too large for int is refused before the
    // casts.
    if (!width || !height || width > MOST || height > MOST) throw std::runtime_error("No picture has this size.");
    return {static_cast<int>(width), static_cast<int>(height)};
}

Size DecodeBitmap(Reader& reader) {
    // With the 2 bytes of the signature this leads to offset 18, where the width stands.
    reader.Skip(16);
    // Read in a statement of its own: C++ doesn't fix the order in which arguments are evaluated,
    // and the width comes first.
    const std::uint32_t width = reader.Little(4);
    return Checked(width, reader.Little(4));
}

Size DecodeGif(Reader& reader) {
    const std::uint32_t width = reader.Little(2);
    return Checked(width, reader.Little(2));
}

Size DecodePng(Reader& reader) {
    // The length and the type of the first chunk, 4 bytes each.
    reader.Skip(8);
    const std::uint32_t width = reader.Big(4);
    return Checked(width, reader.Big(4));
}

Size DecodeJfif(Reader& reader) {
    constexpr std::uint8_t START_OF_FRAME = 0xC0;
    // Goes from segment to segment until the frame header; a segment that doesn't begin with 0xFF
    // ends the search.
    while (reader.Byte() == 0xFF) {
        const std::uint8_t marker = reader.Byte();
        const std::uint32_t length = reader.Big(2);
        if (marker == START_OF_FRAME) {
            // The sample precision; after it the height comes before the width, unlike in the
            // other formats.
            reader.Skip(1);
            const std::uint32_t height = reader.Big(2);
            return Checked(reader.Big(2), height);
        }
        if (length < 2) break;
        // The length counts its own two bytes, which are read already: for 16, another 14 are
        // skipped. Below 2 the subtraction would wrap around.
        reader.Skip(length - 2);
    }
    throw std::runtime_error(errorMessage);
}

struct Format {
    std::string_view Signature;
    Size (*Decode)(Reader&);
};
constexpr Format imageFormatDecoders[] = {{"BM"sv, DecodeBitmap},
                                          {"GIF87a"sv, DecodeGif},
                                          {"GIF89a"sv, DecodeGif},
                                          {"\x89PNG\r\n\x1a\n"sv, DecodePng},
                                          {"\xFF\xD8"sv, DecodeJfif}};

}  // namespace

Size GetDimensions(std::string_view bytes) {
    for (const Format& format : imageFormatDecoders) {
        if (!bytes.starts_with(format.Signature)) continue;
        Reader reader(bytes.substr(format.Signature.size()));
        return format.Decode(reader);
    }
    throw std::runtime_error(errorMessage);
}

}  // namespace Engine::ImageHelper
