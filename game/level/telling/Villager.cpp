/*
 * Dresses a villager at the start, then turns them towards the player in each frame in which the
 * player is near and has control, unless the villager is walking. The first such frame also brings
 * a wave.
 */
#include "game/level/telling/Villager.h"

#include "game/characters/CharacterVisuals.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/NPCController.h"
#include "platform/animation/Animator.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Villager)

void Villager::OnStart() {
    auto& visuals = *Owner().Get<Home::CharacterVisuals>();
    visuals.RandomizeBodyParts();
    // After the random parts, so that what is set in wears wins.
    for (const auto& [part, item] : wears) visuals.SetBodyPart(part, item);
    npc = Owner().Get<NPCController>();
    if (sits && npc && npc->Animator) npc->Animator->Set("Sits", 1);
}

void Villager::OnFrame() {
    const VUVManager* level = VUVManager::Instance();
    if (!npc || !level || !level->Player) return;
    const Object& player = level->Player->Owner();
    const float distance = glm::distance(player.Transform.Position(), Owner().Transform.Position());
    // With sees at 5 and forgets at 10, a player who goes off to 7 and returns gets no second
    // wave; one who went to 11 does.
    if (distance > forgets) greeted = false;
    if (distance > sees || !level->Player->ControlsEnabled() || npc->IsWalking()) return;
    npc->RotateTowards(player);
    if (!std::exchange(greeted, true)) npc->TriggerAnimation("Wave");
}

}  // namespace Game
