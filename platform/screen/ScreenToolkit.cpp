/*
 * Hooks the screen system into its surroundings once, at construction: pointer input and layout
 * into loop phases, the canvases into the renderer's overlays.
 */
#include "platform/screen/ScreenToolkit.h"

#include "platform/render/Graphics.h"
#include "platform/scene/Loop.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/LayoutRule.h"

namespace Platform {

ScreenToolkit::ScreenToolkit() {
    Loop::Get().At(Phase::Pointer, [this] { pointer.Update(); });
    Loop::Get().At(Phase::Layout, &LayoutRule::ArrangeAll);
    Graphics::Get().AddOverlay(&Canvas::DrawOverlays);
}

}  // namespace Platform
