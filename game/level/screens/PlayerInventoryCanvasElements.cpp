#include "game/level/screens/PlayerInventoryCanvasElements.h"

#include <algorithm>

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

// Each frame anew: whoever hides the bag in the middle finds it as it should be.
void PlayerInventoryCanvasElements::OnFrame() {
    const float step = Platform::Time::Delta() / FADE_DURATION;
    selectedAbilityContainer->alpha = std::clamp(selectedAbilityContainer->alpha + (isAbilityIconVisible ? step : -step), 0.0f, 1.0f);
}

}  // namespace Game
