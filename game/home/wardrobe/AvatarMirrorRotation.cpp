#include "game/home/wardrobe/AvatarMirrorRotation.h"

#include <cmath>
#include <limits>

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Vector3;

namespace Game {

REGISTER_COMPONENT(AvatarMirrorRotation)

void AvatarMirrorRotation::OnStart() {
    Platform::Transform& image = avatarReflection->Transform;
    image.SetLocalScale(image.LocalScale() * Vector3(-1, 1, 1));
}

void AvatarMirrorRotation::OnFrame() {
    if (isReturning) return Return();
    spin.OnFrame(inertia);
    RotateByVelocity(spin.Velocity);
}

void AvatarMirrorRotation::PointerDown() {
    if (!isReturning) spin.PointerDown();
}

void AvatarMirrorRotation::PointerUp() {
    if (!isReturning) spin.PointerUp();
}

void AvatarMirrorRotation::TweenToResetAngle() {
    spin.Stop();
    isReturning = true;
    lastAngle = std::numeric_limits<float>::max();
}

// It has also arrived when the angle no longer shrinks.
void AvatarMirrorRotation::Return() {
    const float yaw = avatar->Transform.LocalEuler().y, angle = yaw < 180 ? yaw : yaw - 360;
    RotateByVelocity(-RESET_SPEED * angle);
    if (std::abs(angle) < MIN_RESET_ROTATION || std::abs(angle) > std::abs(lastAngle)) Reset();
    lastAngle = angle;
}

void AvatarMirrorRotation::Reset() {
    isReturning = false;
    spin.Stop();
    avatar->Transform.SetLocalEuler({0, 0, 0});
    avatarReflection->Transform.SetLocalEuler({0, 180, 0});
}

void AvatarMirrorRotation::RotateByVelocity(float velocity) {
    const Vector3 turn = {0, rotationSpeed * velocity, 0};
    avatar->Transform.SetLocalEuler(avatar->Transform.LocalEuler() + turn);
    avatarReflection->Transform.SetLocalEuler(avatarReflection->Transform.LocalEuler() - turn);
}

}  // namespace Game
