#pragma once

#include <boost/describe/enum.hpp>

#include "platform/render/Renderer.h"
#include "platform/screen/CanvasPainter.h"

namespace Platform {

class Camera;

// The root of a screen's elements. Later siblings lie above earlier ones, children above their parents. Disabled, it is not drawn and
// takes no touches. It takes touches only with an InputReceiver beside it or above.
//
// A canvas below another one is drawn in its place among the elements there, unless its own sortingOrder is set (not 0).
class Canvas : public Renderer {
public:
    enum class Space {
        Overlay,  // over everything, one unit a pixel; its rectangle is the screen
        Camera,   // the same, but below all overlays, and only while `camera` is enabled
        World     // lies in the scene, readable from its -z side, drawn by every camera that sees its layer
    };
    BOOST_DESCRIBE_NESTED_ENUM(Space, Overlay, Camera, World)

    Space Mode() const { return mode; }
    void SetMode(Space mode);
    Ref<Platform::Camera> camera;  // World: touches reach it through this camera; none is the main one
    bool alone = false;            // While it is shown, no screen below it is, and the scene lies free

    // The outermost canvas above, or itself: its mode counts.
    const Canvas& Outermost() const;
    bool IsDrawnInside() const { return Running() && sortingOrder == 0; }  // of one that has another above it
    bool TakesPointer() const;
    // The camera through which a touch reaches it; none for overlays.
    const Platform::Camera* PointerCamera() const;

    // All that are drawn on their own, the lowest first.
    static std::vector<Canvas*> AllInOrder();
    static void DrawOverlays(std::vector<DrawItem>& items);

    void Collect(const Platform::Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;
    void OnAdded() override;
    void OnFieldsSet() override;
    void OnRunningChanged() override;

    COMPONENT(Canvas, Renderer, mode, camera, alone)

private:
    Canvas* Outer() const;  // the next canvas above, or none
    bool IsVisible() const;
    void Draw(std::vector<DrawItem>& items);

    Space mode = Space::Overlay;
    CanvasPainter painter;
    const RunningList<Canvas>::Number number;
};

}  // namespace Platform
