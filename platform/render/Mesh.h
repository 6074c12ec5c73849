#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/render/CardCopy.h"
#include "platform/resources/Resource.h"

namespace Platform {

struct Vertex {
    Vector3 Position = {0, 0, 0};
    Vector3 Normal = {0, 0, -1};
    Vector2 UV = {0, 0};
    Color Tint;
};

struct BoneWeights {
    std::uint8_t Bones[4] = {0, 0, 0, 0};
    float Weights[4] = {1, 0, 0, 0};
};

struct Bounds {
    Vector3 Min = {0, 0, 0}, Max = {0, 0, 0};

    Vector3 Centre() const { return (Min + Max) * 0.5f; }
    // The upright box round this one, moved into the world.
    Bounds Transformed(const Matrix4& matrix) const;
};

// Triangles, wound clockwise as seen from the front. Parts are drawn with one material each.
class Mesh : public Resource {
public:
    std::vector<Vertex> Vertices;
    std::vector<BoneWeights> Skin;  // empty unless it follows bones
    std::vector<std::uint32_t> Indices;
    struct Part {
        std::uint32_t First = 0, Count = 0;  // in Indices
    };
    std::vector<Part> Parts;  // empty: all indices are one part

    // Say so after every change of the lists above.
    void Changed() { ++version; }
    std::uint32_t Version() const { return version; }

    // With its lists, also when they rest in its file.
    virtual Mesh Whole() const { return *this; }

    void RecomputeNormals();
    const Bounds& ComputeBounds() const;  // kept until the next change

    // Centred, seen from -z. Its corners are the lower right, lower left, upper right and upper left one, in this order.
    static std::shared_ptr<Mesh> Quad(Vector2 size = {1, 1});
    static std::shared_ptr<Mesh> Box(Vector3 size = {1, 1, 1});
    static std::shared_ptr<Mesh> Sphere(float radius = 0.5f, int segments = 16);

private:
    friend class GlDevice;
    std::uint32_t version = 1;
    mutable std::uint32_t boundsVersion = 0;
    mutable Bounds bounds;
    mutable CardCopy card;
};

}  // namespace Platform
