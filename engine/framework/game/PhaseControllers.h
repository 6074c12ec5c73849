#pragma once

#include <unordered_map>

#include "engine/framework/game/AbstractController.h"
#include "engine/framework/game/PhaseControllerArgs.h"

namespace Engine {

// Builds child phases from a description and runs them. The first PhaseControllerArgs that a chain is given counts.
class AbstractPhaseController : public AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

protected:
    // For the entries that have no controller yet; their initialisation goes into the chain.
    void CreateAndInitialiseChildPhaseControllers(TaskChain& taskChain);
    TaskPointer GetChildActivationTasks(AbstractController& childController);

    std::shared_ptr<PhaseControllerArgs> args;
    std::vector<Platform::Ref<AbstractController>> childPhaseControllers;

private:
    void TakeArgs(const Data& data);  // throws without a description
    std::unordered_map<std::shared_ptr<PhaseControllerChildArgs>, Platform::Ref<AbstractController>> childPhaseControllerArgs;
};

// All children are active together. It ends when its description's CompletePhase ends it.
class ParallelPhaseController : public AbstractPhaseController {
public:
    using AbstractPhaseController::AbstractPhaseController;

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

private:
    void ActivateChildren(TaskChain& taskChain);
};

// One child after another: when one deactivates, the next is activated; after the last this deactivates itself. One that was completed
// before its turn is left out.
class SequentialPhaseController : public AbstractPhaseController {
public:
    using AbstractPhaseController::AbstractPhaseController;

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;
    void Deactivate() override;
    void Destroy() override;

    AbstractController* CurrentPhaseController() const;
    bool IsOnLastPhase() const { return currentPhaseIndex + 1 == static_cast<int>(childPhaseControllers.size()); }

private:
    TaskPointer GetNextPhaseTasks();
    void ActivateNextPhase(Callback onComplete = {}) { GetNextPhaseTasks()->Execute(std::move(onComplete)); }
    void OnPhaseEnded();
    void StopListening(AbstractController& phase);

    int currentPhaseIndex = -1;
};

}  // namespace Engine
