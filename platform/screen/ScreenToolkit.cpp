#include "screen/ScreenToolkit.h"

#include "render/Graphics.h"
#include "scene/Loop.h"
#include "screen/Canvas.h"
#include "screen/LayoutRule.h"

namespace Platform {

ScreenToolkit::ScreenToolkit() {
    Loop::Get().At(Phase::Pointer, [this] { pointer.Update(); });
    Loop::Get().At(Phase::Layout, [this] { keyboardDisplay.Update(); });
    Loop::Get().At(Phase::Layout, &LayoutRule::ArrangeAll);
    Graphics::Get().AddOverlay(&Canvas::DrawOverlays);
}

}  // namespace Platform
