#include "platform/render/Png.h"

#include <png.h>

#include <algorithm>
#include <stdexcept>

#include "platform/render/PictureFile.h"

namespace Platform {
namespace {

// Frees what the library holds of a picture, whichever way it ends.
struct Image : png_image {
    Image() : png_image{} { version = PNG_IMAGE_VERSION; }
    ~Image() { png_image_free(this); }
    [[noreturn]] void Fail() const { throw std::runtime_error(std::string("PNG: ") + message); }
};

// Rows from the bottom up.
int BackwardStride(int width) {
    return -width * 4;
}

}  // namespace

Pixels DecodePng(std::string_view bytes, int maxSide) {
    Image image;
    if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) image.Fail();
    if (std::max(image.width, image.height) > static_cast<png_uint_32>(maxSide)) throw std::runtime_error("PNG: too large");
    image.format = PNG_FORMAT_RGBA;
    Pixels pixels{static_cast<int>(image.width), static_cast<int>(image.height),
                  std::vector<std::uint8_t>(std::size_t{4} * image.width * image.height)};
    if (!png_image_finish_read(&image, nullptr, pixels.Bytes.data(), BackwardStride(pixels.Width), nullptr)) image.Fail();
    return pixels;
}

std::string EncodePng(const Pixels& pixels) {
    Image image;
    image.width = pixels.Width;
    image.height = pixels.Height;
    image.format = PNG_FORMAT_RGBA;
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::string bytes(size, '\0');
    if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, pixels.Bytes.data(), BackwardStride(pixels.Width), nullptr))
        image.Fail();
    bytes.resize(size);
    return bytes;
}

}  // namespace Platform
