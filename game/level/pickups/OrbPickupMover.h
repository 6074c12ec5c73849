#pragma once

#include <vector>

#include "platform/effects/ParticleSystem.h"

namespace Game {

// Leads the particles of an orb that was picked up to the counter on the screen. Stands on their particle system, below the pickup.
class OrbPickupMover : public Platform::Component {
public:
    static constexpr float START_DELAY = 0.47f;  // seconds
    static constexpr float ORB_SPEED = 15;       // the part of the way that is made in a second; three times as much at the end

    void Collected();

    void OnStart() override;

    COMPONENT(OrbPickupMover, Platform::Component)

private:
    Platform::Routine Fly();

    Platform::Ref<Platform::ParticleSystem> orbParticleSystem;
    std::vector<Platform::Particle> particles;
};

}  // namespace Game
