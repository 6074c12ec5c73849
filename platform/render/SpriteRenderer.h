#pragma once

#include "platform/render/Renderer.h"

namespace Platform {

// Shows a sprite in the scene, centred, 100 pixels a unit.
class SpriteRenderer : public Renderer {
public:
    std::shared_ptr<Platform::Sprite> Sprite;
    Color color;
    bool tiled = false;     // repeats the sprite at its own size …
    Vector2 size = {1, 1};  // … over this many units
    bool flipX = false, flipY = false;

    void Collect(const Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;

    COMPONENT(SpriteRenderer, Renderer, Sprite, color, tiled, size, flipX, flipY)

private:
    void Rebuild();

    // What the mesh was built for.
    struct Shown {
        const Platform::Sprite* Sprite = nullptr;
        bool Tiled = false, FlipX = false, FlipY = false;
        Vector2 Size = {0, 0};
        bool operator==(const Shown&) const = default;
    };
    Shown shown;
    Mesh mesh;
};

}  // namespace Platform
