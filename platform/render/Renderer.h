#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "platform/render/Material.h"
#include "platform/render/Mesh.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/RunningList.h"

namespace Platform {

class Camera;

// A rectangle that cuts off what is drawn outside of it, also on turned and world canvases.
struct Clip {
    Matrix4 WorldToMask = Matrix4(1);
    Rect Area;
};

// One thing to draw. What it points at must live until it has been drawn.
struct DrawItem {
    const Mesh* Geometry = nullptr;
    Mesh::Part Part;  // Count 0: all of it
    const Material* Look = nullptr;
    const Platform::Texture* Picture = nullptr;  // in place of the material's main texture
    Color Tint;
    Matrix4 World = Matrix4(1);
    const std::vector<Matrix4>* Bones = nullptr;  // 256 at most; each moves its vertices from the rest pose, before World does
    std::array<const Clip*, 2> Clips = {nullptr, nullptr};
    bool Transparent = false;  // also when the material is of a solid kind and the colour has no alpha
    int SortingLayer = 0, SortingOrder = 0;

    Color FullColor() const;     // tint and material
    bool IsTransparent() const;  // blended over what is there, in order
    bool IsVisible() const;      // false when it would change no pixel
};

// Base of everything visible in a scene: meshes, sprites, texts, particles, lines, trails, skinned models, world canvases.
class Renderer : public Component {
public:
    MaterialSlot Look;                    // of the first part
    std::vector<MaterialSlot> moreLooks;  // of the parts after it; those beyond the last part draw that one again, such as an outline
    std::string sortingLayer = "Default";
    int sortingOrder = 0;

    // All of them, in this order; asking one for its own material changes only this renderer.
    std::vector<MaterialSlot*> Looks();

    // Adds what this camera shall draw. Called for running renderers on layers that the camera sees. Start with MakeItem().
    virtual void Collect(const Camera& camera, std::vector<DrawItem>& items) = 0;
    virtual Bounds WorldBounds() const = 0;

    // Computed from the bounds and the enabled cameras at this moment, also when it was never drawn yet.
    bool SeenByAnyCamera() const;

    void OnRunningChanged() override;  // a renderer that overrides these two calls them as well
    void OnFieldsSet() override;

    COMPONENT(Renderer, Component, Look, moreLooks, sortingLayer, sortingOrder)

    // Those that run, in the order in which they were made.
    static RunningList<Renderer>& All();

protected:
    // An item with this object's place and sorting.
    DrawItem MakeItem(const Mesh& geometry, const Material& look) const;

private:
    const RunningList<Renderer>::Number number;
};

}  // namespace Platform
