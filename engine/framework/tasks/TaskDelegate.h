#pragma once

#include <functional>

#include "engine/framework/tasks/AbstractTask.h"

namespace Engine {

// Stands for a task that is created only when its turn comes, anew at each run.
class TaskDelegate : public AbstractTask<Data> {
public:
    explicit TaskDelegate(std::function<TaskPointer()> createTaskFunction) : CreateTaskFunction(std::move(createTaskFunction)) {}

    std::function<TaskPointer()> CreateTaskFunction;

protected:
    void RunTask() override;
};

}  // namespace Engine
