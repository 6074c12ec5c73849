/*
 * Passes level events on only while it is switched active. SetActive(bool) raises nothing on a
 * repeat, whereas the two plain switches raise their event at every call.
 */
#include "game/dezod/pegs/ObjectiveEventDispatcher.h"

#include "platform/scene/RegisterComponent.h"

namespace Game::Dezod {

REGISTER_COMPONENT(ObjectiveEventDispatcher)

void ObjectiveEventDispatcher::SetActive() {
    Active = true;
    // The flag is set first, so listeners already see the new state.
    OnActivated.Raise();
}
void ObjectiveEventDispatcher::SetInactive() {
    Active = false;
    OnDeactivated.Raise();
}
void ObjectiveEventDispatcher::SetActive(bool active) {
    if (active != Active) active ? SetActive() : SetInactive();
}

void ObjectiveEventDispatcher::TriggerEvent() {
    if (Active) LevelEventDispatcher::TriggerEvent();
}

}  // namespace Game::Dezod
