#pragma once

#include "engine/framework/world/AbstractWorldController.h"
#include "platform/core/OrderedMap.h"

namespace Platform {
class BoxCollider;
}

namespace Game {

// Looks round in a district: one finger moves the view, two fingers or the mouse wheel zoom. The view stays within the box on the scene's
// "DistrictCamera". How far a drag pushes over an edge of it is written into the state's Scope, for whoever shows it.
class DistrictCameraController : public Engine::AbstractWorldController {
public:
    static constexpr const char* CAMERA_EDGE_LEFT = "CameraEdgeLeft";
    static constexpr const char* CAMERA_EDGE_RIGHT = "CameraEdgeRight";
    static constexpr const char* CAMERA_EDGE_TOP = "CameraEdgeTop";
    static constexpr const char* CAMERA_EDGE_BOTTOM = "CameraEdgeBottom";
    static constexpr float CAMERA_MIN_ZOOM = 9;  // half the height that is seen from nearest by

    using AbstractWorldController::AbstractWorldController;

    Platform::Ref<Platform::Camera> Camera;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void ProcessInput(Engine::InputState& input) override;

private:
    using Vector2 = Platform::Vector2;
    using Vector3 = Platform::Vector3;

    void Setup();
    void ResetProperties();
    void HandleTouch(Engine::GameTouch& touch);
    void FollowTarget();
    void ClampCameraToBounds();
    void CalculateZoomFromPinch();
    void ZoomCamera(float newZoomLevel);
    float MaxCameraZoom() const;  // the whole district, or as much as fits the screen's shape
    Vector3 UnderFingers() const;

    Platform::Ref<Platform::Object> cameraTarget;  // where the camera is drawn to
    Vector2 maxCameraBounds = {0, 0};              // half the box; the other corner lies opposite

    Platform::OrderedMap<int, Vector2> activeTouches;  // those that began on the district, by finger; the screen's height is 1
    bool isPinching = false;
    Vector3 initialCenterWorldSpace = {0, 0, 0};  // what lay in the middle of both fingers
    float worldSpaceInitialDistance = 0;          // and between them
};

}  // namespace Game
