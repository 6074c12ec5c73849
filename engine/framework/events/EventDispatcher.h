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

    template <class... Content>
    void AddEventListener(const NamedEvent<Content...>& event, std::type_identity_t<EventHandler<TEvent, Content...>> handler) {
        EventSystem().AddEventListener(event, std::move(handler));
    }
    template <class... Content>
    void RemoveEventListener(const NamedEvent<Content...>& event, const std::type_identity_t<EventHandler<TEvent, Content...>>& handler) {
        EventSystem().RemoveEventListener(event, handler);
    }
    void RemoveAllEventListeners(std::string_view eventName = {}) { EventSystem().RemoveAllEventListeners(eventName); }
};

// A node of a tree of dispatchers.
class BubbleEventDispatcher : public IEventDispatcher<BubbleEvent> {
public:
    BubbleEventSystem& EventSystem() override { return eventSystem; }

    template <class... Content>
    void BubbleEventUp(const NamedEvent<Content...>& event, const std::type_identity_t<Content>&... content) {
        Raise(BubbleEvent(event, true, content...));
    }
    template <class... Content>
    void BubbleEventDown(const NamedEvent<Content...>& event, const std::type_identity_t<Content>&... content) {
        Raise(BubbleEvent(event, false, content...));
    }

protected:
    BubbleEventSystem eventSystem;

private:
    void Raise(BubbleEvent event) { eventSystem.HandleEvent(event); }
};

// The plain form, base of controllers.
class AbstractBubbleEventDispatcher : public Platform::Referable, public BubbleEventDispatcher {};

// The form for components of scene objects, base of game entities.
class AbstractBubbleEventDispatcherBehaviour : public Platform::Component, public BubbleEventDispatcher {
public:
    COMPONENT(AbstractBubbleEventDispatcherBehaviour, Platform::Component)
};

}  // namespace Engine
