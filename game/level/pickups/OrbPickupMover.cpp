/*
 * When the pickup above is taken, a routine waits a moment, then reads the particles on each
 * frame, pulls them towards the counter and writes them back. It ends once a read yields none.
 */
#include "game/level/pickups/OrbPickupMover.h"

#include "game/level/pickups/OrbUISensor.h"
#include "game/level/pickups/Pickup.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(OrbPickupMover)

static constexpr float NEAR = 0.5f;  // units from the target

void OrbPickupMover::OnStart() {
    orbParticleSystem = Owner().Get<ParticleSystem>();
    particles.resize(orbParticleSystem->maximum);
    Owner().GetAbove<Pickup>()->OnPickUpEvent += Bind<&OrbPickupMover::Collected>(this);
}

void OrbPickupMover::Collected() {
    StartRoutine([this] { return Fly(); });
}

Routine OrbPickupMover::Fly() {
    co_await Seconds(START_DELAY);
    while (orbParticleSystem->Read(particles) > 0) {
        // Asked anew on each frame, since the place moves with the camera.
        const Vector3 target = OrbUISensor::Place();
        for (Particle& particle : particles) {
            const float speed = glm::distance(particle.Position, target) > NEAR ? ORB_SPEED : 3 * ORB_SPEED;
            // Covers a share of the way left: at 60 frames a second a quarter, and three quarters
            // within NEAR.
            particle.Position = Maths::Lerp(particle.Position, target, Time::Delta() * speed);
        }
        orbParticleSystem->Write(particles);
        co_await NextFrame();
    }
}

}  // namespace Game
