#pragma once

#include <set>

#include "engine/framework/game/AbstractController.h"
#include "platform/core/OrderedMap.h"

namespace Game::Dezod {

struct LevelEventListenerArgs : Engine::Args {
    Platform::OrderedMap<std::string, int> Events;  // how often each is to come
};

// Counts events that are told by name, and says when each has come as often as it was asked for; one that wasn't asked for at all is
// there with the next that counts.
class LevelEventListener : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    Platform::Event<const std::string&> OnEventCompleted;

    int TotalEvents() const { return static_cast<int>(tracked.Size()); }
    int EventsComplete() const { return static_cast<int>(completed.size()); }
    void HandleEvent(const std::string& eventId);  // names that nobody asked for don't count

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    struct Count {
        int Target = 0, Now = 0;
    };
    Platform::OrderedMap<std::string, Count> tracked;
    std::set<std::string> completed;
};

}  // namespace Game::Dezod
