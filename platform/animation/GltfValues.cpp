/*
 * Finds numbers in a glTF file's binary data and reads them as floats, whatever number type the
 * file stores them in. The constructor copies position, count, width and stride out of the model
 * and checks that they fit into the buffer; Read needs no model any more and fetches the one
 * stretch it wants through the given function. AsFloat turns each number into a float.
 */
#include "platform/animation/GltfValues.h"

#include <tiny_gltf.h>

#include <cstring>

namespace Platform {
namespace {

// Copies the bytes with memcpy because `at` need not be aligned for the type. The argument of
// `read` only picks the type; its value is overwritten.
float AsFloat(const char* at, int type, bool normalized) {
    const auto read = [&]<class T>(T value) {
        std::memcpy(&value, at, sizeof value);
        // Normalized integers become fractions of their largest value: the byte 255 gives 1. A
        // signed byte of -128 would give -1.008, so the result is held at -1.
        if constexpr (std::is_integral_v<T>)
            if (normalized) return std::max(static_cast<float>(value) / static_cast<float>(std::numeric_limits<T>::max()), -1.0f);
        return static_cast<float>(value);
    };
    switch (type) {
        case TINYGLTF_COMPONENT_TYPE_FLOAT: return read(0.0f);
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_BYTE: return read(std::uint8_t{});
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_SHORT: return read(std::uint16_t{});
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_INT: return read(std::uint32_t{});
        case TINYGLTF_COMPONENT_TYPE_BYTE: return read(std::int8_t{});
        case TINYGLTF_COMPONENT_TYPE_SHORT: return read(std::int16_t{});
        default: throw std::runtime_error("unknown kind of number");
    }
}

}  // namespace

GltfPlace::GltfPlace(const tinygltf::Model& model, int index) {
    const tinygltf::Accessor& accessor = model.accessors.at(index);
    const tinygltf::BufferView& view = model.bufferViews.at(accessor.bufferView);
    buffer = view.buffer;
    from = view.byteOffset + accessor.byteOffset;
    count = accessor.count;
    width = tinygltf::GetNumComponentsInType(accessor.type);
    stride = accessor.ByteStride(view);
    type = accessor.componentType;
    normalized = accessor.normalized;
    const int size = tinygltf::GetComponentSizeInBytes(type);
    // The last value needs no padding behind it. Three values of 12 bytes with a stride of 16 take
    // 2 * 16 + 12 = 44 bytes, not 48.
    if (size <= 0 || width <= 0 || stride < size * width ||
        from + count * static_cast<std::size_t>(stride) > model.buffers.at(buffer).data.size() + stride - size * width)
        throw std::runtime_error("its data is cut off");
}

GltfValues GltfPlace::Read(const GltfBytes& bytes) const {
    GltfValues values{{}, width};
    // With a count of 0, `count - 1` below would wrap round to a huge size.
    if (count == 0) return values;
    const auto size = static_cast<std::size_t>(tinygltf::GetComponentSizeInBytes(type));
    const std::string read = bytes(buffer, from, (count - 1) * stride + size * width);
    values.Numbers.reserve(count * width);
    for (std::size_t i = 0; i < count; ++i)
        for (int part = 0; part < width; ++part) values.Numbers.push_back(AsFloat(&read[i * stride + part * size], type, normalized));
    return values;
}

}  // namespace Platform
