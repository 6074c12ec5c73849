/*
 * Turns the counter's place on the screen into a point in the level and moves its object there on
 * each step. Place is static, so it can be asked without an instance.
 */
#include "game/level/pickups/OrbUISensor.h"

#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/OrbPickupCanvasController.h"
#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Vector3;

namespace Game {

REGISTER_COMPONENT(OrbUISensor)

Vector3 OrbUISensor::Place() {
    constexpr float BEFORE_THE_CAMERA = 2;  // units
    const VUVManager& level = *VUVManager::Instance();
    const Vector3 onScreen = level.OrbPickupCanvas->OrbTarget->Owner().Transform.LocalPosition();
    // The z added is the distance from the camera.
    return level.mainCamera->Lens().ScreenToWorld(onScreen + Vector3(0, 0, BEFORE_THE_CAMERA));
}

void OrbUISensor::OnStep() {
    Owner().Transform.SetPosition(Place());
}

}  // namespace Game
