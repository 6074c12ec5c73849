#pragma once

#include <memory>
#include <vector>

#include "engine/framework/game/ControllerType.h"
#include "engine/framework/tasks/ITask.h"
#include "platform/core/Event.h"

namespace Engine {

// One child phase: which controller, and what it is given.
struct PhaseControllerChildArgs {
    Engine::ControllerType ControllerType;
    Data InitArgs;
    Data ActivationArgs;

    template <class T>
    static PhaseControllerChildArgs Of(Data initArgs = {}, Data activationArgs = {}) {
        return {Engine::ControllerType::Of<T>(), std::move(initArgs), std::move(activationArgs)};
    }
};

// Describes a phase controller: its child phases in order, and what runs before it starts.
struct PhaseControllerArgs : Args {
    Platform::Event<> OnCompletionRequested;
    TaskPointer PreInitialisationTasks;
    TaskPointer PreActivationTasks;
    std::vector<std::shared_ptr<PhaseControllerChildArgs>> ChildPhaseArgs;

    template <class T>
    PhaseControllerChildArgs& AddChild(Data initArgs = {}, Data activationArgs = {}) {
        ChildPhaseArgs.push_back(
            std::make_shared<PhaseControllerChildArgs>(PhaseControllerChildArgs::Of<T>(std::move(initArgs), std::move(activationArgs))));
        return *ChildPhaseArgs.back();
    }
    // A nested phase controller; the caller fills the description that it gets.
    template <class T>
    std::shared_ptr<PhaseControllerArgs> AddChildPhaseController(Data activationArgs = {}) {
        auto args = std::make_shared<PhaseControllerArgs>();
        AddChild<T>(args, std::move(activationArgs));
        return args;
    }
    // Ends the controller that took this description.
    void CompletePhase() { OnCompletionRequested.Raise(); }
};

}  // namespace Engine
