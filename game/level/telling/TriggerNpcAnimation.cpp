/*
 * Passes a trigger's name on to an NPC's animator whenever something tagged "Player" enters, and
 * does nothing without an NPC.
 */
#include "game/level/telling/TriggerNpcAnimation.h"

#include "game/level/telling/NPCController.h"
#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TriggerNpcAnimation)

void TriggerNpcAnimation::OnTriggerEnter(Platform::Collider& other) {
    if (other.Owner().Tag == "Player" && npc) npc->TriggerAnimation(animationToPlay);
}

}  // namespace Game
