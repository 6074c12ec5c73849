/*
 * Keeps the list of cameras and an index into it. The list is filled when the answer to the
 * permission request comes; until then, or after a refusal, it is empty and starting or stopping
 * does nothing.
 */
#include "engine/services/devices/PlatformCamera.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(PlatformCameraComponent)

void PlatformCamera::Init() {
    CurrentCameraIndex = 0;
    // Forced, so that the list comes from a fresh answer. The answer's value isn't needed, since a
    // refusal already gives an empty list.
    CheckWebcamPermission(Platform::Bind(this, [this] { cameras = PermissionsController::GetCameraDevices(); }), true);
}

void PlatformCamera::CheckWebcamPermission(PermissionsController::Answer webcamValid, bool forceCheck) {
    PermissionsController::CheckWebcamPermission(std::move(webcamValid), forceCheck);
}

void PlatformCamera::SetNextDeviceIndex(PermissionsController::Answer onSwitchedSuccessful) {
    // Wraps around: with two cameras 0 goes to 1 and 1 back to 0. The test for an empty list also
    // prevents a division by zero.
    CurrentCameraIndex = cameras.empty() ? 0 : (CurrentCameraIndex + 1) % NumberOfCameras();
    onSwitchedSuccessful(!cameras.empty());
}

void PlatformCamera::StartDeviceCapture(Platform::CameraDevice::Started cameraStarted) {
    // Without a valid camera cameraStarted is dropped uncalled, so nobody should wait for it.
    if (CurrentCameraIsValid()) cameras[CurrentCameraIndex]->Start(std::move(cameraStarted));
}

void PlatformCamera::StopDeviceCapture(int deviceIndex) {
    if (CameraIsValid(deviceIndex)) cameras[deviceIndex]->Stop();
}

}  // namespace Engine
