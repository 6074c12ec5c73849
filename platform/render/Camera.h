#pragma once

#include <boost/describe/enum.hpp>

#include "platform/render/Mesh.h"
#include "platform/render/Texture.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/RunningList.h"

namespace Platform {

struct Ray {
    Vector3 Origin, Direction;
};

// Looks along its object's forward axis. Disabled cameras still answer questions and can draw on demand.
class Camera : public Component {
public:
    enum class Clearing {
        Sky,  // the scene's sky; where it has none, like ColorAndDepth
        ColorAndDepth,
        Depth,
        Nothing
    };
    BOOST_DESCRIBE_NESTED_ENUM(Clearing, Sky, ColorAndDepth, Depth, Nothing)

    bool orthographic = false;
    float halfHeight = 5;    // orthographic: units from the middle to the upper edge
    float fieldOfView = 60;  // perspective: vertical, degrees
    float near = 0.1f, far = 300;
    std::vector<std::string> layers;  // seen; empty = all
    int order = 0;                    // lower ones draw first
    Clearing clear = Clearing::ColorAndDepth;
    Color background = {0, 0, 0, 1};
    bool main = false;
    std::shared_ptr<RenderTexture> Target;  // none: the screen

    Vector2 PixelSize() const;  // of the target or screen
    float Aspect() const;
    // Screen points are virtual pixels of the screen or target, origin lower left; z is the distance in front of the camera.
    Vector3 WorldToScreen(Vector3 point) const;
    Vector3 ScreenToWorld(Vector3 point) const;
    Vector3 ViewportToWorld(Vector3 point) const;  // 0 to 1
    Ray RayThrough(Vector2 screenPoint) const;
    Matrix4 ViewMatrix() const;
    Matrix4 ProjectionMatrix() const;
    std::uint32_t LayerMask() const;
    bool Sees(int layer) const { return LayerMask() & (1u << layer); }
    bool Sees(const Bounds& world) const;  // whether the box touches what it films, layers aside

    void Draw();  // at once, into its target or the screen

    // An enabled one marked "main", those of the current scene before permanent ones; else the first enabled one without a target.
    static Camera* Main();
    static Camera* Drawing();                  // none outside of drawing
    static std::vector<Camera*> AllEnabled();  // in the order of drawing: those with a target first, so that screens show this frame's

    void OnRunningChanged() override;
    void OnFieldsSet() override;

    COMPONENT(Camera, Component, orthographic, halfHeight, fieldOfView, near, far, layers, order, clear, background, main)

private:
    const RunningList<Camera>::Number number;
};

}  // namespace Platform
