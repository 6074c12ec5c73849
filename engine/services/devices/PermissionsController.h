#pragma once

#include <memory>
#include <vector>

#include "platform/core/Event.h"
#include "platform/devices/CameraDevice.h"
#include "platform/scene/Routine.h"

namespace Engine {

// What the player has allowed, and whether there is an internet, as of the last question.
class PermissionsController {
public:
    using Answer = Platform::Callback<void(bool)>;
    enum class PermissionState { UNASSIGNED, ENABLED, DISABLED };

    static bool WebcamConfirmedEnabled() { return canUseWebCam == PermissionState::ENABLED; }
    // Forced, it asks again even when it knows.
    static void CheckWebcamPermission(Answer webCamValid, bool forceCheck);
    static void ActionWebcamPermission(const Answer& webCamValid);                   // leave without a camera counts as none
    static std::vector<std::shared_ptr<Platform::CameraDevice>> GetCameraDevices();  // none without leave

    // Asks a public page, which is no part of the web service.
    static Platform::Routine CheckInternetConnection(Answer internetValid, bool forceCheck);

private:
    static inline PermissionState canUseWebCam = PermissionState::UNASSIGNED, canUseInternet = PermissionState::UNASSIGNED;
};

}  // namespace Engine
