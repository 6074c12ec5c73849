#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/framework/events/EventHandlers.h"

namespace Engine {

// Listeners by event name; names are compared exactly.
template <class TEvent>
class AbstractEventSystem : public Platform::Referable {
public:
    void AddEventListener(const std::string& eventName, EventHandler<TEvent> handler) { handlers[eventName].Add(std::move(handler)); }
    void RemoveEventListener(const std::string& eventName, const EventHandler<TEvent>& handler) {
        if (const auto found = handlers.find(eventName); found != handlers.end()) found->second.Remove(handler);
    }
    // Without a name: those of every name.
    void RemoveAllEventListeners(const std::string& eventName = {}) {
        for (auto& [name, listeners] : handlers)
            if (eventName.empty() || name == eventName) listeners.RemoveAll();
    }

    virtual void HandleEvent(TEvent& event) {
        if (const auto found = handlers.find(event.EventType); found != handlers.end()) found->second.InvokeHandlers(event);
    }

private:
    std::unordered_map<std::string, BaseEventHandlers<TEvent>> handlers;
};

// One node of a tree: events go on upward to one target, or downward to each of several in order.
class BubbleEventSystem : public AbstractEventSystem<BubbleEvent> {
public:
    using Target = Platform::Callback<void(BubbleEvent&)>;

    explicit BubbleEventSystem(Target bubbleUpAction = {}) : bubbleUpAction(std::move(bubbleUpAction)) {}

    void HandleEvent(BubbleEvent& event) override;

    void AddBubbleDownAction(Target action) { bubbleDownActions.push_back(std::move(action)); }
    void RemoveBubbleDownAction(const Target& action);
    void SetBubbleUpAction(Target action) { bubbleUpAction = std::move(action); }

    // The target that other nodes use to pass events on to this one.
    Target AsTarget() { return Platform::Bind<&BubbleEventSystem::HandleEvent>(this); }

private:
    Target bubbleUpAction;
    std::vector<Target> bubbleDownActions;
};

// Broadcasts by name, to everyone in the game.
class GlobalEventSystem : public AbstractEventSystem<GlobalEvent> {
public:
    static constexpr const char* UI_CANVAS_ACTIVATED = "UICanvasActivated";
    static constexpr const char* UI_CANVAS_DEACTIVATED = "UICanvasDeactivated";
    static constexpr const char* DISABLE_HUD = "DisableHUD";
    static constexpr const char* ENABLE_HUD = "EnableHUD";

    static GlobalEventSystem& Get();

    using AbstractEventSystem::HandleEvent;
    void HandleEvent(const std::string& eventType, Data data = {});

private:
    GlobalEventSystem() = default;
};

}  // namespace Engine
