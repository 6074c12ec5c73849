/*
 * Translates its line once at the start, then has the NPC say it with a gesture whenever something
 * tagged "Player" enters.
 */
#include "game/level/telling/TriggerNPCTalk.h"

#include "game/level/telling/NPCController.h"
#include "platform/animation/Animator.h"
#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(TriggerNPCTalk)

void TriggerNPCTalk::OnStart() {
    ReplaceIdWithTranslation();
}

void TriggerNPCTalk::OnTriggerEnter(Collider& other) {
    if (other.Owner().Tag != "Player" || !npc) return;
    // The Animator is looked for only with lookAtTarget; without one the NPC neither turns nor
    // gets a head to look at.
    const auto* listener = lookAtTarget ? other.Owner().GetBelow<Animator>() : nullptr;
    if (listener) npc->RotateTowards(other.Owner());  // else it would look past whoever stands behind it
    npc->Talk(speech, duration, listener ? listener->Bone("Head") : nullptr);
    npc->TriggerAnimation("Talk");
}

}  // namespace Game
