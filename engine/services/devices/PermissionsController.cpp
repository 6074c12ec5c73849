/*
 * Asks for leave to use the camera and probes the internet, and keeps both answers in static state
 * that the whole program shares. A check that isn't forced answers at once from that state if it
 * is ENABLED; otherwise the state goes back to UNASSIGNED until the new answer arrives. For the
 * camera, leave alone is not enough: at least one device must be found as well.
 */
#include "engine/services/devices/PermissionsController.h"

#include "engine/services/config/Properties.h"
#include "platform/core/Log.h"
#include "platform/devices/Cameras.h"
#include "platform/net/UrlLoader.h"

namespace Engine {

namespace Log = Platform::Log;

void PermissionsController::CheckWebcamPermission(Answer webCamValid, bool forceCheck) {
    Log::Information("Starting CheckWebcamPermission");
    if (!forceCheck && WebcamConfirmedEnabled()) {
        webCamValid(true);
    } else {
        // Until the player answers, WebcamConfirmedEnabled() is false and GetCameraDevices() gives
        // an empty list, even if leave was given earlier.
        canUseWebCam = PermissionState::UNASSIGNED;
        Platform::Cameras::Get().RequestPermission([webCamValid](bool allowed) {
            // Must be set before ActionWebcamPermission, which looks for devices only when the
            // state is ENABLED.
            canUseWebCam = allowed ? PermissionState::ENABLED : PermissionState::DISABLED;
            ActionWebcamPermission(webCamValid);
        });
    }
    Log::Information("Finished CheckWebcamPermission");  // the answer may come later
}

void PermissionsController::ActionWebcamPermission(const Answer& webCamValid) {
    Log::Information("Starting ActionWebcamPermission");
    // After a refusal the list is empty too, so the state just stays DISABLED. With leave but no
    // device, or a fault while listing them, ENABLED becomes DISABLED here, before the caller is
    // told.
    if (GetCameraDevices().empty()) canUseWebCam = PermissionState::DISABLED;
    webCamValid(WebcamConfirmedEnabled());
    Log::Information("Finished ActionWebcamPermission");
}

std::vector<std::shared_ptr<Platform::CameraDevice>> PermissionsController::GetCameraDevices() {
    Log::Information("Starting GetCameraDevices");
    std::vector<std::shared_ptr<Platform::CameraDevice>> devices;
    if (!WebcamConfirmedEnabled()) {
        Log::Information("Finished GetCameraDevices - FORCED END");
        return devices;
    }
    try {
        devices = Platform::Cameras::Get().Devices();
    } catch (const std::exception&) {
        // The fault ends here: the caller gets an empty list, as if there were no camera.
        Log::Error("Could not create media device query. Error caught.");
    }
    Log::Information("Finishing GetCameraDevices");
    return devices;
}

// The callback is taken by value because the coroutine outlives the call; a reference could dangle
// after the wait.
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
    // An empty error text is what counts as being online.
    canUseInternet = loader->Error().empty() ? PermissionState::ENABLED : PermissionState::DISABLED;
    internetValid(canUseInternet == PermissionState::ENABLED);
}

}  // namespace Engine
