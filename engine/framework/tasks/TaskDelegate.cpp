#include "engine/framework/tasks/TaskDelegate.h"

namespace Engine {

void TaskDelegate::RunTask() {
    const TaskPointer task = CreateTaskFunction();
    if (!task) throw std::logic_error("there is no task to run");
    const auto fail = [this, raw = task.get()](const Data& data) {
        const auto* base = dynamic_cast<const TaskBase*>(raw);
        NotifyFault(base ? base->FaultTrace : "", data);
    };
    // An abort that the real task reports by itself counts as its fault, else nobody would ever hear of its end.
    task->Execute(Platform::Bind(this, [this] { NotifyResult(); }), Platform::Bind(this, fail), Platform::Bind(this, fail));
}

}  // namespace Engine
