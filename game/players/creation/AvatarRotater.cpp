/*
 * Adds the velocity of the spin to the object's vertical angle in each frame.
 */
#include "game/players/creation/AvatarRotater.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AvatarRotater)

void AvatarRotater::OnFrame() {
    spin.OnFrame(inertia);
    Platform::Vector3 angles = Owner().Transform.LocalEuler();
    // With the default speed, a velocity of 10 pixels turns it by 0.3 degrees.
    angles.y += rotationSpeed * spin.Velocity;
    Owner().Transform.SetLocalEuler(angles);
}

void AvatarRotater::Reset() {
    // Otherwise leftover speed would carry it on from the reset angle.
    spin.Stop();
    Owner().Transform.SetLocalEuler({0, RESET_ANGLE, 0});
}

}  // namespace Game
