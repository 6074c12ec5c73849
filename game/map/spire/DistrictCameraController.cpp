/*
 * Turns touches and the mouse wheel into a view of the district. A drag moves only a target; the
 * camera glides after it, and both are then held within the box. Pinching and the wheel change
 * half the visible height, which decides how much room the camera has to move. Setup must have
 * found the camera, the target and the box before input arrives.
 */
#include "game/map/spire/DistrictCameraController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "platform/physics/BoxCollider.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"

namespace Game {

using Engine::GameTouch;
using Engine::GameTouchState;

namespace {

constexpr float CAMERA_SPEED = 2;          // the scene follows the finger
constexpr float CAMERA_SMOOTHING = 0.75f;  // of the way to the target is left after each step
constexpr float CAMERA_MOUSE_SCROLL_ZOOM_SPEED = 50, CAMERA_MOUSE_SCROLL_ZOOM_SPEED_DISTANCE_MODIFIER = 0.32f;
constexpr float CAMERA_SNAP_THRESHOLD = 0.0005f;          // squared
constexpr float BOUNDS_FEEDBACK_PROXIMITY_THRESHOLD = 1;  // nearer than this to an edge a drag can push over it

float ScreenHeight() {
    return Platform::Graphics::Get().ScreenSize().y;
}

// With the edge at 10 and the target at 12, a camera at 9.5 gives 2, but one at 8 gives 0. For the
// bottom and left edges the caller negates both positions.
float Overshoot(float target, float camera, float bound) {
    return bound - camera < BOUNDS_FEEDBACK_PROXIMITY_THRESHOLD ? std::max(target - bound, 0.0f) : 0;
}

Platform::Vector3 WithDepth(Platform::Vector2 place, float depth) {
    return {place.x, place.y, depth};
}

}  // namespace

std::shared_ptr<Engine::TaskChain> DistrictCameraController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractWorldController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { Setup(); });
    return chain;
}

std::shared_ptr<Engine::TaskChain> DistrictCameraController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractWorldController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ResetProperties(); });
    return chain;
}

void DistrictCameraController::Setup() {
    Platform::Object& place = Engine::NodeUtils::GetNamed(World()->Owner(), "DistrictCamera");
    cameraTarget = &Engine::NodeUtils::GetNamed(place, "CameraTarget");
    const auto* box = place.GetBelow<Platform::BoxCollider>();
    Camera = box->Owner().GetBelow<Platform::Camera>();
    maxCameraBounds = Vector2(box->Size) / 2.0f;
    // MaxCameraZoom needs the camera and the bounds, so both are set before it. The view starts
    // fully zoomed out.
    Camera->halfHeight = MaxCameraZoom();
    const Vector3 middle = {0, 0, Camera->Owner().Transform.LocalPosition().z};
    Camera->Owner().Transform.SetLocalPosition(middle);
    cameraTarget->Transform.SetLocalPosition(middle);
}

void DistrictCameraController::ResetProperties() {
    // Fingers followed before an earlier deactivation may have been lifted unseen, so none is
    // carried over.
    activeTouches.Clear();
    isPinching = false;
}

void DistrictCameraController::ProcessInput(Engine::InputState& input) {
    for (GameTouch* touch : input.GameTouches) HandleTouch(*touch);
    FollowTarget();
    ClampCameraToBounds();
    if (activeTouches.Size() > 1) return CalculateZoomFromPinch();
    // One unit of scroll changes halfHeight by 16, and a positive one zooms in.
    if (input.MouseScroll != 0)
        ZoomCamera(Camera->halfHeight -
                   input.MouseScroll * CAMERA_MOUSE_SCROLL_ZOOM_SPEED * CAMERA_MOUSE_SCROLL_ZOOM_SPEED_DISTANCE_MODIFIER);
}

void DistrictCameraController::HandleTouch(GameTouch& touch) {
    const Vector2 place = touch.TouchPosition / ScreenHeight();
    Vector2* known = activeTouches.Find(touch.FingerID);
    if (!known) {
        if (touch.TouchState == GameTouchState::Began && !touch.Handled) activeTouches.Add(touch.FingerID, place);
        return;
    }
    if (touch.TouchState == GameTouchState::Moved) {
        if (activeTouches.Size() == 1) {
            // The visible height is twice halfHeight, so at halfHeight 9 a drag over a tenth of
            // the screen's height moves the target 1.8 units, just as far as the finger went over
            // the scene.
            const Vector2 way = (*known - place) * CAMERA_SPEED * Camera->halfHeight;
            cameraTarget->Transform.SetLocalPosition(cameraTarget->Transform.LocalPosition() + WithDepth(way, 0));
        }
        *known = place;
        touch.Handled = true;  // a drag is no tap on somebody
    } else if (!touch.IsDown()) {
        activeTouches.Remove(touch.FingerID);
        // The next pinch must take fresh starting values.
        isPinching = false;
    }
}

void DistrictCameraController::FollowTarget() {
    Platform::Transform& camera = Camera->Owner().Transform;
    const Vector3 target = cameraTarget->Transform.LocalPosition();
    // A distance of 10 shrinks to 7.5, then to about 5.6, call by call; below about 0.022 it snaps
    // to the target.
    const Vector3 left = (camera.LocalPosition() - target) * CAMERA_SMOOTHING;
    camera.SetLocalPosition(glm::dot(left, left) < CAMERA_SNAP_THRESHOLD ? target : target + left);
}

void DistrictCameraController::ClampCameraToBounds() {
    const float height = Camera->halfHeight;
    // Half the box less half the view: a box of 40 by 24 at halfHeight 9 and aspect 1.5 leaves 6.5
    // and 3 to each side of the middle.
    const Vector2 allowed = maxCameraBounds - Vector2(height * Camera->Aspect(), height);
    const auto clamp = [&](Platform::Transform& transform) {
        const Vector3 place = transform.LocalPosition();
        transform.SetLocalPosition(WithDepth(glm::clamp(Vector2(place), -allowed, allowed), place.z));
    };
    Platform::Transform& camera = Camera->Owner().Transform;
    clamp(camera);
    // The overshoot is measured after the camera is held back but before the target is; clamping
    // the target earlier would always make it 0.
    const Vector3 at = camera.LocalPosition(), target = cameraTarget->Transform.LocalPosition();
    Engine::Scope& scope = RootScope();
    scope.Set(CAMERA_EDGE_TOP, Overshoot(target.y, at.y, allowed.y));
    scope.Set(CAMERA_EDGE_BOTTOM, Overshoot(-target.y, -at.y, allowed.y));
    scope.Set(CAMERA_EDGE_RIGHT, Overshoot(target.x, at.x, allowed.x));
    scope.Set(CAMERA_EDGE_LEFT, Overshoot(-target.x, -at.x, allowed.x));
    clamp(cameraTarget->Transform);
}

// --- Zoom ---

DistrictCameraController::Vector3 DistrictCameraController::UnderFingers() const {
    const Vector2 first = activeTouches.begin()->second, second = std::next(activeTouches.begin())->second;
    return Camera->ScreenToWorld(WithDepth((first + second) / 2.0f * ScreenHeight(), 0));
}

void DistrictCameraController::CalculateZoomFromPinch() {
    const Vector2 first = activeTouches.begin()->second, second = std::next(activeTouches.begin())->second;
    const float distance = glm::distance(first, second);
    if (distance == 0) return;  // there is no telling how far
    if (!isPinching) {
        isPinching = true;
        initialCenterWorldSpace = UnderFingers();
        worldSpaceInitialDistance = distance * 2 * Camera->halfHeight;
        return;
    }
    // Fingers that began 0.4 apart at halfHeight 15 span 12 units; spread to 0.5 they must still
    // span 12, so halfHeight becomes 12.
    ZoomCamera(worldSpaceInitialDistance / distance / 2);
    // After the zoom another point lies under the fingers; the target moves by the difference, and
    // the camera jumps to it without gliding.
    cameraTarget->Transform.SetPosition(cameraTarget->Transform.Position() + initialCenterWorldSpace - UnderFingers());
    Camera->Owner().Transform.SetPosition(cameraTarget->Transform.Position());
    ClampCameraToBounds();
}

void DistrictCameraController::ZoomCamera(float newZoomLevel) {
    Camera->halfHeight = std::clamp(newZoomLevel, CAMERA_MIN_ZOOM, MaxCameraZoom());
}

float DistrictCameraController::MaxCameraZoom() const {
    // The view must fit both ways: half sizes of 20 and 12 at aspect 2 allow 10.
    return std::min(maxCameraBounds.y, maxCameraBounds.x / Camera->Aspect());
}

}  // namespace Game
