#include "engine/framework/tasks/TaskChain.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "platform/scene/Loop.h"

namespace Engine {

void TaskChain::ExecuteTasks() {
    if (!UseRoutine) return ExecuteNextTasks();
    GameManager().TriggerRoutine([this, keep = shared_from_this()] { return ExecuteTasksRoutine(); });
}

// Entries that finish at once follow each other in this loop, not inside each other's reports: chains can be long, the stack is not.
void TaskChain::ExecuteNextTasks() {
    if (starting) return;
    const std::shared_ptr<ITask> keep = weak_from_this().lock();
    starting = true;
    int started = -1;
    while (started < tasksCompleted && tasksCompleted < static_cast<int>(tasks.size()) && !taskchainFailed && !aborting) {
        started = tasksCompleted;
        ExecuteTask(started, [this] { ExecuteNextTasks(); });
    }
    starting = false;
}

Platform::Routine TaskChain::ExecuteTasksRoutine() {
    double sliceStarted = Platform::Loop::Get().PreciseTime();
    for (std::size_t index = 0; index < tasks.size(); ++index) {
        currentTaskComplete = false;
        const auto complete = [this] { currentTaskComplete = true; };
        ExecuteTask(index, complete, complete);
        while (!currentTaskComplete && !aborting) co_await Platform::EndOfFrame();
        if (taskChainCompleted || taskchainFailed || aborting) co_return;
        if ((Platform::Loop::Get().PreciseTime() - sliceStarted) * 1000 > MAX_MILLISECONDS_PER_FRAME) {
            co_await Platform::EndOfFrame();
            sliceStarted = Platform::Loop::Get().PreciseTime();
        }
    }
}

void ParallelTaskChain::ExecuteTasks() {
    tasksCompleted = 0;
    for (std::size_t i = 0; i < tasks.size(); ++i) ExecuteTask(i);
}

}  // namespace Engine
