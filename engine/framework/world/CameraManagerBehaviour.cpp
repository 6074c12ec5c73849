/*
 * Moves a camera to another object's pose over time. StartCameraTween stores the target, the
 * callback and a position tween; OnFrame then advances the tween and turns the camera in step with
 * it. On completion the tween is dropped before the callback runs, so the callback can start
 * another move.
 */
#include "engine/framework/world/CameraManagerBehaviour.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(CameraManagerBehaviour)

void CameraManagerBehaviour::StartCameraTween(Platform::Object& destination, float duration, Platform::Callback<void()> callback) {
    tweenCompleteCallback = std::move(callback);
    target = &destination;
    startRotation = targetCamera->Transform.Rotation();
    cameraPositionTweener =
        std::make_shared<ManualVectorTween>(duration, cameraAnimationCurve, Owner().Transform.Position(), destination.Transform.Position());
    cameraPositionTweener->OnComplete += Platform::Bind(this, [this] {
        cameraPositionTweener = nullptr;
        HandleTweenComplete();
    });
}

void CameraManagerBehaviour::HandleTweenComplete() {
    // Called through a copy, because StartCameraTween overwrites the member while the callback is
    // still running.
    const auto callback = tweenCompleteCallback;  // it may begin the next move
    callback();
}

void CameraManagerBehaviour::SetCameraPositionRotation(const Platform::Object& destination) {
    targetCamera->Transform.SetPosition(destination.Transform.Position());
    targetCamera->Transform.SetRotation(destination.Transform.Rotation());
}

void CameraManagerBehaviour::OnFrame() {
    // The local pointer keeps the tween alive during Update, as its completion handler clears the
    // member.
    if (const auto tween = cameraPositionTweener) {
        targetCamera->Transform.SetPosition(tween->Update(Platform::Time::Delta()));
        // Checked again after Update: the member is empty if the move has just ended, or holds a
        // new tween if the callback began one.
        if (cameraPositionTweener && target) {
            targetCamera->Transform.SetRotation(
                Platform::Maths::NormalisedLerp(startRotation, target->Transform.Rotation(), cameraPositionTweener->Coefficient));
            return;
        }
    }
    if (!target) return;
    // The move is over, so the exact final rotation is set once and the target is let go.
    targetCamera->Transform.SetRotation(target->Transform.Rotation());
    target = nullptr;
}

}  // namespace Engine
