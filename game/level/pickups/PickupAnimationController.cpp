/*
 * Starts both clips and the sound together. The second clip is queued, so it follows the first
 * instead of replacing it.
 */
#include "game/level/pickups/PickupAnimationController.h"

#include "platform/animation/ClipPlayer.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(PickupAnimationController)

void PickupAnimationController::PlayPickUpAnimation() {
    auto& clips = *Owner().Get<Platform::ClipPlayer>();
    clips.CrossFade("pickup_picked_up");
    clips.Queue("pickup_disappear");
    OnPickupSound.PlayAsSFX();
}

}  // namespace Game
