#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "platform/core/Single.h"
#include "platform/render/DrawList.h"
#include "platform/render/RenderSettings.h"
#include "platform/render/Renderer.h"

namespace Platform {

class GlDevice;

// Draws. With a context (window or off-screen) through OpenGL ES 3.0; without one every call works and nothing is drawn.
class Graphics : public Single<Graphics> {
public:
    // The screen's virtual size: 1080 high, as wide as the window's shape wants it. With a context current, pass the size in
    // pixels of the picture to draw; without one, leave it out. `live`: somebody plays, so pace comes before beauty where no graphics card
    // helps.
    explicit Graphics(Vector2 screenSize = {1920, 1080}, glm::ivec2 pictureSize = {0, 0}, bool live = false);
    ~Graphics();

    Vector2 ScreenSize() const { return screenSize; }
    // Whether this frame's screen is drawn at all; play scripts draw only frames that a picture needs. Cameras with a target always
    // draw: their pictures may be read, or gather strokes of paint.
    bool Enabled = true;
    // Nothing at all is drawn. For long plays without anybody who looks.
    bool Resting = false;

    // Fog, light and sky of the current scene; everything drawn from now on follows a change.
    RenderSettings Settings;

    // Draws items in order with one view; none as target is the screen.
    void Draw(const std::vector<DrawItem>& items, const Matrix4& view, const Matrix4& projection, RenderTexture* target);
    // Clears the colour when there is one, and the depth always.
    void Clear(RenderTexture* target, const Color* color);
    // What lies over all cameras, in the order of the calls: the screen toolkit adds its overlay canvases here. They fill the list with
    // items in virtual pixels.
    void AddOverlay(std::function<void(std::vector<DrawItem>&)> collect);

    // Clears and draws what this camera sees; see Camera::Draw.
    void DrawCamera(const Camera& camera);
    // All cameras, then the overlays; the loop calls it.
    void DrawFrame();

    // The screen as it was last drawn, at the size of the window, or smaller where that would be too slow.
    Pixels ReadScreen() const;
    void SetPictureSize(glm::ivec2 size);  // the screen takes its shape
    // How finely the screen is drawn, from 0 to HIGHEST_QUALITY. Only a window without a graphics card begins below the highest.
    static constexpr int HIGHEST_QUALITY = 3;
    int Quality() const { return quality; }
    void SetQuality(int level);  // beyond the ends: the last one there
    // For a camera whose picture lies on the screen, so large there: as many pixels as the window shows of it.
    std::shared_ptr<RenderTexture> MakePicture(Vector2 sizeOnScreen) const;
    // Puts the screen on the window, with borders when its shape differs.
    void Show(glm::ivec2 windowSize);
    // None without a context.
    std::optional<Pixels> Read(const RenderTexture& texture) const;

    // While a film has the window, the card holds nothing for the game: it draws nothing, and what cameras have drawn into pictures of
    // their own is lost. All else comes back when it is drawn again.
    void Leave();
    void Return();

private:
    void DrawSorted(const std::vector<const DrawItem*>& items, const Matrix4& view, const Matrix4& projection, RenderTexture* target);
    std::vector<const DrawItem*> Collect(const Camera& camera, bool sky, std::vector<DrawItem>& items);
    RenderTexture* TargetOf(RenderTexture* target);  // none when this frame's screen is not drawn

    Vector2 screenSize;
    const bool live;
    bool drawingFrame = false;
    std::unique_ptr<GlDevice> device;
    std::unique_ptr<RenderTexture> screen;
    glm::ivec2 pictureSize = {0, 0};  // in the highest quality
    int quality = HIGHEST_QUALITY;
    DrawList list;
    std::vector<DrawItem> spare;  // only its memory is used again
    std::vector<std::function<void(std::vector<DrawItem>&)>> overlays;
};

}  // namespace Platform
