/*
 * Moves between the values of an enumeration when a named command fits the current state.
 * IssueCommand looks up the transition, starts it and listens for its end; OnTransitionComplete
 * then changes the state and tells the listeners. Both halves may run within one call or lie far
 * apart, and commands issued between them are ignored. States are fixed at construction, so
 * transitions and handlers can only be added for those, and Begin picks the first one.
 */
#pragma once

#include <boost/describe/enumerators.hpp>
#include <boost/mp11/algorithm.hpp>
#include <functional>
#include <map>
#include <memory>
#include <stdexcept>
#include <string>
#include <unordered_map>
#include <vector>

#include "platform/core/Event.h"
#include "platform/core/Log.h"

// A state machine over an enumeration. Commands lead from state to state; a transition may take its time.
namespace QUEX::FSM {

// From one state to another. It is done when Complete is called, inside Begin or later.
template <class TState>
class Transition : public Platform::Referable {
public:
    const TState FromState, ToState;
    // The machine listens here only while it runs this transition.
    Platform::Event<> OnComplete;

    virtual void Begin() = 0;
    // Without a function the transition is always allowed.
    bool TestCondition() const { return !testConditionFunc || testConditionFunc(); }

protected:
    Transition(TState from, TState to, std::function<bool()> testCondition = {})
        : FromState(from), ToState(to), testConditionFunc(std::move(testCondition)) {}
    void Complete() { OnComplete.Raise(); }

private:
    std::function<bool()> testConditionFunc;
};

template <class TState>
class DefaultStateTransition : public Transition<TState> {
public:
    DefaultStateTransition(TState from, TState to, std::function<bool()> testCondition = {})
        : Transition<TState>(from, to, std::move(testCondition)) {}
    // Completes at once, so the new state is already entered when IssueCommand returns.
    void Begin() override { this->Complete(); }
};

class StateController {
public:
    Platform::Event<> OnEntered, OnExited;
    void Enter() { OnEntered.Raise(); }
    void Exit() { OnExited.Raise(); }
};

template <class TState>
class FiniteStateMachine : public Platform::Referable {
public:
    using TransitionPointer = std::shared_ptr<Transition<TState>>;

    // Over every value of a described enumeration.
    static std::unique_ptr<FiniteStateMachine> FromEnum() {
        std::vector<TState> states;
        boost::mp11::mp_for_each<boost::describe::describe_enumerators<TState>>([&](auto member) { states.push_back(member.value); });
        std::sort(states.begin(), states.end());
        return std::make_unique<FiniteStateMachine>(states);
    }

    explicit FiniteStateMachine(const std::vector<TState>& all) {
        if (all.empty()) throw std::invalid_argument("A FiniteStateMachine needs at least 1 state (states)");
        for (const TState state : all) {
            // try_emplace leaves an existing entry alone and reports false, which is how a list
            // such as {A, A} is caught.
            if (!states.try_emplace(state).second) throw std::invalid_argument("A state is given twice (states)");
            // Gives the state an empty table of commands, so a state without transitions is valid
            // and ignores commands.
            transitions[state];
        }
    }

    std::string Name;
    Platform::Event<TState, TState> OnTransitionBegin;
    TState CurrentState() const { return currentState; }
    bool IsTransitioning() const { return currentTransition != nullptr; }

    FiniteStateMachine& AddTransition(TState from, TState to, const std::string& command, TransitionPointer transition) {
        Check(from, "from");
        Check(to, "to");
        // A null transition stands for an immediate one without condition. The same state and
        // command given again replace the earlier transition.
        transitions[from][command] = transition ? std::move(transition) : std::make_shared<DefaultStateTransition<TState>>(from, to);
        return *this;
    }
    FiniteStateMachine& AddTransition(TState from, TState to, const std::string& command, std::function<bool()> condition = {}) {
        Check(from, "from");
        Check(to, "to");
        if (command.empty()) throw std::invalid_argument("command cannot be null or empty (command)");
        transitions[from][command] = std::make_shared<DefaultStateTransition<TState>>(from, to, std::move(condition));
        return *this;
    }

    FiniteStateMachine& OnEnter(TState state, std::function<void()> handler) { return Subscribe(onStateEnter, state, std::move(handler)); }
    FiniteStateMachine& OnExit(TState state, std::function<void()> handler) { return Subscribe(onStateExit, state, std::move(handler)); }
    FiniteStateMachine& OnChange(Platform::Callback<void(TState, TState)> handler) {
        if (!handler) throw std::invalid_argument("handler");
        onStateChange += std::move(handler);
        return *this;
    }
    FiniteStateMachine& OnChange(TState from, TState to, std::function<void()> handler) {
        Check(from, "from");
        Check(to, "to");
        if (!handler) throw std::invalid_argument("handler");
        // Copies the two states and the handler, since the subscription outlives this call.
        onStateChange += [=](TState left, TState entered) {
            if (left == from && entered == to) handler();
        };
        return *this;
    }

    // Sets the state without any event.
    FiniteStateMachine& Begin(TState firstState) {
        // Handlers for entering do not run for the first state; what they set up has to be done by
        // the caller.
        Check(firstState, "firstState");
        currentState = firstState;
        return *this;
    }

    // Nothing happens for a command that the current state does not know, during a transition, or when its condition says no.
    void IssueCommand(const std::string& command) {
        if (IsTransitioning()) return;
        const auto& known = transitions[currentState];
        const auto found = known.find(command);
        if (found == known.end()) return;
        // Comes after the lookup, so a handler is warned only about a command that the new state
        // knows. That command is dropped, not kept for later.
        if (isInitialisingState) return Platform::Log::Warning("Do not call IssueCommand from OnStateChange and OnStateEnter handlers");
        // A copy of the pointer, so the transition stays alive if a handler replaces it in the
        // table.
        const TransitionPointer transition = found->second;
        if (!transition->TestCondition()) return;
        // Has to come before Begin, which may complete the transition right away.
        transition->OnComplete += Platform::Bind<&FiniteStateMachine::OnTransitionComplete>(this);
        // Set before the exit handlers run, so a command that they issue is ignored. They still
        // see the old state as the current one.
        currentTransition = transition;
        onStateExit.Raise(currentState);
        OnTransitionBegin.Raise(transition->FromState, transition->ToState);
        transition->Begin();
    }

private:
    void Check(TState state, const char* parameter) const {
        if (!states.contains(state)) throw std::invalid_argument(std::string("unknown state (") + parameter + ")");
    }

    FiniteStateMachine& Subscribe(Platform::Event<TState>& event, TState state, std::function<void()> handler) {
        if (!handler) throw std::invalid_argument("handler");
        Check(state, "state");
        event += [=](TState happened) {
            if (happened == state) handler();
        };
        return *this;
    }

    // From A to B the order is: exit handlers of A, OnTransitionBegin, the transition's own work,
    // then here the change handlers with (A, B), the controller of B, and the enter handlers of B.
    void OnTransitionComplete() {
        // From here on IsTransitioning is false, so it no longer holds back commands from
        // handlers; isInitialisingState does that instead.
        const TransitionPointer transition = std::exchange(currentTransition, nullptr);
        // The transition object is used again for the next such command; a subscription left
        // behind would call this twice then.
        transition->OnComplete -= Platform::Bind<&FiniteStateMachine::OnTransitionComplete>(this);
        // Done before any listener is told, so that CurrentState already gives them the new state.
        const TState previous = std::exchange(currentState, transition->ToState);
        isInitialisingState = true;  // a listener that fails must not leave it so
        onStateChange.RaiseGuarded(previous, currentState);
        states.at(currentState).Enter();
        onStateEnter.RaiseGuarded(currentState);
        isInitialisingState = false;
    }

    // The enumeration's zero value until Begin is called, whether or not that is one of the
    // states.
    TState currentState{};
    TransitionPointer currentTransition;
    std::map<TState, StateController> states;
    // By the state left, then by command: one command may lead to different places from different
    // states.
    std::map<TState, std::unordered_map<std::string, TransitionPointer>> transitions;
    bool isInitialisingState = false;
    Platform::Event<TState> onStateEnter, onStateExit;
    Platform::Event<TState, TState> onStateChange;
};

}  // namespace QUEX::FSM
