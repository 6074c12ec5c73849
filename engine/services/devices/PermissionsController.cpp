#include "engine/services/devices/PermissionsController.h"

#include "engine/services/config/Properties.h"
#include "platform/devices/Cameras.h"
#include "platform/net/UrlLoader.h"

namespace Engine {

void PermissionsController::CheckWebcamPermission(Answer webCamValid, bool forceCheck) {
    if (!forceCheck && WebcamConfirmedEnabled()) return webCamValid(true);
    canUseWebCam = PermissionState::UNASSIGNED;
    Platform::Cameras::Get().RequestPermission([webCamValid](bool allowed) {
        canUseWebCam = allowed ? PermissionState::ENABLED : PermissionState::DISABLED;
        ActionWebcamPermission(webCamValid);
    });
}

void PermissionsController::ActionWebcamPermission(const Answer& webCamValid) {
    if (GetCameraDevices().empty()) canUseWebCam = PermissionState::DISABLED;
    webCamValid(WebcamConfirmedEnabled());
}

std::vector<std::shared_ptr<Platform::CameraDevice>> PermissionsController::GetCameraDevices() {
    if (!WebcamConfirmedEnabled()) return {};
    return Platform::Cameras::Get().Devices();
}

Platform::Routine PermissionsController::CheckInternetConnection(Answer internetValid, bool forceCheck) {
    if (!forceCheck && canUseInternet == PermissionState::ENABLED) {
        internetValid(true);
        co_return;
    }
    canUseInternet = PermissionState::UNASSIGNED;
    // Without a web service there is nothing to reach there: nobody needs to learn that somebody plays.
    const Properties& properties = Properties::Get();
    const auto loader = std::make_shared<Platform::UrlLoader>(properties.HasWebService() ? properties.InternetProbe : "");
    const auto done = [loader] { return loader->Done(); };
    co_await Platform::Until(done);
    canUseInternet = loader->Error().empty() ? PermissionState::ENABLED : PermissionState::DISABLED;
    internetValid(canUseInternet == PermissionState::ENABLED);
}

}  // namespace Engine
