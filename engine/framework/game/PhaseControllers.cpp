#include "engine/framework/game/PhaseControllers.h"

#include "engine/framework/tasks/FunctionCallTask.h"

namespace Engine {

// --- AbstractPhaseController ---

void AbstractPhaseController::TakeArgs(const Data& data) {
    if (args) return;
    if (!data.Is<PhaseControllerArgs>()) throw std::invalid_argument(Name() + " has no description of its phases.");
    args = data.Shared<PhaseControllerArgs>();
    args->OnCompletionRequested += Platform::Bind<&AbstractPhaseController::Destroy>(this);
}

std::shared_ptr<TaskChain> AbstractPhaseController::GetInitialisationTasks(Data initData) {
    TakeArgs(initData);
    auto chain = AbstractController::GetInitialisationTasks(initData);
    if (args->PreInitialisationTasks) chain->Add(args->PreInitialisationTasks);
    return chain;
}

std::shared_ptr<TaskChain> AbstractPhaseController::GetActivationTasks(Data activationData) {
    TakeArgs(activationData);
    auto chain = AbstractController::GetActivationTasks(activationData);
    if (args->PreActivationTasks) chain->Add(args->PreActivationTasks);
    return chain;
}

void AbstractPhaseController::CreateAndInitialiseChildPhaseControllers(TaskChain& taskChain) {
    for (const auto& child : args->ChildPhaseArgs) {
        if (childPhaseControllerArgs.contains(child)) continue;
        AbstractController& controller = CreateController(child->ControllerType);
        taskChain.Add(controller.GetInitialisationTasks(child->InitArgs));
        childPhaseControllers.push_back(&controller);
        childPhaseControllerArgs.emplace(child, &controller);
    }
}

TaskPointer AbstractPhaseController::GetChildActivationTasks(AbstractController& childController) {
    for (const auto& [child, controller] : childPhaseControllerArgs)
        if (controller == &childController) return childController.GetActivationTasks(child->ActivationArgs);
    return childController.GetActivationTasks();
}

// --- ParallelPhaseController ---

std::shared_ptr<TaskChain> ParallelPhaseController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractPhaseController::GetInitialisationTasks(std::move(initData));
    CreateAndInitialiseChildPhaseControllers(*chain);
    return chain;
}

std::shared_ptr<TaskChain> ParallelPhaseController::GetActivationTasks(Data activationData) {
    auto chain = AbstractPhaseController::GetActivationTasks(std::move(activationData));
    CreateAndInitialiseChildPhaseControllers(*chain);
    ActivateChildren(*chain);
    return chain;
}

void ParallelPhaseController::ActivateChildren(TaskChain& taskChain) {
    for (const auto& child : childPhaseControllers)
        if (child) taskChain.Add(GetChildActivationTasks(*child));
}

// --- SequentialPhaseController ---

std::shared_ptr<TaskChain> SequentialPhaseController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractPhaseController::GetInitialisationTasks(std::move(initData));
    CreateAndInitialiseChildPhaseControllers(*chain);
    return chain;
}

std::shared_ptr<TaskChain> SequentialPhaseController::GetActivationTasks(Data activationData) {
    auto chain = AbstractPhaseController::GetActivationTasks(std::move(activationData));
    chain->UseRoutine = false;
    chain->AddFunctionCallTask([this] { currentPhaseIndex = -1; });
    CreateAndInitialiseChildPhaseControllers(*chain);
    chain->AddTaskDelegate([this] { return GetNextPhaseTasks(); });
    chain->OnResult += Platform::Bind(this, [this] {
        if (currentPhaseIndex == std::ssize(childPhaseControllers)) Deactivate();  // all were over before this was active
    });
    return chain;
}

AbstractController* SequentialPhaseController::CurrentPhaseController() const {
    const bool inside = currentPhaseIndex >= 0 && currentPhaseIndex < static_cast<int>(childPhaseControllers.size());
    return inside ? childPhaseControllers[currentPhaseIndex].Get() : nullptr;
}

TaskPointer SequentialPhaseController::GetNextPhaseTasks() {
    const int count = static_cast<int>(childPhaseControllers.size());
    if (count == 0) throw std::logic_error(Name() + " has no phase to activate.");
    do ++currentPhaseIndex;
    while (currentPhaseIndex < count && !childPhaseControllers[currentPhaseIndex]);
    AbstractController* phase = CurrentPhaseController();
    if (!phase) return std::make_shared<FunctionCallTask>([this] { Deactivate(); });
    phase->Deactivated += Platform::Bind<&SequentialPhaseController::OnPhaseEnded>(this);
    phase->Destroyed += Platform::Bind<&SequentialPhaseController::OnPhaseEnded>(this);  // before it was active
    return GetChildActivationTasks(*phase);
}

void SequentialPhaseController::OnPhaseEnded() {
    if (AbstractController* phase = CurrentPhaseController()) StopListening(*phase);
    ActivateNextPhase();
}

void SequentialPhaseController::StopListening(AbstractController& phase) {
    phase.Deactivated -= Platform::Bind<&SequentialPhaseController::OnPhaseEnded>(this);
    phase.Destroyed -= Platform::Bind<&SequentialPhaseController::OnPhaseEnded>(this);
}

void SequentialPhaseController::Deactivate() {
    for (const auto& child : std::vector(childPhaseControllers)) {
        if (!child) continue;
        StopListening(*child);
        child->Deactivate();
    }
    AbstractPhaseController::Deactivate();
}

void SequentialPhaseController::Destroy() {
    if (IsGone()) return;
    Deactivate();  // while it is being activated, too
    AbstractPhaseController::Destroy();
}

}  // namespace Engine
