/*
 * Swaps the waiting glow for a burst when taken, and a routine ends the pickup after the burst's
 * duration. Both effects must be set, and switching off the glow's object must not hide the burst.
 */
#include "game/level/pickups/ParticlePickup.h"

#include "platform/effects/ParticleSystem.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(ParticlePickup)

void ParticlePickup::OnCreated() {
    Pickup::OnCreated();
    loopEffect->Play();
}

void ParticlePickup::OnPickedUp() {
    Pickup::OnPickedUp();
    loopEffect->Owner().SetActive(false);
    pickedUpEffect->Play();
    StartRoutine([this] { return EndAfter(pickedUpEffect->duration); });
}

Routine ParticlePickup::EndAfter(float seconds) {
    co_await Seconds(seconds);
    OnPickedUpEnded();
}

}  // namespace Game
