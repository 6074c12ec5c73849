#pragma once

#include <concepts>
#include <list>

#include "engine/framework/events/Events.h"
#include "platform/core/Event.h"

namespace Engine {

// What may listen to a named event: a function without argument, one that takes the event, or one that takes its data.
template <class TEvent>
class EventHandler {
public:
    template <class Function>
    EventHandler(Platform::Bound<Function> bound) : call(Platform::Bound<Adapter<Function>>{bound.Owner, bound.Identity, {bound.Call}}) {}
    // clang-format off
    template <class Function>
        requires(!std::same_as<std::remove_cvref_t<Function>, EventHandler>)
    EventHandler(Function free) : call(Adapter<Function>{std::move(free)}) {}
    // clang-format on

    void operator()(TEvent& event) const { call(event); }
    bool operator==(const EventHandler&) const = default;

private:
    template <class Function>
    struct Adapter {
        Function Call;
        void operator()(TEvent& event) {
            if constexpr (std::invocable<Function&, TEvent&>)
                Call(event);
            else if constexpr (std::invocable<Function&, const Data&>)
                Call(event.Data);
            else
                Call();
        }
    };
    Platform::Callback<void(TEvent&)> call;
};

// The listeners of one event name, in order of registration. During a dispatch, an added listener is still called, a removed one is not.
template <class TEvent>
class BaseEventHandlers {
public:
    void Add(EventHandler<TEvent> handler) { handlers.push_back({std::move(handler)}); }

    void Remove(const EventHandler<TEvent>& handler) {
        for (Entry& entry : handlers)
            if (!entry.Removed && entry.Handler == handler) {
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
            if (!entry.Removed) entry.Handler(event);
        }
    }

private:
    struct Entry {
        EventHandler<TEvent> Handler;
        bool Removed = false;
    };
    // Removed entries stay in place until the outermost dispatch is over, also when a listener throws.
    struct Dispatch {
        explicit Dispatch(BaseEventHandlers& owner) : owner(owner) { ++owner.dispatches; }
        ~Dispatch() {
            --owner.dispatches;
            owner.Tidy();
        }
        BaseEventHandlers& owner;
    };
    void Tidy() {
        if (dispatches == 0) handlers.remove_if([](const Entry& entry) { return entry.Removed; });
    }

    std::list<Entry> handlers;
    int dispatches = 0;
};

}  // namespace Engine
