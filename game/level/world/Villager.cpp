/*
 * Dresses a villager at the start, then turns them to a player in sight and waves once a visit.
 */
#include "level/world/Villager.h"

#include "animation/Animator.h"
#include "home/CharacterVisuals.h"
#include "level/player/PlayerController.h"
#include "level/runtime/VUVManager.h"
#include "scene/Loop.h"
#include "scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Villager)

void Villager::OnStart() {
    auto& visuals = *Owner().Get<Home::CharacterVisuals>();
    visuals.RandomizeBodyParts();
    // After the random parts, so that the items told replace them.
    for (const auto& [part, item] : wears) visuals.SetBodyPart(part, item);
    animator = Owner().GetBelow<Animator>();
}

void Villager::OnFrame() {
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player) return;
    const Vector3 player = level->Player->Owner().Transform.Position();
    const float distance = glm::distance(player, Owner().Transform.Position());
    // With 4.5 and 10, a player who goes off to 8 and returns gets no second wave; one who was at
    // 11 does.
    if (distance > forgets) greeted = false;
    if (distance > sees) return;
    LookAt(player);
    if (!std::exchange(greeted, true) && animator) animator->SetTrigger("Wave");
}

void Villager::LookAt(Vector3 place) {
    constexpr float TURNS = 3;  // the part of the way in a second
    const Vector3 way = place - Owner().Transform.Position();
    // The height is dropped, so the villager does not tilt.
    const Quaternion wanted = Maths::LookRotation({way.x, 0, way.z});
    // At 0.02 seconds a frame this turns 6% of what is left, slowing towards the end.
    Owner().Transform.SetRotation(Maths::Slerp(Owner().Transform.Rotation(), wanted, TURNS * Time::Delta()));
}

}  // namespace Game
