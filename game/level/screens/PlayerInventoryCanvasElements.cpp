#include "game/level/screens/PlayerInventoryCanvasElements.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(PlayerInventoryCanvasElements)

void PlayerInventoryCanvasElements::OnClickedArrow() {
    if (!isAnimatingContainer) OnPopoutClicked.Raise();
}

void PlayerInventoryCanvasElements::OnCreated() {
    InventoryCanvasElements::OnCreated();
    arrowButton->Clicked += Platform::Bind<&PlayerInventoryCanvasElements::OnClickedArrow>(this);
    cameraButton->Clicked += Platform::Bind(this, [this] { OnCameraClicked.Raise(); });
}

void PlayerInventoryCanvasElements::FadeSelectedAbilityIcon(bool fadeIn) {
    if (fadeIn == isAbilityIconVisible) return;
    isAbilityIconVisible = fadeIn;
    const float from = fadeIn ? 0 : 1, to = 1 - from;
    if (Running())
        StartRoutine([this, from, to] { return Fade(from, to); });
    else
        selectedAbilityContainer->alpha = to;
}

Platform::Routine PlayerInventoryCanvasElements::Fade(float from, float to) {
    for (float time = 0; time < FADE_DURATION;) {
        time += Platform::Time::Delta();
        selectedAbilityContainer->alpha = Platform::Maths::Lerp(from, to, time / FADE_DURATION);
        co_await Platform::NextFrame();
    }
}

}  // namespace Game
