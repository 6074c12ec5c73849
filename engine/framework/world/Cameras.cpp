/*
 * Settles the pose of world cameras in the late update. A FollowCamera with a target first sets
 * its base pose, either looking at the target from a distance or back at the unframed position.
 * The shared steps then build on that pose in a fixed order: remember the position, shift it for
 * framing, blend it from a transition's start and shake it last.
 */
#include "engine/framework/world/Cameras.h"

#include "engine/framework/utils/NodeUtils.h"
#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

using namespace Platform;

REGISTER_COMPONENT(AbstractCamera)
REGISTER_COMPONENT(FollowCamera)
REGISTER_COMPONENT(PlayerCamera)

static Camera& CameraOf(const AbstractCamera& entity) {
    // The entity's own object must carry a Camera.
    return *entity.Owner().Get<Camera>();
}

float AbstractCamera::FoV() const {
    return CameraOf(*this).fieldOfView;
}
void AbstractCamera::SetFoV(float degrees) {
    CameraOf(*this).fieldOfView = degrees;
}
float AbstractCamera::Size() const {
    return CameraOf(*this).halfHeight;
}
void AbstractCamera::SetSize(float halfHeight) {
    CameraOf(*this).halfHeight = halfHeight;
}

void AbstractCamera::TransitionIn(Vector3 unframedPosition, float duration) {
    transitionTimer = 0;
    transitionDuration = duration;
    UnframedPosition = unframedPosition;
    // The start pose is taken before Initialise, which may move the camera.
    transitionStartPos = Owner().Transform.Position();
    transitionStartRot = Owner().Transform.Rotation();
    Initialise();
}

void AbstractCamera::ApplyShake(float duration, float strengthMultiplier, float speedMultiplier) {
    applyingShake = true;
    noiseTimer = shakeTimer = 0;
    shakeDuration = duration;
    shakeStrengthMultiplier = strengthMultiplier;
    shakeSpeedMultiplier = speedMultiplier;
}

void AbstractCamera::OnGameLateUpdate(float dt) {
    if (!Enabled()) return;
    // Must come before Frame: the shake turns around this point, and a FollowCamera that does not
    // look at its target returns to it next frame.
    UnframedPosition = Owner().Transform.Position();
    Frame(dt);
    BlendIn(dt);
    if (applyingShake) Shake(dt);
}

void AbstractCamera::Frame(float dt) {
    // Covers a share of the remaining gap: with dt = 0.1 a centre of 0.5 heading for 0.7 moves to
    // 0.54. The clamp keeps a frame longer than half a second from overshooting.
    framingCentre += (targetFramingCentre - framingCentre) * std::clamp(2 * dt, 0.0f, 1.0f);
    const Vector2 view = NodeUtils::CalculateViewableDims(CameraOf(*this), 5);
    Platform::Transform& place = Owner().Transform;
    // The camera moves opposite to where the subject should appear: with centre.y = 0.75 and a
    // view 4 units high it sinks by 1, which shows the subject higher.
    place.SetPosition(place.Position() + place.Up() * ((0.5f - framingCentre.y) * view.y) +
                      place.Right() * ((0.5f - framingCentre.x) * view.x));
}

void AbstractCamera::BlendIn(float dt) {
    transitionTimer = std::min(transitionTimer + dt, transitionDuration);
    // Also returns for a duration of 0, before the division below.
    if (transitionTimer >= transitionDuration) return;
    const float fraction = transitionTimer / transitionDuration;
    Platform::Transform& place = Owner().Transform;
    // The end point is this frame's live pose, so the blend keeps up with a moving camera.
    place.SetPosition(Maths::Lerp(transitionStartPos, place.Position(), fraction));
    place.SetRotation(Maths::NormalisedLerp(transitionStartRot, place.Rotation(), fraction));
}

void AbstractCamera::Shake(float dt) {
    noiseTimer += dt;
    shakeTimer += dt;
    const float time = noiseTimer * BASE_SHAKE_SPEED;
    // Squared, so the shake fades fast at first and gently at the end: halfway through, a quarter
    // of the strength is left.
    const float falloff = (1 - shakeTimer / shakeDuration) * (1 - shakeTimer / shakeDuration);
    const float strength = BASE_SHAKE_STRENGTH * shakeStrengthMultiplier * falloff;
    const float dx = (Maths::Noise(time, 0) - 0.5f) * strength;
    const float dy = (Maths::Noise(0, time * shakeSpeedMultiplier) - 0.5f) * strength;
    Platform::Transform& place = Owner().Transform;
    place.TurnAround(UnframedPosition, place.Forward(), dx * 0.5f);
    place.SetPosition(place.Position() + Vector3(dx, dy, 0));
    if (shakeTimer >= shakeDuration) applyingShake = false;
}

void FollowCamera::Setup(Object* target, float newDistance, float newHeading, float newPitch) {
    targetObject = target;
    SetDistance(newDistance);
    SetHeadingAndPitch(newHeading, newPitch);
}

void FollowCamera::OnGameLateUpdate(float dt) {
    if (targetObject) {
        if (shouldLookAt)
            UpdateLookAt(dt);
        else
            Owner().Transform.SetPosition(UnframedPosition);  // without the last frame's framing and shake
    }
    AbstractCamera::OnGameLateUpdate(dt);
}

void FollowCamera::UpdateLookAt(float dt) {
    // Closes in on the wanted distance by degrees: from 0 towards 10 with dt = 0.1, the first step
    // gives 3.
    curDistance = Maths::Lerp(curDistance, distance, 3 * dt);
    const Vector3 target = targetObject->Transform.Position();
    // The offset is turned by pitch and heading, then subtracted, which puts the camera behind the
    // target along its line of sight.
    Owner().Transform.SetPosition(target - Maths::FromEuler({pitch, heading, 0}) * Vector3(0, 0, curDistance));
    Owner().Transform.LookAt(target);
}

void PlayerCamera::OnInitialise() {
    FollowCamera::OnInitialise();
    // The flag is not among the described members, so it is set here in code.
    shouldLookAt = true;
}

}  // namespace Engine
