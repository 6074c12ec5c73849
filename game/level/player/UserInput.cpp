/*
 * Puts the two sources of input together: a jump request is cleared in both, and the pointer is
 * looked through with the main camera's lens.
 */
#include "game/level/player/UserInput.h"

#include "game/level/runtime/VUVMainCamera.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"

namespace Game {

void UserInput::ClearJumpRequest() {
    keyboardAndMouseInput.ClearJumpRequest();
    UIInput->ClearJumpRequest();
}

const RaycastInfo& UserInput::GetUserRequest(int layerMask) {
    // Without a camera the last hit is wiped, so that no stale one is returned.
    if (const VUVMainCamera* camera = VUVMainCamera::Instance())
        raycastInfo.Raycast(camera->Lens(), Platform::Input::Get().PointerPosition(), layerMask);
    else
        raycastInfo = {};
    return raycastInfo;
}

}  // namespace Game
