#pragma once

#include "game/level/pickups/Pickup.h"

namespace Platform {
class ParticleSystem;
}

namespace Game {

// Glows while it waits, and goes in a burst of light.
class ParticlePickup : public Pickup {
public:
    Platform::Ref<Platform::ParticleSystem> loopEffect, pickedUpEffect;  // each on an object of its own

    void OnPickedUp() override;
    void OnCreated() override;

    COMPONENT(ParticlePickup, Pickup, loopEffect, pickedUpEffect)

private:
    Platform::Routine EndAfter(float seconds);
};

}  // namespace Game
