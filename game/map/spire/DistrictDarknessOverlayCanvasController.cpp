/*
 * Hangs a dark sheet in front of a camera, its opacity taken from the profile at setup, and fades
 * it out on request.
 */
#include "game/map/spire/DistrictDarknessOverlayCanvasController.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game {

void DistrictDarknessOverlayCanvasController::SetupUI() {
    elements->alpha = AsGameManager(gameManager).Profile().SpireLightData.SpireDarkness();
}

void DistrictDarknessOverlayCanvasController::Cover(const Platform::Camera& camera) {
    // As a child of the camera's object it moves along with the view.
    RootTransform->Owner().SetParent(&camera.Owner(), Platform::KeepPose::Local);
    RootTransform->Owner().Transform.SetLocalPosition({0, 0, DISTANCE_FROM_CAMERA});
}

void DistrictDarknessOverlayCanvasController::IncreaseLight(float duration) {
    CreateAndRegisterAnimationSequence().FadeTo(&RootTransform->Owner(), duration, 0).Play();
}

}  // namespace Game
