#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "core/Single.h"
#include "render/Renderer.h"

namespace Platform {

class Camera;
class RenderTexture;

// Draws. With a context (window or off-screen) through OpenGL ES 3.0; without one every call works and nothing is drawn.
class Graphics : public Single<Graphics> {
public:
    // The screen's virtual size: 1080 high, the width fixed at the start by the window's shape.
    explicit Graphics(Vector2 screenSize = {1920, 1080});
    ~Graphics();

    Vector2 ScreenSize() const { return screenSize; }
    // Whether this frame is drawn at all; play scripts draw only frames that a picture needs.
    bool Enabled = true;

    // Draws items in order with one view; none as target is the screen.
    void Draw(const std::vector<DrawItem>& items, const Matrix4& view, const Matrix4& projection, RenderTexture* target);
    // What lies over all cameras, in the order of the calls: the screen toolkit adds its overlay canvases here. They fill the list with
    // items in virtual pixels.
    void AddOverlay(std::function<void(std::vector<DrawItem>&)> collect);

    // The screen as it was last drawn, at the size of the window.
    Pixels ReadScreen() const;

private:
    Vector2 screenSize;
};

}  // namespace Platform
