#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

#include "platform/core/Guard.h"
#include "platform/core/Ref.h"

namespace Platform {

namespace Detail {

template <auto Method>
inline constexpr char METHOD_ID = 0;

}  // namespace Detail

// What Bind makes: a function together with its owner.
template <class Function>
struct Bound {
    Ref<Referable> Owner;
    const void* Identity;  // the same for the same member function, none for a lambda
    Function Call;
};

// Binds a member function: Bind<&LoginScreen::SignIn>(this). The same expression makes an equal value, so it can be removed again.
template <auto Method, class T>
auto Bind(T* owner) {
    auto call = [owner]<class... A>(A&&... arguments) -> decltype((owner->*Method)(std::forward<A>(arguments)...)) {
        return (owner->*Method)(std::forward<A>(arguments)...);
    };
    return Bound<decltype(call)>{Ref<Referable>(owner), &Detail::METHOD_ID<Method>, call};
}

// Binds a lambda to an owner: it is silent once the owner is gone.
template <class T, class Function>
auto Bind(T* owner, Function function) {
    return Bound<Function>{Ref<Referable>(owner), nullptr, std::move(function)};
}

// A function that may be none, may belong to an owner, and can be compared. Calling none, or one whose owner is gone, does nothing
// and gives a default value. It also takes functions without arguments; they get none.
template <class Signature>
class Callback;

template <class R, class... A>
class Callback<R(A...)> {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    template <class Function>
    requires(std::is_invocable_r_v<R, Function&, A...> || std::is_invocable_r_v<R, Function&>) Callback(Bound<Function> bound)
        : function(Adapt(std::move(bound.Call))), owner(bound.Owner), owned(true), identity(bound.Identity) {}

    template <class Function>
    requires(!std::is_same_v<std::remove_cvref_t<Function>, Callback> &&
             (std::is_invocable_r_v<R, Function&, A...> || std::is_invocable_r_v<R, Function&>)) Callback(Function free)
        : function(Adapt(std::move(free))) {}

    explicit operator bool() const { return function && !OwnerGone(); }
    bool OwnerGone() const { return owned && !owner; }

    R operator()(A... arguments) const {
        if (*this) return function(std::forward<A>(arguments)...);
        if constexpr (!std::is_void_v<R>) return R{};
    }

    // Equal are bound member functions with the same owner, and two nones.
    bool operator==(const Callback& other) const {
        if (!function || !other.function) return !function && !other.function;
        return identity && identity == other.identity && owner == other.owner;
    }

private:
    template <class Function>
    static std::function<R(A...)> Adapt(Function call) {
        if constexpr (std::is_invocable_r_v<R, Function&, A...>)
            return call;
        else
            return [call = std::move(call)](A...) mutable -> R { return call(); };
    }

    std::function<R(A...)> function;
    Ref<Referable> owner;
    bool owned = false;
    const void* identity = nullptr;
};

// A list of listeners, called in the order in which they were added. They may add and remove listeners, raise the event again and
// destroy the event itself. A copy of an event has no listeners: whoever copies an object wires the copy anew.
template <class... A>
class Event {
public:
    using Listener = Callback<void(A...)>;

    Event() = default;
    Event(const Event&) {}
    Event& operator=(const Event&) { return *this; }

    void operator+=(Listener listener) {
        Entries& list = Writable();
        std::erase_if(list, [](const auto& entry) { return entry->Call.OwnerGone(); });
        list.push_back(std::make_shared<Entry>(Entry{std::move(listener)}));
    }

    // Removes the first equal listener; nothing when there is none.
    void operator-=(const Listener& listener) {
        if (!entries) return;
        auto found = std::find_if(entries->begin(), entries->end(), [&](const auto& entry) { return entry->Call == listener; });
        if (found == entries->end()) return;
        (*found)->Removed = true;
        const auto position = found - entries->begin();
        Entries& list = Writable();
        list.erase(list.begin() + position);
    }

    void Clear() {
        if (!entries) return;
        for (const auto& entry : *entries) entry->Removed = true;
        entries.reset();
    }

    bool Empty() const { return Count() == 0; }
    std::size_t Count() const {
        return entries ? std::count_if(entries->begin(), entries->end(), [](const auto& entry) { return !entry->Call.OwnerGone(); }) : 0;
    }

    // The listeners of this moment, to be called later; what is added afterwards is not among them.
    Event Snapshot() const { return Event(entries); }

    // Calls the listeners of this moment, without those that are removed before their turn.
    void Raise(A... arguments) { Call(false, false, arguments...); }
    void operator()(A... arguments) { Call(false, false, arguments...); }
    // The same; an exception that leaves one of them is logged, and the others hear it all the same.
    void RaiseGuarded(A... arguments) { Call(false, true, arguments...); }

    // So are all listeners of this moment, also those removed before their turn; only those whose owner is gone stay silent.
    void RaiseToAll(A... arguments) { Call(true, true, arguments...); }

private:
    struct Entry {
        Listener Call;
        bool Removed = false;
    };
    using Entries = std::vector<std::shared_ptr<Entry>>;

    explicit Event(std::shared_ptr<Entries> entries) : entries(std::move(entries)) {}

    void Call(bool alsoRemoved, bool guarded, A&... arguments) {
        const std::shared_ptr<Entries> current = entries;
        if (!current) return;
        for (const auto& entry : *current) {
            if (entry->Removed && !alsoRemoved) continue;
            if (guarded)
                Guard("a listener", [&] { entry->Call(arguments...); });
            else
                entry->Call(arguments...);
        }
    }

    // The list may be walked right now: then a copy is changed.
    Entries& Writable() {
        if (!entries)
            entries = std::make_shared<Entries>();
        else if (entries.use_count() > 1)
            entries = std::make_shared<Entries>(*entries);
        return *entries;
    }

    std::shared_ptr<Entries> entries;
};

}  // namespace Platform
