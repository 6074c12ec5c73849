#pragma once

#include <cstddef>
#include <functional>
#include <string>
#include <vector>

#include "platform/core/Maths.h"

namespace tinygltf {
class Model;
}

namespace Platform {

// glTF is right-handed: x changes its sign, and with it the sense of every turn.
inline Vector3 MirroredPoint(const float* v) {
    return {-v[0], v[1], v[2]};
}

// A part of a file's binary data: which buffer, from which byte on, how many.
using GltfBytes = std::function<std::string(int buffer, std::size_t from, std::size_t size)>;

// Some values of one size, as they stand in the file.
struct GltfValues {
    std::vector<float> Numbers;
    int Width = 1;

    std::size_t Count() const { return Numbers.size() / static_cast<std::size_t>(Width); }
    const float* operator[](std::size_t i) const { return Numbers.data() + i * static_cast<std::size_t>(Width); }
};

// Where they stand.
class GltfPlace {
public:
    GltfPlace() = default;                                  // nowhere
    GltfPlace(const tinygltf::Model& model, int accessor);  // throws std::runtime_error when the data is cut off

    std::size_t Count() const { return count; }
    GltfValues Read(const GltfBytes& bytes) const;

private:
    int buffer = 0;
    std::size_t from = 0, count = 0;
    int width = 1, stride = 0;  // numbers a value, bytes from value to value
    int type = 0;
    bool normalized = false;
};

}  // namespace Platform
