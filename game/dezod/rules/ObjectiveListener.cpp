/*
 * Takes in level events, counts those of the kind set at activation, and on the last one raises
 * the increment before the completion.
 */
#include "game/dezod/rules/ObjectiveListener.h"

namespace Game::Dezod {

std::shared_ptr<Engine::TaskChain> ObjectiveListener::GetActivationTasks(Engine::Data activationData) {
    const auto& args = activationData.As<ObjectiveListenerArgs>();
    eventType = args.EventType;
    Required = args.Required;
    return AbstractController::GetActivationTasks(std::move(activationData));
}

void ObjectiveListener::HandleEvent(EventType type) {
    if (completed || type != eventType) return;
    ++Count;
    OnObjectiveIncremented.Raise();
    CheckObjective();
}

void ObjectiveListener::CheckObjective() {
    if (Count >= Required) CompleteEvent();
}

void ObjectiveListener::CompleteEvent() {
    // Set before the raise, so a handler that asks Completed() already gets true and HandleEvent
    // ignores whatever comes after.
    completed = true;
    OnObjectiveCompleted.Raise();
}

}  // namespace Game::Dezod
