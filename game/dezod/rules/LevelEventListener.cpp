#include "game/dezod/rules/LevelEventListener.h"

namespace Game::Dezod {

std::shared_ptr<Engine::TaskChain> LevelEventListener::GetActivationTasks(Engine::Data activationData) {
    tracked.clear();
    completed.clear();
    for (const auto& [id, target] : activationData.As<LevelEventListenerArgs>().Events) tracked[id] = {target, 0};
    return AbstractController::GetActivationTasks(std::move(activationData));
}

void LevelEventListener::HandleEvent(const std::string& eventId) {
    const auto found = tracked.find(eventId);
    if (found == tracked.end()) return;
    if (++found->second.Now == found->second.Target && completed.insert(eventId).second) OnEventCompleted.Raise(eventId);
}

}  // namespace Game::Dezod
