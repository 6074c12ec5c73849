#include "game/dezod/pegs/ObjectiveEventDispatcher.h"

#include "platform/scene/RegisterComponent.h"

namespace Game::Dezod {

REGISTER_COMPONENT(ObjectiveEventDispatcher)

void ObjectiveEventDispatcher::SetActive(bool active) {
    if (std::exchange(Active, active) == active) return;
    (active ? OnActivated : OnDeactivated).Raise();
}

void ObjectiveEventDispatcher::TriggerEvent() {
    if (Active) LevelEventDispatcher::TriggerEvent();
}

}  // namespace Game::Dezod
