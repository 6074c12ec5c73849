#pragma once

#include <functional>
#include <vector>

#include "engine/framework/tasks/AbstractTask.h"

namespace Engine {

class TaskChain;

// A task made of other tasks. Each entry says whether its fault ends the chain, or counts as done.
//
// A chain names the owner that its entries work on, so that they can hold a plain `this`: once the owner is gone, the rest of them counts
// as done without being run. The owner is none where they work on nothing that may end before them.
class AbstractTaskChain : public AbstractTask<Data> {
public:
    explicit AbstractTaskChain(Platform::Referable* owner, const std::vector<TaskPointer>& tasks = {}, bool abortOnFail = true);

    // Appends an entry; nothing runs until Execute. A chain that is appended takes over whether this one is sliced.
    void Add(TaskPointer task, bool abortOnFail = true);
    void AddFunctionCallTask(std::function<void()> targetFunction, bool abortOnFail = true, int delay = 0,
                             const std::string& taskName = {});
    // The real task is created only when its turn comes.
    void AddTaskDelegate(std::function<TaskPointer()> createTaskFunction, bool abortOnFail = true);

    // The tasks under this chain, those of nested sequential chains counted one by one.
    int CountTasks() const;

    // Told of every finished entry, here and in nested sequential chains.
    Platform::Event<TaskPointer> TaskCompleted;
    // 0 to 1: first the fraction of entries, then that of all tasks below.
    Platform::Event<float> ProgressChanged;

    void Abort() override;
    std::string FormatLogMessage(const std::string& message = {}) const override;

protected:
    struct TaskChainTask {
        TaskPointer Task;
        bool AbortOnFail;
    };

    void RunTask() override;
    virtual void ExecuteTasks() = 0;
    void ExecuteTask(std::size_t taskIndex, std::function<void()> onComplete = {}, std::function<void()> onFail = {});
    virtual void HandleSubTaskResult(const TaskPointer& task);
    virtual void HandleSubTaskFault(const TaskPointer& task, const Data& data);
    void OnTaskCompleted(TaskPointer task);
    void OnProgressChanged();

    std::vector<TaskChainTask> tasks;
    int tasksCompleted = 0;
    bool taskchainFailed = false;
    bool taskChainCompleted = false;
    bool aborting = false;

private:
    const Platform::Ref<Platform::Referable> owner;
    const bool owned;
    int totalTasks = 0;
    int totalTasksCompleted = 0;
};

}  // namespace Engine
