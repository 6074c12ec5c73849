#include "render/Jpeg.h"

#include <turbojpeg.h>

#include <memory>
#include <stdexcept>

#include "render/PictureFile.h"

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

}  // namespace

Pixels DecodeJpeg(std::string_view text) {
    const Handle handle(tjInitDecompress());
    const auto* bytes = reinterpret_cast<const unsigned char*>(text.data());
    int width = 0, height = 0, sampling = 0, space = 0;
    Check(handle, tjDecompressHeader3(handle.get(), bytes, text.size(), &width, &height, &sampling, &space));
    if (width > MAX_PICTURE_SIDE || height > MAX_PICTURE_SIDE) throw std::runtime_error("JPEG: too large");
    Pixels pixels{width, height, std::vector<std::uint8_t>(std::size_t{4} * width * height)};
    Check(handle, tjDecompress2(handle.get(), bytes, text.size(), pixels.Bytes.data(), width, 0, height, TJPF_RGBA,
                                TJFLAG_BOTTOMUP | TJFLAG_LIMITSCANS));
    return pixels;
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
