#pragma once

#include <functional>
#include <string>
#include <vector>

#include "platform/core/Event.h"
#include "platform/scene/Component.h"

namespace Platform {

// An event whose first listeners stand in the scene file, as ["#node.Operation", …]; code can add more.
class BoundEvent {
public:
    struct Binding {
        Ref<Component> Target;
        std::string Operation;
    };
    std::vector<Binding> Bindings;
    Event<> Listeners;

    void operator+=(Callback<void()> listener) { Listeners += std::move(listener); }
    void operator-=(const Callback<void()>& listener) { Listeners -= listener; }
    void Clear() { Listeners.Clear(); }  // those of code; what the file binds stays
    bool Empty() const { return Bindings.empty() && Listeners.Empty(); }

    void Raise();
    void RaiseToAll();  // also what is removed before its turn; see Event

    void ForEachTarget(const std::function<void(Ref<Component>&)>& call) {
        for (Binding& binding : Bindings) call(binding.Target);
    }

private:
    void CallBindings() const;
};

// Calls an operation by name on the first component of the object that has it. False when none has it.
bool CallOperation(Object& object, const std::string& operation, const std::string& argument = {});

}  // namespace Platform
