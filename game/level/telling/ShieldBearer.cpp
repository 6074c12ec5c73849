/*
 * Moves nothing itself: it measures how far its object was carried since the last frame and shows
 * that as walking speed.
 */
#include "game/level/telling/ShieldBearer.h"

#include "game/level/telling/NPCController.h"
#include "platform/animation/Animator.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(ShieldBearer)

void ShieldBearer::OnStart() {
    last = Owner().Transform.Position();
    if (const auto* soldier = Owner().Get<NPCController>(); soldier && soldier->Animator) soldier->Animator->Set("Carries", 1);
}

void ShieldBearer::OnFrame() {
    const Vector3 place = Owner().Transform.Position();
    const float way = glm::distance(place, std::exchange(last, place));
    auto* soldier = Owner().Get<NPCController>();
    // 0.05 units in 0.02 seconds show as 2.5 a second; while time stands still there is nothing to
    // divide by.
    if (soldier && Time::Delta() > 0) soldier->ShowSpeed(way / Time::Delta());
}

}  // namespace Game
