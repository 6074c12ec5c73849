/*
 * Moves the opacity of the group on its object towards 1 while a component is noted as showing it,
 * and towards 0 otherwise. Show and Hide only change that note; OnFrame does the fading.
 */
#include "game/level/telling/FadingCanvas.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/OpacityGroup.h"

namespace Game {

REGISTER_COMPONENT(FadingCanvas)

void FadingCanvas::OnCreated() {
    Owner().Get<Platform::OpacityGroup>()->alpha = 0;
}

void FadingCanvas::Show(const Platform::Component& by) {
    shownBy = const_cast<Platform::Component*>(&by);
}
void FadingCanvas::Hide(const Platform::Component& by) {
    if (shownBy == &by) shownBy = nullptr;
}

void FadingCanvas::OnFrame() {
    // With a duration of 0.5, a frame of 0.05 seconds moves the opacity by 0.1.
    const float step = Platform::Time::Delta() / duration;
    float& alpha = Owner().Get<Platform::OpacityGroup>()->alpha;
    alpha = std::clamp(alpha + (shownBy ? step : -step), 0.0f, 1.0f);
}

}  // namespace Game
