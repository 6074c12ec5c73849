#include "game/players/creation/AvatarRotater.h"

#include <numeric>

#include "platform/input/Input.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AvatarRotater)

void AvatarRotater::OnFrame() {
    if (pointerDown) {
        const float x = Platform::Input::Get().PointerPosition().x;
        recentVelocities.push_front(std::exchange(lastX, x) - x);
        if (recentVelocities.size() > VELOCITY_FRAMES) recentVelocities.pop_back();
        velocity = AverageVelocity();
    } else {
        velocity *= inertia;
    }
    Platform::Vector3 angles = Owner().Transform.LocalEuler();
    angles.y += rotationSpeed * velocity;
    Owner().Transform.SetLocalEuler(angles);
}

void AvatarRotater::PointerDown() {
    pointerDown = true;
    recentVelocities.clear();
    lastX = Platform::Input::Get().PointerPosition().x;
}

void AvatarRotater::PointerUp() {
    pointerDown = false;
    velocity = AverageVelocity();
}

void AvatarRotater::Reset() {
    recentVelocities.clear();
    velocity = 0;
    Owner().Transform.SetLocalEuler({0, RESET_ANGLE, 0});
}

float AvatarRotater::AverageVelocity() const {
    if (recentVelocities.empty()) return 0;
    return std::accumulate(recentVelocities.begin(), recentVelocities.end(), 0.0f) / static_cast<float>(recentVelocities.size());
}

}  // namespace Game
