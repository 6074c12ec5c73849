#include "game/map/spire/DistrictDarknessOverlayCanvasController.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game {

void DistrictDarknessOverlayCanvasController::SetupUI() {
    elements->alpha = AsGameManager(gameManager).Profile().SpireLightData.SpireDarkness();
}

void DistrictDarknessOverlayCanvasController::IncreaseLight(float duration) {
    CreateAndRegisterAnimationSequence().FadeTo(&RootTransform->Owner(), duration, 0).Play();
}

}  // namespace Game
