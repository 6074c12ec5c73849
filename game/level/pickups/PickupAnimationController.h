#pragma once

#include "game/level/player/PlayerAudio.h"
#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Plays the clips of an animated pickup: "pickup_picked_up", then "pickup_disappear", which calls OnPickedUpAnimationEnd as it ends.
// Stands beside the clip player.
class PickupAnimationController : public Platform::Component {
public:
    Platform::Event<> OnPickedUpAnimationEndEvent;
    PlayerAudio::VUVAudio OnPickupSound;

    void PlayPickUpAnimation();
    void OnPickedUpAnimationEnd() { OnPickedUpAnimationEndEvent(); }

    COMPONENT(PickupAnimationController, Platform::Component, OnPickupSound, OnPickedUpAnimationEnd)
};

}  // namespace Game
