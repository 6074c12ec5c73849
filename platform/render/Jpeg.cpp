#include "platform/render/Jpeg.h"

#include <turbojpeg.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

#include "platform/render/PictureFile.h"

namespace Platform {
namespace {

constexpr int QUALITY = 75;

struct End {
    void operator()(void* handle) const { tjDestroy(handle); }
};
using Handle = std::unique_ptr<void, End>;

// Warnings count, too: that is how cut-off data shows.
void Check(const Handle& handle, int result) {
    if (result != 0) throw std::runtime_error(std::string("JPEG: ") + tjGetErrorStr2(handle.get()));
}

// How a camera was held, as the photo's notes (Exif) tell it: 1 for upright, up to 8; also 1 where they tell nothing.
int ReadOrientation(std::string_view jpeg) {
    const auto number = [&](std::size_t at, int size, bool lowFirst) {
        unsigned value = 0;
        for (int i = 0; i < size && at + size <= jpeg.size(); ++i)
            value = value << 8 | static_cast<unsigned char>(jpeg[lowFirst ? at + size - 1 - i : at + i]);
        return value;
    };
    constexpr unsigned NOTES = 0xFFE1, PICTURE = 0xFFDA, ORIENTATION = 0x0112;
    constexpr std::string_view TITLE("Exif\0\0", 6);
    for (std::size_t at = 2; at < jpeg.size() && number(at, 2, false) != PICTURE; at += 2 + number(at + 2, 2, false)) {
        const std::size_t start = at + 4 + TITLE.size();
        if (number(at, 2, false) != NOTES || start > jpeg.size() || jpeg.substr(at + 4, TITLE.size()) != TITLE) continue;
        const bool lowFirst = jpeg.substr(start, 2) == "II";
        const std::size_t list = start + number(start + 4, 4, lowFirst);
        const unsigned count = number(list, 2, lowFirst);
        for (unsigned i = 0; i < count; ++i) {
            const std::size_t entry = list + 2 + std::size_t{12} * i;
            if (number(entry, 2, lowFirst) != ORIENTATION) continue;
            const unsigned orientation = number(entry + 8, 2, lowFirst);
            return orientation >= 1 && orientation <= 8 ? static_cast<int>(orientation) : 1;
        }
        return 1;
    }
    return 1;
}

Pixels Upright(Pixels photo, int orientation) {
    struct Way {
        bool Turned, FromRight, FromBelow;  // rows become columns; in which order columns and rows are read
    };
    constexpr Way WAYS[] = {{false, false, false}, {false, true, false}, {false, true, true}, {false, false, true},
                            {true, false, false},  {true, false, true},  {true, true, true},  {true, true, false}};
    if (orientation == 1) return photo;
    const Way way = WAYS[orientation - 1];
    const int width = way.Turned ? photo.Height : photo.Width, height = way.Turned ? photo.Width : photo.Height;
    Pixels upright{width, height, std::vector<std::uint8_t>(photo.Bytes.size())};
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            int column = way.Turned ? y : x, row = way.Turned ? x : y;  // from the upper left corner
            if (way.FromRight) column = photo.Width - 1 - column;
            if (way.FromBelow) row = photo.Height - 1 - row;
            const std::size_t from = std::size_t(photo.Height - 1 - row) * photo.Width + column;
            std::copy_n(&photo.Bytes[from * 4], 4, &upright.Bytes[(std::size_t(height - 1 - y) * width + x) * 4]);
        }
    return upright;
}

}  // namespace

Pixels DecodeJpeg(std::string_view text, int maxSide) {
    const Handle handle(tjInitDecompress());
    const auto* bytes = reinterpret_cast<const unsigned char*>(text.data());
    int width = 0, height = 0, sampling = 0, space = 0;
    Check(handle, tjDecompressHeader3(handle.get(), bytes, text.size(), &width, &height, &sampling, &space));
    if (std::max(width, height) > maxSide) throw std::runtime_error("JPEG: too large");
    Pixels pixels{width, height, std::vector<std::uint8_t>(std::size_t{4} * width * height)};
    Check(handle, tjDecompress2(handle.get(), bytes, text.size(), pixels.Bytes.data(), width, 0, height, TJPF_RGBA,
                                TJFLAG_BOTTOMUP | TJFLAG_LIMITSCANS));
    return Upright(std::move(pixels), ReadOrientation(text));
}

std::string EncodeJpeg(const Pixels& pixels) {
    const Handle handle(tjInitCompress());
    std::string bytes(tjBufSize(pixels.Width, pixels.Height, TJSAMP_420), '\0');
    auto* start = reinterpret_cast<unsigned char*>(bytes.data());
    unsigned long size = bytes.size();
    Check(handle, tjCompress2(handle.get(), pixels.Bytes.data(), pixels.Width, 0, pixels.Height, TJPF_RGBA, &start, &size, TJSAMP_420,
                              QUALITY, TJFLAG_BOTTOMUP | TJFLAG_NOREALLOC));
    bytes.resize(size);
    return bytes;
}

}  // namespace Platform
