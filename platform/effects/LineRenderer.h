#pragma once

#include "platform/render/Renderer.h"

namespace Platform {

// A line through points in the world: a rope, an aim. Let the material's texture scale repeat the picture along it.
class LineRenderer : public Renderer {
public:
    std::vector<Vector3> points;
    float startWidth = 0.1f, endWidth = 0.1f;
    Color color;
    bool round = false;  // bends smoothly through the points

    void Collect(const Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;

    COMPONENT(LineRenderer, Renderer, points, startWidth, endWidth, color, round)

private:
    Mesh mesh;
};

}  // namespace Platform
