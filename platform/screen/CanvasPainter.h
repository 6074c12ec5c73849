#pragma once

#include <array>
#include <memory>
#include <vector>

#include "platform/render/Renderer.h"

namespace Platform {

class Graphic;
class Object;

// How elements are drawn, handed down the tree.
struct Brush {
    float Opacity = 1;
    Color Tint;
    Vector2 Offset = {0, 0};  // in units of the canvas
    std::array<const Clip*, 2> Clips = {nullptr, nullptr};
};

// What an element's parts say about its look before it is drawn.
struct ElementLook {
    // Drawn beneath the element in one colour: shadows and outlines.
    struct Echo {
        Vector2 Offset;  // in the element's own space
        Color Tint;
    };

    Brush Own, Below;
    std::shared_ptr<Sprite> Picture;  // in place of the image's own: that of a pressed button
    std::vector<Echo> Echoes;
};

// Turns the elements of one canvas into triangles, with as few draw calls as their order allows.
class CanvasPainter {
public:
    // Draws `canvas` and all below as they are now.
    void Paint(Object& canvas);
    const Mesh& Geometry() const { return mesh; }
    // `common` gives place and sorting.
    void AppendTo(std::vector<DrawItem>& items, const DrawItem& common) const;

    // --- For graphics, while they draw ---
    const std::shared_ptr<Sprite>& PictureInstead() const { return look.Picture; }
    // What the following quads show; no picture is a plain white surface.
    void Use(const std::shared_ptr<Material>& material, const std::shared_ptr<Texture>& picture);
    void AddQuad(const Rect& place, const Rect& uv);  // `place` in the element's own space

private:
    struct Batch {
        Mesh::Part Part;
        std::shared_ptr<Platform::Material> Material;
        std::shared_ptr<Texture> Picture;
        std::array<const Clip*, 2> Clips;
    };

    void Visit(Object& object, const Brush& brush);
    void Draw(Graphic& graphic);
    void DrawAt(Graphic& graphic, Vector2 offset, const Color& color);
    void FinishMesh();

    ElementLook look;  // of the element that is being drawn
    Color tint;
    Matrix4 toCanvas = Matrix4(1), element = Matrix4(1);
    Vector3 corner = {0, 0, 0};

    const Object* root = nullptr;
    std::vector<Vertex> vertices;
    std::vector<Batch> batches;
    Mesh mesh;
};

}  // namespace Platform
