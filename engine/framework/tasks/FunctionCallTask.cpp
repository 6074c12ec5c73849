#include "engine/framework/tasks/FunctionCallTask.h"

namespace Engine {

FunctionCallTask::FunctionCallTask(std::function<void()> target, int delay, const std::string& taskName)
    : FunctionCallTask([target = std::move(target)](const Completion& complete) { target(), complete(); }, delay, taskName) {}

FunctionCallTask::FunctionCallTask(std::function<void(Completion)> target, int delay, const std::string& taskName)
    : AbstractFunctionCallTask(delay, taskName), TargetFunction(std::move(target)) {}

void FunctionCallTask::ExecuteTask() {
    // The action may be called long after the task was dropped.
    TargetFunction([task = weak_from_this(), this] {
        if (task.lock()) NotifyResult(TaskName);
    });
}

}  // namespace Engine
