#pragma once

#include "engine/framework/events/EventSystem.h"
#include "platform/scene/ComponentType.h"

namespace Engine {

// Something that owns an event system and lets others listen to it.
template <class TEvent>
class IEventDispatcher {
public:
    virtual ~IEventDispatcher() = default;
    virtual AbstractEventSystem<TEvent>& EventSystem() = 0;

    void AddEventListener(const std::string& eventName, EventHandler<TEvent> handler) {
        EventSystem().AddEventListener(eventName, std::move(handler));
    }
    void RemoveEventListener(const std::string& eventName, const EventHandler<TEvent>& handler) {
        EventSystem().RemoveEventListener(eventName, handler);
    }
    void RemoveAllEventListeners(const std::string& eventName = {}) { EventSystem().RemoveAllEventListeners(eventName); }
};

// A node of a tree of dispatchers.
class BubbleEventDispatcher : public IEventDispatcher<BubbleEvent> {
public:
    BubbleEventSystem& EventSystem() override { return eventSystem; }

    void BubbleEventUp(const std::string& eventName, Data data = {}) { Raise(eventName, true, std::move(data)); }
    void BubbleEventDown(const std::string& eventName, Data data = {}) { Raise(eventName, false, std::move(data)); }

protected:
    BubbleEventSystem eventSystem;

private:
    void Raise(const std::string& eventName, bool up, Data data) {
        BubbleEvent event(eventName, up, std::move(data));
        eventSystem.HandleEvent(event);
    }
};

// The plain form, base of controllers.
class AbstractBubbleEventDispatcher : public Platform::Referable, public BubbleEventDispatcher {};

// The form for components of scene objects, base of game entities.
class AbstractBubbleEventDispatcherBehaviour : public Platform::Component, public BubbleEventDispatcher {
public:
    COMPONENT(AbstractBubbleEventDispatcherBehaviour, Platform::Component)
};

}  // namespace Engine
