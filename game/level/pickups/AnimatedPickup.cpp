/*
 * Hooks the pickup to its animation controller: being taken starts the clip, and the clip's end
 * event leads to OnPickedUpEnded. The base calls come first, as they set up the sensor and tell
 * the listeners.
 */
#include "game/level/pickups/AnimatedPickup.h"

#include "game/level/pickups/PickupAnimationController.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AnimatedPickup)

void AnimatedPickup::OnCreated() {
    Pickup::OnCreated();
    AnimationController = Owner().GetBelow<PickupAnimationController>();
    if (AnimationController) AnimationController->OnPickedUpAnimationEndEvent += Platform::Bind<&AnimatedPickup::OnPickedUpEnded>(this);
}

void AnimatedPickup::OnPickedUp() {
    Pickup::OnPickedUp();
    if (AnimationController) AnimationController->PlayPickUpAnimation();
}

}  // namespace Game
