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
    const bool goesRight = player->DirectionX() > 0;
    player = nullptr;
    ProcessData(goesRight == (direction == Direction::Left));
}

void ActiveInHierachyTrigger::ProcessData(bool reverse) {
    for (const ActiveInHierachyData& data : dataObjects) data.sceneObject->SetActive(data.active != reverse);
}

}  // namespace Game
