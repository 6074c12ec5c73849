#pragma once

#include <string>
#include <string_view>

#include "engine/framework/utils/Data.h"

namespace Engine {

// An event as it is declared, once, by the class that raises it: its name, and the type of what it carries, if anything. Objects are
// carried as pointers, which are none when the object is gone.
//     static constexpr NamedEvent MOVE_TO_LOGIN{"moveToLogin"};
//     static constexpr NamedEvent<std::shared_ptr<User>> SELECT_USER{"selectUser"};
template <class... Content>
struct NamedEvent {
    static_assert(sizeof...(Content) <= 1, "an event carries one thing: make a struct of several");
    constexpr explicit NamedEvent(std::string_view name) : Name(name) {}
    std::string_view Name;
};

// An event under way.
struct BaseEvent {
    using IsNoData = void;  // a listener that takes data gets that of the event, never the event
    template <class... Content>
    explicit BaseEvent(const NamedEvent<Content...>& event, const std::type_identity_t<Content>&... content)
        : EventType(event.Name), Data(content...) {}

    // What it carries, as it was declared.
    template <class Content>
    decltype(auto) Get() const {
        if constexpr (std::is_pointer_v<Content>)
            return Data.TryAs<std::remove_pointer_t<Content>>();
        else if constexpr (std::is_convertible_v<Content, std::shared_ptr<Args>>)
            return Data.Shared<typename Content::element_type>();
        else
            return Data.As<Content>();
    }

    std::string EventType;
    Engine::Data Data;
};

// Travels through a tree, toward the root or toward the children, until a listener stops it.
struct BubbleEvent : BaseEvent {
    template <class... Content>
    explicit BubbleEvent(const NamedEvent<Content...>& event, bool bubbleUp, const std::type_identity_t<Content>&... content)
        : BaseEvent(event, content...), BubbleUp(bubbleUp) {}
    void StopBubbling() { KeepBubbling = false; }
    bool KeepBubbling = true;
    bool BubbleUp;
};

// Reaches every listener of its name.
struct GlobalEvent : BaseEvent {
    using BaseEvent::BaseEvent;
};

}  // namespace Engine
