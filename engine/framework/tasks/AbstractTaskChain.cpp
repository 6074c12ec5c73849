#include "engine/framework/tasks/AbstractTaskChain.h"

#include "engine/framework/tasks/FunctionCallTask.h"
#include "engine/framework/tasks/TaskChain.h"
#include "engine/framework/tasks/TaskDelegate.h"
#include "engine/framework/utils/ActionExtensions.h"
#include "platform/core/Log.h"

namespace Engine {
namespace {

TaskChain* AsChain(const TaskPointer& task) {
    return dynamic_cast<TaskChain*>(task.get());
}

}  // namespace

AbstractTaskChain::AbstractTaskChain(Platform::Referable* owner, const std::vector<TaskPointer>& given, bool abortOnFail)
    : owner(owner), owned(owner) {
    for (const TaskPointer& task : given) tasks.push_back({task, abortOnFail});
}

void AbstractTaskChain::Add(TaskPointer task, bool abortOnFail) {
    TaskChain* outer = dynamic_cast<TaskChain*>(this);
    if (TaskChain* inner = AsChain(task); inner && outer) inner->UseRoutine = outer->UseRoutine;
    tasks.push_back({std::move(task), abortOnFail});
}

void AbstractTaskChain::AddFunctionCallTask(std::function<void()> target, bool abortOnFail, int delay, const std::string& taskName) {
    if (owned) target = Platform::Callback<void()>(Platform::Bind(owner.Get(), std::move(target)));  // after a delay, too
    tasks.push_back({std::make_shared<FunctionCallTask>(std::move(target), delay, taskName), abortOnFail});
}

void AbstractTaskChain::AddTaskDelegate(std::function<TaskPointer()> create, bool abortOnFail) {
    tasks.push_back({std::make_shared<TaskDelegate>(std::move(create)), abortOnFail});
}

int AbstractTaskChain::CountTasks() const {
    int count = 0;
    for (const TaskChainTask& entry : tasks) count += AsChain(entry.Task) ? AsChain(entry.Task)->CountTasks() : 1;
    return count;
}

void AbstractTaskChain::RunTask() {
    aborting = false;  // before it began, an abort means nothing
    totalTasks = CountTasks();
    if (tasks.empty())
        NotifyResult();
    else
        ExecuteTasks();
}

void AbstractTaskChain::ExecuteTask(std::size_t taskIndex, std::function<void()> onComplete, std::function<void()> onFail) {
    const TaskPointer task = tasks[taskIndex].Task;
    const bool abortOnFail = tasks[taskIndex].AbortOnFail;
    if (TaskChain* chain = AsChain(task)) chain->TaskCompleted += Platform::Bind<&AbstractTaskChain::OnTaskCompleted>(this);

    // The callbacks stay with the entry, so they must not hold it.
    const auto complete = [this, taskIndex, onComplete] {
        const std::shared_ptr<ITask> keep = weak_from_this().lock();  // the chain's own report may be the end of it
        HandleSubTaskResult(tasks[taskIndex].Task);
        ActionExtensions::SafeInvoke(onComplete);
    };
    const auto fail = [this, taskIndex, abortOnFail, complete, onFail](const Data& data) {
        const std::shared_ptr<ITask> keep = weak_from_this().lock();
        ActionExtensions::SafeInvoke(onFail);
        if (abortOnFail)
            HandleSubTaskFault(tasks[taskIndex].Task, data);
        else
            complete();
    };
    if (owned && !owner) return complete();

    // An entry that ends by an abort of its own would leave the chain waiting for ever: that counts as its fault.
    const auto aborted = [this, fail](const Data& data) {
        if (!aborting) fail(data);
    };
    try {
        task->Execute(Platform::Bind(this, complete), Platform::Bind(this, fail), Platform::Bind(this, aborted));
    } catch (const std::exception& fault) {
        // The entry has reported the fault, and the chain has dealt with it: it ends here.
        Platform::Log::Error("In " + TaskName + ": " + fault.what());
    }
}

void AbstractTaskChain::HandleSubTaskResult(const TaskPointer& task) {
    ++tasksCompleted;
    ProgressChanged.Raise(static_cast<float>(tasksCompleted) / static_cast<float>(tasks.size()));
    OnTaskCompleted(task);
    if (tasksCompleted != static_cast<int>(tasks.size())) return;
    taskChainCompleted = true;
    NotifyResult();
}

void AbstractTaskChain::OnTaskCompleted(TaskPointer task) {
    TaskCompleted.Raise(task);
    if (AsChain(task)) return;
    ++totalTasksCompleted;
    OnProgressChanged();
}

void AbstractTaskChain::OnProgressChanged() {
    ProgressChanged.Raise(static_cast<float>(totalTasksCompleted) / static_cast<float>(totalTasks));
}

void AbstractTaskChain::HandleSubTaskFault(const TaskPointer& task, const Data& data) {
    taskchainFailed = true;
    const auto* entry = dynamic_cast<const TaskBase*>(task.get());
    NotifyFault(entry ? entry->FaultTrace : "", data);
}

void AbstractTaskChain::Abort() {
    const std::shared_ptr<ITask> keep = weak_from_this().lock();
    aborting = true;
    for (std::size_t i = 0; i < tasks.size(); ++i) tasks[i].Task->Abort();
    AbstractTask::Abort();
}

std::string AbstractTaskChain::FormatLogMessage(const std::string& message) const {
    return AbstractTask::FormatLogMessage(message) + " (" + std::to_string(tasksCompleted) + "/" + std::to_string(tasks.size()) +
           " tasks executed)";
}

}  // namespace Engine
