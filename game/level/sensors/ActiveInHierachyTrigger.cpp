#include "game/level/sensors/ActiveInHierachyTrigger.h"

#include "game/level/player/PlayerController.h"
#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ActiveInHierachyTrigger)

void ActiveInHierachyTrigger::OnTriggerEnter(Platform::Collider& other) {
    if (!player) player = other.Owner().Get<PlayerController>();
}

void ActiveInHierachyTrigger::OnTriggerExit(Platform::Collider& other) {
    if (!player || other.Owner().Get<PlayerController>() != player.Get()) return;
    // Whoever turns round in the last moment still slides out on the other side.
    const bool goesRight = player->Owner().Transform.Position().x > Owner().Transform.Position().x;
    player = nullptr;
    ProcessData(goesRight == (direction == Direction::Left));
}

void ActiveInHierachyTrigger::ProcessData(bool reverse) {
    for (const ActiveInHierachyData& data : dataObjects) data.sceneObject->SetActive(data.active != reverse);
}

}  // namespace Game
