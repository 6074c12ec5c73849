/*
 * Reads from the root scope, frame by frame, how far the view is pushed over each edge, and turns
 * that into a glow which fades within a second after the push ends.
 */
#include "game/map/spire/CameraFeedbackCanvasController.h"

#include "game/map/spire/DistrictCameraController.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CameraFeedbackCanvasElements)

void CameraFeedbackCanvasController::SetupUI() {
    sides = {{DistrictCameraController::CAMERA_EDGE_TOP, elements->top},
             {DistrictCameraController::CAMERA_EDGE_BOTTOM, elements->bottom},
             {DistrictCameraController::CAMERA_EDGE_RIGHT, elements->right},
             {DistrictCameraController::CAMERA_EDGE_LEFT, elements->left}};
}

void CameraFeedbackCanvasController::GameUpdate(float dt) {
    Screen::GameUpdate(dt);
    for (Side& side : sides) UpdateSide(side, dt);
}

void CameraFeedbackCanvasController::UpdateSide(Side& side, float dt) {
    constexpr float ACTIVATION_THRESHOLD = 0.5f;  // units over the edge
    constexpr float FADEOUT_TIME = 1;             // seconds
    // The seconds left serve directly as opacity, which works because the fade lasts 1 second. The
    // value is that of the previous frame: at 0.02 seconds a frame, a held push glows at 0.98.
    side.Glow->color.A = side.FadeoutTimeRemaining;
    float pushed = 0;
    RootScope().GetAs(side.ScopeKey, pushed);
    if (pushed > ACTIVATION_THRESHOLD) side.FadeoutTimeRemaining = FADEOUT_TIME;
    side.FadeoutTimeRemaining = std::max(side.FadeoutTimeRemaining - dt, 0.0f);
}

}  // namespace Game
