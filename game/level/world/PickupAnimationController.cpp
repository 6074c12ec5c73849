/*
 * Plays the picked-up clip with its sound, and the disappearing clip queued after it. The object
 * must carry a ClipPlayer.
 */
#include "level/world/PickupAnimationController.h"

#include "animation/ClipPlayer.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(PickupAnimationController)

void PickupAnimationController::PlayPickUpAnimation() {
    auto& clips = *Owner().Get<Platform::ClipPlayer>();
    clips.CrossFade("pickup_picked_up");
    clips.Queue("pickup_disappear");
    OnPickupSound.PlayAsSFX();
}

}  // namespace Game
