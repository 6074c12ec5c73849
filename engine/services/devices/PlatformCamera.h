#pragma once

#include "engine/framework/game/AbstractGameComponent.h"
#include "engine/services/devices/PermissionsController.h"

namespace Engine {

// By which signs to multiply the scale of what shows the camera's picture.
struct PlatformScaleMultiplier {
    float xScaleMultiplier, yScaleMultiplier;
};

// The cameras of this device, one of which is the current one. They are counted once, when the game starts.
class PlatformCamera : public Platform::Referable {
public:
    int CurrentCameraIndex = 0;

    void Init();
    void CheckWebcamPermission(PermissionsController::Answer webcamValid, bool forceCheck);
    bool CheckWebcamPermissionFast() const { return PermissionsController::WebcamConfirmedEnabled(); }  // as last known

    int NumberOfCameras() const { return static_cast<int>(cameras.size()); }
    bool CameraIsValid(int index) const { return index >= 0 && index < NumberOfCameras(); }
    bool CurrentCameraIsValid() const { return CameraIsValid(CurrentCameraIndex); }
    // Stops and starts nothing.
    void SetNextDeviceIndex(PermissionsController::Answer onSwitchedSuccessful = {});

    // The picture comes with a later frame; never, when the camera is stopped before.
    void StartDeviceCapture(Platform::CameraDevice::Started cameraStarted);
    void StopDeviceCapture() { StopDeviceCapture(CurrentCameraIndex); }
    void StopDeviceCapture(int deviceIndex);
    // What shows the picture is turned by half a circle: so it stands upright.
    PlatformScaleMultiplier GetTransformCameraScale() const { return {-1, -1}; }

private:
    std::vector<std::shared_ptr<Platform::CameraDevice>> cameras;
};

class PlatformCameraComponent : public AbstractGameComponent {
public:
    PlatformCamera Camera;

    void OnCreated() override { Camera.Init(); }

    COMPONENT(PlatformCameraComponent, AbstractGameComponent)
};

}  // namespace Engine
