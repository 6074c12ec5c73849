#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/framework/events/EventHandlers.h"

namespace Platform {
class Object;
}

namespace Engine {

// Listeners by event name; names are compared exactly.
template <class TEvent>
class AbstractEventSystem : public Platform::Referable {
public:
    template <class... Content>
    void AddEventListener(const NamedEvent<Content...>& event, std::type_identity_t<EventHandler<TEvent, Content...>> handler) {
        handlers[std::string(event.Name)].Add(std::move(handler.Call));
    }
    template <class... Content>
    void RemoveEventListener(const NamedEvent<Content...>& event, const std::type_identity_t<EventHandler<TEvent, Content...>>& handler) {
        if (const auto found = handlers.find(std::string(event.Name)); found != handlers.end()) found->second.Remove(handler.Call);
    }
    // Without a name: those of every name.
    void RemoveAllEventListeners(std::string_view eventName = {}) {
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
    static constexpr NamedEvent<Platform::Object*> UI_CANVAS_ACTIVATED{"UICanvasActivated"};  // the canvas's root
    static constexpr NamedEvent<Platform::Object*> UI_CANVAS_DEACTIVATED{"UICanvasDeactivated"};
    static constexpr NamedEvent DISABLE_HUD{"DisableHUD"};
    static constexpr NamedEvent ENABLE_HUD{"EnableHUD"};

    static GlobalEventSystem& Get();

    using AbstractEventSystem::HandleEvent;
    template <class... Content>
    void HandleEvent(const NamedEvent<Content...>& event, const std::type_identity_t<Content>&... content) {
        GlobalEvent raised(event, content...);
        HandleEvent(raised);
    }

private:
    GlobalEventSystem() = default;
};

}  // namespace Engine
