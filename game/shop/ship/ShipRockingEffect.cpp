/*
 * Rocks the ship on two sine waves each frame, keeps the camera on it, and gives the compensators
 * the same waves shifted in time.
 */
#include "game/shop/ship/ShipRockingEffect.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ShipRockingCompensator)
REGISTER_COMPONENT(ShipRockingEffect)

float WaveGroup::At(double time) const {
    // With offset 0, period 1 and amplitude 2, a time of 1.57 s gives sin(1.57) * 2, about 2
    // degrees.
    return static_cast<float>(std::sin((time + offset) / period)) * amplitude;
}

void ShipRockingCompensator::ApplyWaves(float xWave, float zWave) {
    Owner().Transform.SetEuler({xWave, Owner().Transform.Euler().y, zWave});
}

void ShipRockingEffect::OnFrame() {
    const double now = Platform::Time::Now();
    Platform::Transform& ship = Owner().Transform;
    shipCamera->Owner().Transform.LookAt(ship.Position() + Platform::Vector3(0, cameraYOffset, 0));
    ship.SetEuler({x.At(now), 0, z.At(now)});
    for (const auto& compensator : compensators)
        compensator->ApplyWaves(x.At(now + compensator->xOffset), z.At(now + compensator->zOffset));
}

}  // namespace Game
