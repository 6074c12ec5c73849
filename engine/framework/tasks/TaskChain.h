#pragma once

#include "engine/framework/tasks/AbstractTaskChain.h"
#include "platform/scene/Routine.h"

namespace Engine {

// Runs its entries one after another: straight through, or sliced over frames so that a long start-up does not freeze the screen.
class TaskChain : public AbstractTaskChain {
public:
    static constexpr int MAX_MILLISECONDS_PER_FRAME = 30;

    explicit TaskChain(Platform::Referable* owner, const std::vector<TaskPointer>& tasks = {}, bool abortOnFail = true,
                       bool useRoutine = false)
        : AbstractTaskChain(owner, tasks, abortOnFail), UseRoutine(useRoutine) {}

    bool UseRoutine;

protected:
    void ExecuteTasks() override;
    virtual Platform::Routine ExecuteTasksRoutine();

private:
    void ExecuteNextTasks();

    bool currentTaskComplete = false;
    bool starting = false;
};

// Starts all its entries at once, and is done when the last one is.
class ParallelTaskChain : public AbstractTaskChain {
public:
    using AbstractTaskChain::AbstractTaskChain;

protected:
    void ExecuteTasks() override;
};

}  // namespace Engine
