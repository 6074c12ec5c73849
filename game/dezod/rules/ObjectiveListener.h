/*
 * Counts level events of one kind, set with the amount at activation, and reports each step and
 * the end through its two events.
 */
#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/dezod/rules/LevelEvents.h"

namespace Game::Dezod {

struct ObjectiveListenerArgs : Engine::Args {
    ObjectiveListenerArgs(Dezod::EventType eventType, int required) : EventType(eventType), Required(required) {}
    Dezod::EventType EventType;
    int Required;
};

// Counts the events of one kind up to an amount.
class ObjectiveListener : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    int Required = 0, Count = 0;
    Platform::Event<> OnObjectiveIncremented, OnObjectiveCompleted;

    // With no kind or an amount of 0 there is nothing to wait for: this is true although
    // OnObjectiveCompleted may never have been raised.
    bool Completed() const { return completed || eventType == EventType::None || Required == 0; }
    void HandleEvent(EventType type);
    void CheckObjective();
    void CompleteEvent();

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    EventType eventType = EventType::None;
    bool completed = false;
};

}  // namespace Game::Dezod
