#pragma once

#include <concepts>
#include <list>

#include "engine/framework/events/Events.h"
#include "platform/core/Event.h"

namespace Engine {

// What may listen to an event that carries this content: a function without argument, one that takes the event, or one that takes the
// content. Any other doesn't compile.
template <class TEvent, class... Content>
class EventHandler {
    template <class Function>
    static constexpr bool LISTENS =
        std::invocable<Function&> || std::invocable<Function&, TEvent&> || std::invocable<Function&, const Content&...>;

public:
    // clang-format off
    template <class Function>
        requires(LISTENS<Function>)
    EventHandler(Platform::Bound<Function> bound) : Call(Platform::Bound<Adapter<Function>>{bound.Owner, bound.Identity, {bound.Call}}) {}
    template <class Function>
        requires(LISTENS<Function>)
    EventHandler(Function free) : Call(Adapter<Function>{std::move(free)}) {}
    // clang-format on

    Platform::Callback<void(TEvent&)> Call;

private:
    template <class Function>
    struct Adapter {
        Function Listener;
        void operator()(TEvent& event) {
            if constexpr (std::invocable<Function&, TEvent&>)
                Listener(event);
            else if constexpr (std::invocable<Function&, const Content&...>)
                Listener(event.template Get<Content>()...);
            else
                Listener();
        }
    };
};

// The listeners of one event name, in order of registration. During a dispatch, an added listener is still called, a removed one is not.
template <class TEvent>
class BaseEventHandlers {
public:
    using Handler = Platform::Callback<void(TEvent&)>;

    void Add(Handler handler) {
        Tidy();
        handlers.push_back({std::move(handler)});
    }

    void Remove(const Handler& handler) {
        for (Entry& entry : handlers)
            if (!entry.Removed && entry.Call == handler) {
                entry.Removed = true;
                break;
            }
        Tidy();
    }

    void RemoveAll() {
        for (Entry& entry : handlers) entry.Removed = true;
        Tidy();
    }

    void InvokeHandlers(TEvent& event) {
        const Dispatch dispatch(*this);
        for (Entry& entry : handlers) {
            if constexpr (requires { event.KeepBubbling; })
                if (!event.KeepBubbling) break;
            if (!entry.Removed) entry.Call(event);
        }
    }

private:
    struct Entry {
        Handler Call;
        bool Removed = false;
    };
    // Removed entries, and those whose owner is gone, stay in place until the outermost dispatch is over, also when a listener throws.
    struct Dispatch {
        explicit Dispatch(BaseEventHandlers& owner) : owner(owner) { ++owner.dispatches; }
        ~Dispatch() {
            --owner.dispatches;
            owner.Tidy();
        }
        BaseEventHandlers& owner;
    };
    void Tidy() {
        if (dispatches == 0) handlers.remove_if([](const Entry& entry) { return entry.Removed || entry.Call.OwnerGone(); });
    }

    std::list<Entry> handlers;
    int dispatches = 0;
};

}  // namespace Engine
