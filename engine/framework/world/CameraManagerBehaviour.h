#pragma once

#include <memory>

#include "engine/framework/world/ManualVectorTween.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Object.h"

namespace Engine {

// Moves a camera to the place and turn of another object.
class CameraManagerBehaviour : public Platform::Component {
public:
    Platform::Ref<Platform::Object> targetCamera;
    Platform::Curve cameraAnimationCurve;

    // A move under way is replaced, and its callback never comes.
    void StartCameraTween(Platform::Object& destination, float duration, Platform::Callback<void()> callback = {});
    void SetCameraPositionRotation(const Platform::Object& destination);
    void HandleTweenComplete();

    void OnFrame() override;

    COMPONENT(CameraManagerBehaviour, Platform::Component, targetCamera, cameraAnimationCurve)

private:
    std::shared_ptr<ManualVectorTween> cameraPositionTweener;
    Platform::Callback<void()> tweenCompleteCallback;
    Platform::Ref<Platform::Object> target;
    Platform::Quaternion startRotation = {1, 0, 0, 0};
};

}  // namespace Engine
