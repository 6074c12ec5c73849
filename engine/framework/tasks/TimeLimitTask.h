#pragma once

#include "engine/framework/tasks/WaitTasks.h"

namespace Engine {

// Runs another task, and waits for it no longer than this: then that one is aborted. It has a result in any case.
class TimeLimitTask : public AbstractTask<Data> {
public:
    TimeLimitTask(TaskPointer task, float seconds) : task(std::move(task)), seconds(seconds) {}

protected:
    void RunTask() override {
        AddUtilityComponent<WaitForTime>().WaitForSeconds([task = task] { task->Abort(); }, seconds);
        const auto done = Platform::Bind(this, [this] { NotifyResult(); });
        task->Execute(done, done, done);
    }

private:
    TaskPointer task;
    float seconds;
};

}  // namespace Engine
