#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "render/Material.h"
#include "render/Mesh.h"
#include "scene/ComponentType.h"

namespace Platform {

class Camera;

// A rectangle that cuts off what is drawn outside of it, also on turned and world canvases.
struct Clip {
    Matrix4 WorldToMask = Matrix4(1);
    Rect Area;
};

// One thing to draw. What it points at must live until the frame has been drawn.
struct DrawItem {
    const Mesh* Geometry = nullptr;
    Mesh::Part Part;  // Count 0: all of it
    const Material* Look = nullptr;
    const Platform::Texture* Picture = nullptr;  // in place of the material's main texture
    Color Tint;
    Matrix4 World = Matrix4(1);
    const std::vector<Matrix4>* Bones = nullptr;
    std::array<const Clip*, 2> Clips = {nullptr, nullptr};
    bool Transparent = false;
    int SortingLayer = 0, SortingOrder = 0;
};

// Base of everything visible in a scene: meshes, sprites, texts, particles, lines, trails, skinned models, world canvases.
class Renderer : public Component {
public:
    MaterialSlot Look;  // of the first part
    std::vector<std::shared_ptr<Material>> materials;  // for files: one a part
    std::string sortingLayer = "Default";
    int sortingOrder = 0;

    // Adds what this camera shall draw. Called for running renderers on layers that the camera sees.
    virtual void Collect(const Camera& camera, std::vector<DrawItem>& items) = 0;
    virtual Bounds WorldBounds() const = 0;

    COMPONENT(Renderer, Component, materials, sortingLayer, sortingOrder)
};

}  // namespace Platform
