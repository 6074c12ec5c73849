/*
 * Counts named events against the targets given at activation and reports each id once when its
 * target is reached.
 */
#include "game/dezod/rules/LevelEventListener.h"

namespace Game::Dezod {

std::shared_ptr<Engine::TaskChain> LevelEventListener::GetActivationTasks(Engine::Data activationData) {
    tracked.Clear();
    completed.clear();
    for (const auto& [id, target] : activationData.As<LevelEventListenerArgs>().Events) tracked[id] = {target, 0};
    return AbstractController::GetActivationTasks(std::move(activationData));
}

void LevelEventListener::HandleEvent(const std::string& eventId) {
    Count* counted = tracked.Find(eventId);
    if (!counted) return;
    ++counted->Now;
    // Goes through all ids, not just the one counted now: a target of 0 is met here too, with Now
    // still 0.
    for (const auto& [id, count] : tracked)
        if (count.Now == count.Target && completed.insert(id).second) OnEventCompleted.Raise(id);
}

}  // namespace Game::Dezod
